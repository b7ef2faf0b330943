/*
 * Groups the selection rows by dungeon and translates between level ids, numbers and row ids.
 * CacheConfig has to run first, as the dictionary is empty until then.
 */
namespace Game.Modes.Dungeons;

/// <summary>The levels of each dungeon in their order; the first is number 1. A look-up that finds nothing answers -1.</summary>
public sealed class DungeonSelectCacheData : ITableCache
{
    private const int None = -1;

    private Dictionary<int, List<DungeonLevel>> _levels = [];

    /// <summary>
    /// Numbers come from the order of the ids, not their values: ids 10, 20 and 30 become 1, 2 and
    /// 3.
    /// </summary>
    public void CacheConfig() => _levels = Rows<DungeonLevel>.All.GroupBy(level => level.GroupID)
        .ToDictionary(type => type.Key, type => type.OrderBy(level => level.ID).ToList());

    /// <summary>
    /// Accepts only a known dungeon and a number from 1 to GetMaxLevelNumber; anything else throws.
    /// </summary>
    public int GetTableID(int typeID, int number) => _levels[typeID][number - 1].ID;

    public int GetMaxLevelNumber(int typeID) => _levels.TryGetValue(typeID, out var levels) ? levels.Count : 0;

    public int GetLevelNumberOfLevelID(int typeID, int levelID) => IndexOf(typeID, levelID) is >= 0 and var index ? index + 1 : None;

    public int GetSelectIDOfLevelID(int typeID, int levelID) =>
        IndexOf(typeID, levelID) is >= 0 and var index ? _levels[typeID][index].ID : None;

    private int IndexOf(int typeID, int levelID) =>
        _levels.TryGetValue(typeID, out var levels) ? levels.FindIndex(level => level.LevelID == levelID) : None;
}
