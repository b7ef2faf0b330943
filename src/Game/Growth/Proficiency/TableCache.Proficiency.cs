/*
 * Builds one ProficiencyCacheData for each entry of ProficiencyConfig.Configs, in the same order,
 * so one page index fits both lists. Until CacheConfig has run, the list is empty.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    /// <summary>The items of each page of the mastery tree.</summary>
    public IReadOnlyList<ProficiencyCacheData> PfCacheDatas => Get<ProficiencyPages>().CacheDatas;

    private sealed class ProficiencyPages : ITableCache
    {
        public IReadOnlyList<ProficiencyCacheData> CacheDatas { get; private set; } = [];

        public void CacheConfig() => CacheDatas = [.. ProficiencyConfig.Configs.Select(page => new ProficiencyCacheData(page))];
    }
}
