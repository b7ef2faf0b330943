namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>A digging tool, under the id of its currency. Its shape is rows of digits, each the damage to that cell.</summary>
[Table("mining_bomb")]
public sealed record BombConfig(int ID, int CoinCount, string[] Shape, string Effect, string Sound)
{
    public static BombConfig Selected => Rows<BombConfig>.Get(MiningProxy.GetInstance().SelectedID);

    /// <summary>The cells of the map that a strike covers, from the top down, so that none scrolls away before its turn.</summary>
    public List<(Cell Cell, int Attack)> Targets(MiningTilemaps tilemaps, Cell aim)
    {
        // The small bomb goes through the whole window, whichever of its rows was aimed at.
        var middle = ID == GameConstants.CURRENCY_TYPE_SMALL_BOOM ? tilemaps.clickBound.Y - (MiningRoot.FixedHeight + 1) / 2 : aim.Y;
        var targets = new List<(Cell, int)>();
        for (var row = 0; row < Shape.Length; row++)
        {
            for (var column = 0; column < Shape[row].Length; column++)
            {
                Cell cell = (aim.X + column - Shape[row].Length / 2, middle + Shape.Length / 2 - row);
                if (tilemaps.bound.Contains(cell))
                {
                    targets.Add((cell, Shape[row][column] - '0'));
                }
            }
        }

        return targets;
    }
}
