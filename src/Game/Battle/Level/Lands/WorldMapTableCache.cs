/*
 * Keeps the land rows sorted by id and answers questions about them by searching that list from
 * the front. CacheConfig fills the list; until then it is empty, and look-ups give -1, null or an
 * empty text.
 */
namespace Game.Battle;

/// <summary>The lands in ascending order, with the look-ups between levels and lands. A look-up that finds nothing answers -1.</summary>
public sealed class WorldMapTableCache : ITableCache
{
    private const int None = -1;

    public IReadOnlyList<WorldMapTableData> dataList { get; private set; } = [];

    public void CacheConfig() => dataList = [.. Rows<WorldMapTableData>.All.OrderBy(land => land.mainLandID)];

    public WorldMapTableData? GetWorldMapTableData(int mainLandID) => dataList.FirstOrDefault(land => land.mainLandID == mainLandID);

    /// <summary>
    /// Both ends of a land's range belong to it; if ranges overlapped, the land with the lowest id
    /// would win.
    /// </summary>
    public int GetMainLandIDByLevelID(int levelID) =>
        dataList.FirstOrDefault(land => land.minLevelID <= levelID && levelID <= land.maxLevelID)?.mainLandID ?? None;

    public bool IsMaxLevelID(int levelID, out int mainLandID)
    {
        mainLandID = dataList.FirstOrDefault(land => land.maxLevelID == levelID)?.mainLandID ?? None;
        return mainLandID != None;
    }

    /// <summary>
    /// Relies on the sorted list, not on ids without gaps: with lands 1, 2 and 4, the next after 2
    /// is 4. The last land and an unknown id give -1.
    /// </summary>
    public int GetNextMainLandID(int mainLandID) =>
        dataList.SkipWhile(land => land.mainLandID != mainLandID).ElementAtOrDefault(1)?.mainLandID ?? None;

    public int GetMinLevelID(int mainLandID) => GetWorldMapTableData(mainLandID)?.minLevelID ?? None;

    /// <summary>
    /// Sorted afresh, as the list is ordered by land id and not by level.
    /// </summary>
    public List<int> GetAllMaxLevelID() => [.. dataList.Select(land => land.maxLevelID).Order()];

    public int GetTransitions(int mainLandID) => GetWorldMapTableData(mainLandID)?.transitions ?? None;

    public string GetTransitionsDesc(int mainLandID) => GetWorldMapTableData(mainLandID)?.transitionsDesc ?? "";

    public string GetTitle(int mainLandID) => GetWorldMapTableData(mainLandID)?.mapTitleKey ?? "";
}
