namespace Game.Growth;

/// <summary>The levels of each combo, in rising order.</summary>
public sealed class TraitComboCacheData : ITableCache
{
    private readonly OrderedDictionary<int, List<int>> _levels = [];

    /// <summary>The combos in the order in which the table first names them.</summary>
    public IReadOnlyList<int> GetComboIDList() => _levels.Keys;

    /// <summary>The row of each level, from level 1 on.</summary>
    public IReadOnlyList<int> GetLevelInfo(int comboID) => _levels[comboID];

    public int GetTableIDByLv(int comboID, int lv) => _levels[comboID][lv - 1];

    public int GetRandomCombo() => Rng.Pick(_levels.Keys);

    public void CacheConfig()
    {
        foreach (var combo in Rows<TraitComboTableData>.All.GroupBy(level => level.GroupID, level => level.ID))
        {
            _levels.Add(combo.Key, [.. combo.Order()]);
        }
    }
}
