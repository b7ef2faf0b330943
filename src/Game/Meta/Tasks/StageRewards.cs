namespace Game.Meta;

/// <summary>What the main chain drops for passing a stage, by the id of the level.</summary>
public sealed class StageRewards : ITableCache
{
    private readonly Dictionary<int, int> _drops = [];
    private readonly Dictionary<int, int> _levelsOfHeroes = [];

    public void CacheConfig()
    {
        var tasks = from task in TableCache.Get<TaskSystemData>().Of(TaskModuleEnum.MainTask)
                    where task.taskType == TaskTypeEnum.PassSpecifiedLevel && task.taskAwardType == TaskTableData.DropAward
                    select (Level: task.taskCondition_1, Drop: task.taskAwardCount);
        var heroes = DataCenter.DropConfigData.Options
            .Where(it => it.Option.ItemType == DropContentItemType.Role)
            .ToLookup(it => it.DropID, it => it.Option.ItemID);
        foreach (var (level, drop) in tasks)
        {
            _drops[level] = drop;
            foreach (var hero in heroes[drop])
            {
                _levelsOfHeroes.TryAdd(hero, level);
            }
        }
    }

    /// <summary>0 for a stage that drops nothing.</summary>
    public int DropOf(int levelID) => _drops.GetValueOrDefault(levelID);

    public bool Gives(int dropID) => _drops.ContainsValue(dropID);

    /// <summary>The level at which the team has grown to a number of heroes, counting the one of the start.</summary>
    public int LevelOfTeam(int heroes) => _levelsOfHeroes.Values.Order().ElementAt(heroes - 2);

    /// <summary>The stage whose task brings a hero, or null.</summary>
    public LevelTableData? LevelOfHero(int roleID) =>
        _levelsOfHeroes.TryGetValue(roleID, out var levelID) ? LevelCatalogue.Find(levelID) : null;
}
