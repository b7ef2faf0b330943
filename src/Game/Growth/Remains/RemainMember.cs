namespace Game.Growth;

/// <summary>One relic as a player has it, read from and written to their saved keys.</summary>
public sealed class RemainMember(RemainRow row, RemainProxyLogic store)
{
    private const string PromotionTable = "remains_promotion";

    public RemainRow Row => row;

    public int id => row.ID;

    public bool locked => store.IsLocked(id);

    public int level
    {
        get => locked ? 0 : store.GetLevel(id);
        set => store.SaveLevel(id, value);
    }

    public int breakthroughLevel
    {
        get => locked ? 0 : store.GetBreakThrough(id);
        set => store.SaveBreakThrough(id, value);
    }

    public int maxLevel => LevelCapAt(breakthroughLevel);

    public long breakthroughPrice => TableDatas.GetRow(PromotionTable, breakthroughLevel).Int("Stone");

    public bool fullLevel => level >= maxLevel;

    public bool fullBreakthrough => !TableDatas.TryGetRow(PromotionTable, breakthroughLevel + 1, out _);

    public static int LevelCapAt(int breakthrough) => TableDatas.GetRow(PromotionTable, breakthrough).Int("LevelCap");

    public void Unlock() => store.Unlock(id);

    /// <summary>The first value, and a step for each further level that changes by a constant ratio.</summary>
    public float GetAttrValue(int index, int atLevel)
    {
        var range = TableDatas.GetRow(RemainSystem.RangeTable, RemainSystem.GetLevelRangeTableId(atLevel));
        var (steps, ratio) = (Math.Max(atLevel - 1, 0), Cell("Correct"));
        return Cell("Initial") + Cell("Step") * (ratio == 1 ? steps : (1 - MathF.Pow(ratio, steps)) / (1 - ratio));

        float Cell(string kind) => range.Float($"Cell{row.Cell}{kind}{index + 1}");
    }
}
