namespace Game.Modes.Mining;

using Cell = (int X, int Y);

public static class OreHelper
{
    /// <summary>Pays out the ore that lay in a cell, if any.</summary>
    public static void OnOreDugOut(MiningTilemaps tilemaps, Cell cell)
    {
        if (tilemaps.ore[cell] is not { } ore)
        {
            return;
        }

        tilemaps.ore.UpdateTile(cell, null);
        tilemaps.Pay(cell, ore);
        MSG_MINING_DIGOUT_ORE.Post(ore.ID);
        MSG_MINING_ORE_TREASURE_CHANGED.Post();
    }
}
