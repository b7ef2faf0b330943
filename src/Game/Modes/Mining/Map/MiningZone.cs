namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>A hand-made stretch of the mine, drawn as rows of the marks of <see cref="MiningTile"/>.</summary>
[Table("mining_zone")]
public sealed record MiningZone(int ID, bool IsTutorial, string[] Picture, int[] HandColumns, int[] HandDepths)
{
    /// <summary>The cells that the hand shows a new player, in order.</summary>
    public static Cell[] TutorialCells =>
        [.. Rows<MiningZone>.All.SelectMany(zone => zone.HandColumns.Zip(zone.HandDepths, (x, depth) => (x, -depth)))];

    /// <summary>Copies the zone into the map, beneath the given row.</summary>
    public void Fill(MiningTilemaps tilemaps, int above)
    {
        for (var row = 0; row < Picture.Length; row++)
        {
            for (var x = 0; x < MiningTilemaps.Width; x++)
            {
                var mark = Picture[row][x];
                foreach (var tile in Rows<MiningTile>.All.Where(tile => tile.Marks.Contains(mark)))
                {
                    tilemaps.Layer(tile.Layer).UpdateTile((x, above - row - 1), tile);
                }
            }
        }
    }
}
