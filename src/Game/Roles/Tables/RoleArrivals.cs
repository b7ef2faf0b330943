/*
 * Maps each hero to a level by scanning the possible first-clear drops in the level table.
 * CacheConfig must fill the map before LevelOf can find anything.
 */
namespace Game.Roles;

/// <summary>The levels whose first clear brings a hero.</summary>
public sealed class RoleArrivals : ITableCache
{
    private readonly Dictionary<int, int> _levelIDs = [];

    public void CacheConfig()
    {
        foreach (var level in TableDatas.GetRows("level").Where(level => level.Int("FirstClearDrop") > 0))
        {
            var rewards = DropSystem.GetInstance().GetPossibleDrop(level.Int("FirstClearDrop")).Items;
            foreach (var hero in rewards.Where(reward => reward.Type == DropContentItemType.Role))
            {
                // If several levels can drop the same hero, the first in table order is kept.
                _levelIDs.TryAdd(hero.ID, level.IntID);
            }
        }
    }

    public LevelTableData? LevelOf(int roleID) => _levelIDs.TryGetValue(roleID, out var levelID) ? LevelCatalogue.Find(levelID) : null;
}
