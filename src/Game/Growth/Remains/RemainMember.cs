namespace Game.Growth;

/// <summary>One relic as a player has it, read from and written to their saved keys.</summary>
public sealed class RemainMember(RemainRow row, DictStorageHelper keys)
{
    private const string PromotionTable = "remains_promotion";

    private readonly string _lockedKey = $"Remain_{row.ID}_locked";
    private readonly string _levelKey = $"Remain_{row.ID}_level";
    private readonly string _breakthroughKey = $"Remain_{row.ID}_breakthrough";

    public RemainRow Row => row;

    public int id => row.ID;

    public bool locked => keys.GetInt(_lockedKey, 1) == 1;

    public int level
    {
        get => locked ? 0 : keys.GetInt(_levelKey, 1);
        set => keys.SetInt(_levelKey, value);
    }

    public int breakthroughLevel
    {
        get => locked ? 0 : keys.GetInt(_breakthroughKey);
        set => keys.SetInt(_breakthroughKey, value);
    }

    public int maxLevel => LevelCapAt(breakthroughLevel);

    public long breakthroughPrice => TableDatas.GetRow(PromotionTable, breakthroughLevel).Int("Stone");

    public bool fullLevel => level >= maxLevel;

    public bool fullBreakthrough => !TableDatas.TryGetRow(PromotionTable, breakthroughLevel + 1, out _);

    public OperationData UpgradePrice => !fullLevel && TableDatas.TryGetRow("remains_lv", level + 1, out var prices)
        ? OperationData.Create(prices.Float($"Cell{row.Cell}Consume"), prices.Int($"Cell{row.Cell}Consume_Power"))
        : OperationData.Zero;

    public static int LevelCapAt(int breakthrough) => TableDatas.GetRow(PromotionTable, breakthrough).Int("LevelCap");

    public void Unlock()
    {
        keys.SetInt(_lockedKey, 0);
        level = 1;
    }

    /// <summary>The first value, and a step for each further level that changes by a constant ratio.</summary>
    public float GetAttrValue(int index, int atLevel)
    {
        var ranges = TableDatas.GetRows("remains_attribute").ToList();
        var range = ranges.FirstOrDefault(candidate => candidate.IntID > atLevel, ranges[^1]);
        var (steps, ratio) = (Math.Max(atLevel - 1, 0), Cell("Correct"));
        return Cell("Initial") + Cell("Step") * (ratio == 1 ? steps : (1 - MathF.Pow(ratio, steps)) / (1 - ratio));

        float Cell(string kind) => range.Float($"Cell{row.Cell}{kind}{index + 1}");
    }
}
