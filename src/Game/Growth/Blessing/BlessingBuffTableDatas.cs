namespace Game.Growth;

/// <summary>The levels of each kind of blessing.</summary>
public sealed class BlessingBuffTableDatas : ITableCache, ITableCheck
{
    public const string TableName = "buff";

    private Dictionary<int, BlessingBuffTableData[]> _levels = [];

    /// <summary>In the order of the table.</summary>
    public int[] BuffTypes { get; private set; } = [];

    public void CacheConfig()
    {
        _levels = Rows<BlessingBuffTableData>.All.GroupBy(row => row.buffType)
            .ToDictionary(rows => rows.Key, rows => rows.OrderBy(row => row.id).ToArray());
        BuffTypes = [.. _levels.Keys];
    }

    public BlessingBuffTableData? GetTableData(int buffType, int buffLevel) =>
        _levels.GetValueOrDefault(buffType)?.FirstOrDefault(row => row.level == buffLevel);

    public int GetMaxLevel(int buffType) => _levels.GetValueOrDefault(buffType)?[^1].level ?? -1;

    // With a single level a blessing would never gain experience, and so stay free for ever.
    public IEnumerable<string> FindProblems() => TableCache.Get<BlessingBuffTableDatas>()._levels
        .Where(type => type.Value.Length < 2 || !type.Value.Select(row => row.level).SequenceEqual(Enumerable.Range(1, type.Value.Length)))
        .Select(type => $"{TableName}: type {type.Key} needs two levels or more, counting up from 1 with the ids");
}
