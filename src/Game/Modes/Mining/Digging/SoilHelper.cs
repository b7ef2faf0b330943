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

    /// <summary>What is left of the soil in a cell; 0 where there is none.</summary>
    public static int GetHp(TilemapWrapper soil, Cell cell) =>
        soil[cell] is { } tile ? soil.storage.GetInt(StorageKeyHelper.GetHpStorageKey(cell), tile.Hp) : 0;

    public static void ChangeHp(MiningTilemaps tilemaps, Cell cell, int deltaHp)
    {
        var hp = GetHp(tilemaps.soil, cell);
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

    private static void OnSoilDugOut(MiningTilemaps tilemaps, Cell cell)
    {
        tilemaps.Flare(cell, tilemaps.soil[cell]!.Effect);
        tilemaps.soil.UpdateTile(cell, null);
        MiningStatistics.CountSoil();
        DrakHelper.DigDarkAround(tilemaps, cell);
        OreHelper.OnOreDugOut(tilemaps, cell);
        TutorialHelper.ShowTutorial(tilemaps);
        TreasureHelper.TryPlayTreasureComeOutEffect(tilemaps, cell);
        DrakHelper.CheckNeedMoveCamera(tilemaps);
        SystemManagement.Report(SystemConditionType.MINING_COUNT, MiningStatistics.GetSoilDugCount());
    }
}
