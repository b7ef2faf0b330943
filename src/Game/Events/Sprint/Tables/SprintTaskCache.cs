namespace Game.Events.Sprint;

/// <summary>The tasks of each type of sprint, which a red point asks for every second.</summary>
public sealed class SprintTaskCache : ITableCache
{
    private readonly Dictionary<SprintType, SprintOutTask[]> _tasks = [];

    public IReadOnlyList<SprintOutTask> this[SprintType type] => _tasks.TryGetValue(type, out var tasks)
        ? tasks
        : _tasks[type] = [.. TableDatas.GetRows("sprint_task").Select(row => TaskOf(row, type))];

    public void CacheConfig() => _tasks.Clear();

    private static SprintOutTask TaskOf(TableDatas.RowHandle row, SprintType type) =>
        new(row.IntID, row.Int("Round"), row.Int("Level"), row.Int($"Reward{type:D}"), row.Long($"Task{type:D}"),
            row.Text($"Text{type:D}"));
}
