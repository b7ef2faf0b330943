namespace Game.Modes.Towers;

/// <summary>The towers of the constellations, each with its levels from the lowest.</summary>
public sealed class ConstellationTowerLevelTableDatas : ITableCache
{
    private const int Sunday = 7;

    private readonly Dictionary<int, List<ConstellationTowerLevelTable>> _towers = [];

    public static Dictionary<int, List<ConstellationTowerLevelTable>> TableDic =>
        TableCache.Get<ConstellationTowerLevelTableDatas>()._towers;

    public static int GetIndex(int type, int levelId) => Math.Max(0, TableDic[type].FindIndex(level => level.LevelID == levelId));

    /// <summary>The first level when the tower has none of that id.</summary>
    public static ConstellationTowerLevelTable GetConfig(int type, int levelId) => TableDic[type][GetIndex(type, levelId)];

    /// <summary>The tower that a level belongs to; 0 for none.</summary>
    public static int GetType(int levelId) =>
        Rows<ConstellationTowerLevelTable>.All.FirstOrDefault(level => level.LevelID == levelId)?.Type ?? 0;

    /// <summary>The days of a tower's first level hold for all of it.</summary>
    public static bool IsOpen(int type) => TableDic[type][0].Days.Contains((int)TimeHelper.GetCurrentDateTime().DayOfWeek);

    /// <summary>The open days as numbers, Monday being 1 and Sunday 7.</summary>
    public static string GetOpenWeekStr(int type) =>
        string.Join('/', TableDic[type][0].Days.Select(day => day == 0 ? Sunday : day).Order());

    public void CacheConfig()
    {
        foreach (var tower in Rows<ConstellationTowerLevelTable>.All.GroupBy(level => level.Type))
        {
            _towers[tower.Key] = [.. tower.OrderBy(level => level.LevelID)];
        }
    }
}
