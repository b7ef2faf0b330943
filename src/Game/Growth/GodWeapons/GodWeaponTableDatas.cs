namespace Game.Growth;

/// <summary>The stages of the god weapon and the levels of its five parts.</summary>
public sealed class GodWeaponTableDatas : ITableCache, ITableCheck
{
    private const int NoLimit = 99999;
    private const int NoPrice = 999;

    private Dictionary<int, GodWeaponStageTableData> _stages = [];
    private Dictionary<(int Part, int Level), GodWeaponLevelTableData> _levels = [];

    public static int[] Parts { get; } = [1, 2, 3, 4, 5];

    public int MaxStage { get; private set; } = 1;

    public void CacheConfig()
    {
        _stages = Rows<GodWeaponStageTableData>.All.ToDictionary(row => row.Stage_Id);
        _levels = Rows<GodWeaponLevelTableData>.All.ToDictionary(row => (row.Type, row.Level));
        foreach (var part in _levels.Keys.Select(key => key.Part).Distinct().ToList())
        {
            // A part whose rows start at level 1 rises to it for nothing.
            _levels.TryAdd((part, 0), new GodWeaponLevelTableData(part));
        }

        MaxStage = _stages.Keys.DefaultIfEmpty(1).Max();
    }

    public int GetLimitLevel(int stage)
    {
        if (_stages.TryGetValue(stage, out var row))
        {
            return row.Level_Limit;
        }

        DebugLog.Error($"神器配置错误。找不到Stage{stage}");
        return NoLimit;
    }

    /// <summary>A stage without a row asks for a currency that nobody has.</summary>
    public (int Currency, int Amount) GetUpstageCost(int stage) =>
        _stages.TryGetValue(stage, out var row) ? (row.Cost_Item, row.Cost_Num) : (NoPrice, NoPrice);

    /// <summary>The price of leaving a level; null when the level has no row.</summary>
    public (int Currency, int Amount)? GetUpLevelCost(int stage, int part, int level) =>
        Find(stage, part, level) is var (factors, row) ? (row.Cost_Item, UIHelper.FloatToInt(factors.Cost_Para * row.Cost_Num)) : null;

    /// <summary>The balance from which the red point invites to leave a level: the price is rounded up for it.</summary>
    public (int Currency, int Amount)? GetInvitingBalance(int stage, int part, int level) =>
        Find(stage, part, level) is var (factors, row) ? (row.Cost_Item, (int)MathF.Ceiling(factors.Cost_Para * row.Cost_Num)) : null;

    public (AttributeParametersMark Mark, float Value) GetAttributeValuesOfLevel(int stage, int part, int level) =>
        Find(stage, part, level) is var (factors, row)
            ? (AttributeParametersMark.First(row.AttributeParameters), factors.Attribute_Para * row.AttributeGrowth)
            : (AttributeParametersMark.Error, 0);

    /// <summary>The second bonus, which not every part has.</summary>
    public (AttributeParametersMark Mark, float Value) GetAttributeValuesOfLevel_2(int stage, int part, int level) =>
        Find(stage, part, level) is var (factors, row)
            ? (AttributeParametersMark.First(row.AttributeParameters2), factors.Attribute_Para2 * row.AttributeGrowth2)
            : (AttributeParametersMark.Error, 0);

    /// <summary>The bonus that counts without being shown.</summary>
    public (AttributeParametersMark Mark, float Value) GetAttributeValuesOfLevelHide(int stage, int part, int level) =>
        Find(stage, part, level) is var (factors, row)
            ? (AttributeParametersMark.First(row.AttributeParameters1), factors.Attribute_Para * row.AttributeGrowth1)
            : (AttributeParametersMark.Error, 0);

    public IEnumerable<string> FindProblems()
    {
        var tables = TableCache.Get<GodWeaponTableDatas>();
        var top = tables.GetLimitLevel(tables.MaxStage);
        return Parts.Where(part => Enumerable.Range(0, top + 1).Any(level => !tables._levels.ContainsKey((part, level))))
            .Select(part => $"godweapon_level: part {part} needs the levels 0 to {top}");
    }

    private (GodWeaponStageTableData, GodWeaponLevelTableData)? Find(int stage, int part, int level) =>
        _stages.TryGetValue(stage, out var factors) && _levels.TryGetValue((part, level), out var row) ? (factors, row) : null;
}
