/*
 * Turns the rows of the task table into SprintOutTask records for one type and keeps them in
 * _tasks, so a type's later requests need no table read. CacheConfig empties that store and reads
 * the rounds anew; until it has run, Rounds is empty. The lookups by id, by round and for the
 * leaderboard go through Of, whereas GetRoundReward reads its table at each call.
 */
namespace Game.Events.Sprint;

/// <summary>The tasks and rounds of the sprints, as each type sees them. They are kept, because a red point asks every second.</summary>
public sealed class SprintTaskData : ITableCache
{
    private const int RankTaskConfig = 419;
    private const int NoReward = -1;

    private readonly Dictionary<SprintTimeProxy.ActivityType, SprintOutTask[]> _tasks = [];
    private int[] _rounds = [];

    public static SprintTaskData Instance => TableCache.Get<SprintTaskData>();

    public IReadOnlyList<int> Rounds => _rounds;

    public void CacheConfig()
    {
        _tasks.Clear();
        _rounds = [.. TableDatas.GetRows("sprint_round").Select(row => row.Int("Round"))];
    }

    public IReadOnlyList<SprintOutTask> Of(SprintTimeProxy.ActivityType type) => _tasks.TryGetValue(type, out var tasks)
        ? tasks
        : _tasks[type] = [.. TableDatas.GetRows("sprint_task").Select(row => TaskOf(row, type))];

    /// <summary>
    /// Throws when no task has the id, so GetRankTask needs its configured id to be in the table.
    /// </summary>
    public SprintOutTask GetTaskTableData(int id, SprintTimeProxy.ActivityType type) => Of(type).First(task => task.ID == id);

    public IEnumerable<SprintOutTask> GetRound_AllTask(int round, SprintTimeProxy.ActivityType type) =>
        Of(type).Where(task => task.Round == round);

    /// <summary>The task that opens the leaderboard.</summary>
    public SprintOutTask GetRankTask(SprintTimeProxy.ActivityType type) => GetTaskTableData(BaseConfig.Int(RankTaskConfig), type);

    /// <summary>The last main level that a sprint asks for.</summary>
    public long GetMaxLevel() => Of(SprintTimeProxy.ActivityType.Level).Select(task => task.Task).DefaultIfEmpty().Max();

    /// <summary>
    /// A round without a row gives -1.
    /// </summary>
    public int GetRoundReward(int round, SprintTimeProxy.ActivityType type) => TableDatas.GetRows("sprint_round")
        .Where(row => row.Int("Round") == round).Select(row => row.Int($"Reward{type:D}")).FirstOrDefault(NoReward);

    /// <summary>
    /// ID, Round and Level are shared by the types; the rest comes from numbered columns, so type
    /// number 3 reads Reward3, Task3 and Text3.
    /// </summary>
    private static SprintOutTask TaskOf(TableDatas.RowHandle row, SprintTimeProxy.ActivityType type) =>
        new(row.IntID, row.Int("Round"), row.Int("Level"), row.Int($"Reward{type:D}"), row.Long($"Task{type:D}"),
            row.Text($"Text{type:D}"));
}
