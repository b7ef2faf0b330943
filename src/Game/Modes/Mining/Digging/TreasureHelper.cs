/*
 * Finds a treasure from any one of its cells, tells whether it lies free, lights it up and hands
 * it out. The checks go through GetTreasure, which leads from the cell to the master and its
 * rectangle; IsTreasureComeOut then asks that each cell in it be open, and both the light and the
 * payout depend on that answer.
 */
using System.Diagnostics.CodeAnalysis;

namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>A treasure comes out when none of its cells holds soil or darkness, and is then taken with a free tap.</summary>
public static class TreasureHelper
{
    /// <summary>Finds the whole treasure that a cell belongs to, and the master tile that describes it.</summary>
    public static bool GetTreasure(
        MiningTilemaps tilemaps, Cell cell, out CellRect bound, [NotNullWhen(true)] out MiningTile? master)
    {
        (bound, master) = (default, null);
        if (tilemaps.treasure[cell] is not { } part)
        {
            return false;
        }

        // A part at (4, -6) with offset [1, 1] leads to the master at (3, -7); a tile without two
        // offsets is taken as the master itself.
        var origin = part.Offset is [var right, var up] ? (X: cell.X - right, Y: cell.Y - up) : cell;
        master = tilemaps.treasure[origin];
        if (master is not { Size: [var width, var height] })
        {
            return false;
        }

        bound = new CellRect(origin.X, origin.Y, width, height);
        return true;
    }

    public static bool IsTreasureComeOut(
        MiningTilemaps tilemaps, Cell cell, out CellRect bound, [NotNullWhen(true)] out MiningTile? master) =>
        GetTreasure(tilemaps, cell, out bound, out master) && bound.Cells.All(tilemaps.IsOpen);

    public static void TryPlayTreasureComeOutEffect(MiningTilemaps tilemaps, Cell cell)
    {
        if (IsTreasureComeOut(tilemaps, cell, out var bound, out var master))
        {
            tilemaps.light.UpdateTile((bound.X, bound.Y), MiningTile.Named(master.AppearEffect));
        }
    }

    public static bool TryToClickTreasure(MiningTilemaps tilemaps, Cell cell)
    {
        if (!IsTreasureComeOut(tilemaps, cell, out var bound, out var master))
        {
            return false;
        }

        // Clearing the cells before paying keeps a second tap from being paid again; master was
        // read earlier, so its drops remain at hand.
        foreach (var part in bound.Cells)
        {
            tilemaps.treasure.UpdateTile(part, null);
            tilemaps.light.UpdateTile(part, null);
        }

        MSG_MINING_ORE_TREASURE_CHANGED.Post();
        tilemaps.Pay(cell, master);
        return true;
    }
}
