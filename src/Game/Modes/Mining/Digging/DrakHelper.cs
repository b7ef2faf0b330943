namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>Lifts the darkness along the tunnel, and moves the window down after it.</summary>
public static class DrakHelper
{
    public static void DigDarkAround(MiningTilemaps tilemaps, Cell cell)
    {
        foreach (var near in MiningTilemaps.Around(cell))
        {
            DigDark(tilemaps, near);
        }
    }

    /// <summary>The lowest row with a cell that is not dark.</summary>
    public static int GetMaxTunnelDepth(MiningTilemaps tilemaps) =>
        tilemaps.bound.Cells.LastOrDefault(tilemaps.dark.IsEmpty).Y;

    public static void CheckNeedMoveCamera(MiningTilemaps tilemaps)
    {
        // The map grows first, since light may fall straight through a new zone, and those rows must be counted only once.
        var deepest = GetMaxTunnelDepth(tilemaps);
        while (deepest <= tilemaps.bound.Lowest)
        {
            InitializationHelper.InitializeZone(tilemaps);
            foreach (var cell in MiningTilemaps.Row(deepest).Where(tilemaps.IsOpen))
            {
                DigDark(tilemaps, (cell.X, cell.Y - 1));
            }

            deepest = GetMaxTunnelDepth(tilemaps);
        }

        var window = tilemaps.clickBound;
        var rows = window.Lowest - deepest;
        if (rows <= 0)
        {
            return;
        }

        MiningRegionProxy.GetInstance().ChangeValidDepth(-deepest);
        InitializationHelper.ClearRegionData(tilemaps, window.Y + 1, window.Y + 1 - rows);
        tilemaps.UpdateClickBound(window with { Y = window.Y - rows });
        MiningProxy.GetInstance().Depth += rows;
    }

    private static void DigDark(MiningTilemaps tilemaps, Cell cell)
    {
        if (tilemaps.dark.IsEmpty(cell))
        {
            return;
        }

        tilemaps.dark.UpdateTile(cell, null);
        TreasureHelper.TryPlayTreasureComeOutEffect(tilemaps, cell);
        if (tilemaps.soil.IsEmpty(cell))
        {
            DigDarkAround(tilemaps, cell);
        }
    }
}
