namespace Game.Growth;

/// <summary>The stages of the god weapon and the levels of its five parts.</summary>
public sealed class GodWeaponTableDatas : ITableCache, ITableCheck
{
    private const int NoLimit = 99999;

    private Dictionary<int, GodWeaponStageTableData> _stages = [];
    private Dictionary<(int Part, int Level), GodWeaponLevelTableData> _levels = [];

    public static int[] Parts { get; } = [1, 2, 3, 4, 5];

    public int MaxStage { get; private set; } = 1;

    public void CacheConfig()
    {
        _stages = Rows<GodWeaponStageTableData>.All.ToDictionary(row => row.Stage_Id);
        _levels = Rows<GodWeaponLevelTableData>.All.ToDictionary(row => (row.Type, row.Level));
        MaxStage = _stages.Keys.DefaultIfEmpty(1).Max();
    }

    public int GetLimitLevel(int stage) => _stages.GetValueOrDefault(stage)?.Level_Limit ?? NoLimit;

    public (int Currency, int Amount) GetUpstageCost(int stage) => (_stages[stage].Cost_Item, _stages[stage].Cost_Num);

    /// <summary>The price of leaving a level; null when the level has no row.</summary>
    public (int Currency, int Amount)? GetUpLevelCost(int stage, int part, int level) =>
        Find(stage, part, level) is var (factors, row) ? (row.Cost_Item, UIHelper.FloatToInt(factors.Cost_Para * row.Cost_Num)) : null;

    /// <summary>The first and, where a part has one, the second bonus.</summary>
    public IEnumerable<(AttributeParametersMark Mark, float Value)> GetAttributeValuesOfLevel(int stage, int part, int level)
    {
        (AttributeParametersMark Mark, float Value)[] bonuses = Find(stage, part, level) is var (factors, row)
            ?
            [
                (AttributeParametersMark.First(row.AttributeParameters), factors.Attribute_Para * row.AttributeGrowth),
                (AttributeParametersMark.First(row.AttributeParameters2), factors.Attribute_Para2 * row.AttributeGrowth2),
            ]
            : [];
        return bonuses.Where(bonus => bonus.Mark.IsValid);
    }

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
