/*
 * Keeps the item levels of one page in its saved dictionary, while the skills themselves are
 * equipped through the skillment system. Cache, chosen by topIndex, links the two by telling which
 * skill an item teaches.
 */
namespace Game.Growth;

/// <summary>The store of one page. The levels of its skills are read from its items, so they survive a restart.</summary>
public abstract class ProficiencyStore<TSelf, TModel>(int topIndex) : ArchiveStore<TSelf, TModel>, IProficiencyProxy
    where TSelf : ProficiencyStore<TSelf, TModel>, new()
    where TModel : ArchivesModelBase, IArchiveRoot<TModel>
{
    protected abstract KwdDictionary<int, int> Levels { get; }

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    private ProficiencyCacheData Cache => GameServer.GetInstance().TableCache.PfCacheDatas[topIndex];

    /// <summary>
    /// Adds to the stored level; an item without one starts from 0.
    /// </summary>
    public void AddLevel(int id, int level) => Levels[id] = GetLevel(id) + level;

    public int GetLevel(int id) => Levels.GetValueOrDefault(id);

    /// <summary>
    /// Touches levels only; the skills stay equipped until ClearSkills is called.
    /// </summary>
    public void ResetData() => Levels.Clear();

    public void AddSkill(int skillID) => Skills.EquipBySystem(skillID);

    public int GetSkillLv(int skillID)
    {
        foreach (var (id, level) in Levels)
        {
            if (Cache.GetSkillID(id) == skillID)
            {
                return level;
            }
        }

        return -1;
    }

    public void ClearSkills()
    {
        // Walks the page's items rather than the stored levels, so it also works after ResetData.
        foreach (var id in Cache.GetProficiencyData().Where(id => Cache.GetSkillID(id) > 0))
        {
            Skills.UnequipBySystem(Cache.GetSkillID(id));
        }
    }

    /// <summary>
    /// An item without a stored level is never at its top, and a negative top matches no level from
    /// 0 up.
    /// </summary>
    public bool IsMaxLevel(int id) => Levels.TryGetValue(id, out var level) && level == Cache.GetMaxLevelNumber(id);
}
