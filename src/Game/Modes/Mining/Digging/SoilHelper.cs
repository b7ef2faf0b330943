namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>Wears soil down, and sets off what follows when a cell is dug out.</summary>
public static class SoilHelper
{
    public static bool IsSoilTileVisible(MiningTilemaps tilemaps, Cell cell) =>
        tilemaps.dark.IsEmpty(cell) && IsSoilTileVisible_Fast(tilemaps, cell);

    /// <summary>Auto mining works in the dark as well.</summary>
    public static bool IsSoilTileVisible_Fast(MiningTilemaps tilemaps, Cell cell) =>
        !tilemaps.soil.IsEmpty(cell) && Array.Exists(MiningTilemaps.Around(cell), tilemaps.IsOpen);

    public static void ChangeHp(MiningTilemaps tilemaps, Cell cell, int deltaHp)
    {
        var hp = tilemaps.soil.GetHp(cell);
        if (deltaHp == 0 || hp == 0)
        {
            return;
        }

        tilemaps.SetHp(cell, Math.Max(0, hp + deltaHp));
        if (hp + deltaHp < 1)
        {
            OnSoilDugOut(tilemaps, cell);
        }
    }

    /// <summary>The first of the cells shown to a new player that still holds soil.</summary>
    public static Cell? AdvanceTutorial(MiningTilemaps tilemaps)
    {
        var cells = MiningZone.TutorialCells;
        for (var saved = tilemaps.Saved; saved.TutorialIndex < cells.Length; saved.TutorialIndex++)
        {
            if (!tilemaps.soil.IsEmpty(cells[saved.TutorialIndex]))
            {
                return cells[saved.TutorialIndex];
            }
        }

        return null;
    }

    private static void OnSoilDugOut(MiningTilemaps tilemaps, Cell cell)
    {
        tilemaps.Flare(cell, tilemaps.soil[cell]!.Effect);
        tilemaps.soil.UpdateTile(cell, null);
        MiningStatistics.CountSoil();
        DrakHelper.DigDarkAround(tilemaps, cell);
        OnOreDugOut(tilemaps, cell);
        AdvanceTutorial(tilemaps);
        TreasureHelper.TryPlayTreasureComeOutEffect(tilemaps, cell);
        DrakHelper.CheckNeedMoveCamera(tilemaps);
        SystemManagement.Report(SystemConditionType.MINING_COUNT, MiningStatistics.GetSoilDugCount());
    }

    private static void OnOreDugOut(MiningTilemaps tilemaps, Cell cell)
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
