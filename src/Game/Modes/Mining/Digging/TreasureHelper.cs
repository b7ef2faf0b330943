namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>A treasure comes out when none of its cells holds soil or darkness, and is then taken with a free tap.</summary>
public static class TreasureHelper
{
    private const string AppearTile = "ti_sc_treasure_light";

    public static void TryPlayTreasureComeOutEffect(MiningTilemaps tilemaps, Cell cell)
    {
        if (UncoveredCells(tilemaps, cell) is [var origin, ..])
        {
            tilemaps.light.UpdateTile(origin, MiningTile.Named(AppearTile));
        }
    }

    public static bool TryToClickTreasure(MiningTilemaps tilemaps, Cell cell)
    {
        var cells = UncoveredCells(tilemaps, cell);
        if (cells.Length == 0)
        {
            return false;
        }

        var master = tilemaps.treasure[cells[0]]!;
        foreach (var part in cells)
        {
            tilemaps.treasure.UpdateTile(part, null);
            tilemaps.light.UpdateTile(part, null);
        }

        MSG_MINING_ORE_TREASURE_CHANGED.Post();
        tilemaps.Pay(cell, master);
        return true;
    }

    // Empty unless the cell is part of a treasure that has come out; the master's cell is first.
    private static Cell[] UncoveredCells(MiningTilemaps tilemaps, Cell cell)
    {
        if (tilemaps.treasure[cell] is not { } tile || tilemaps.treasure[(cell.X - tile.Offset, cell.Y)] is not { } master)
        {
            return [];
        }

        Cell[] cells = [.. Enumerable.Range(cell.X - tile.Offset, master.Width).Select(x => (x, cell.Y))];
        return Array.TrueForAll(cells, tilemaps.IsOpen) ? cells : [];
    }
}
