/*
 * Reads each table named by a TaskTable attribute into objects of the class that bears it. Every
 * task is held twice: in its module's sorted array for Of, and under module and id for Find. Rows
 * are read once, in CacheConfig, and both lookups answer from memory.
 */
namespace Game.Meta;

/// <summary>The rows of every task module. A module whose table is missing has no tasks.</summary>
public sealed class TaskSystemData : ITableCache
{
    private static readonly (TaskTableAttribute Source, Type RowType)[] Sources = [.. AssemblyIndex.ClassesWith<TaskTableAttribute>()];

    private readonly Dictionary<TaskModuleEnum, TaskTableData[]> _modules = [];
    private readonly Dictionary<(TaskModuleEnum, int), TaskTableData> _tasks = [];

    [DigestsTables]
    public static void Prepare() => TableCache.Get<TaskSystemData>();

    public void CacheConfig()
    {
        foreach (var (source, rowType) in Sources.Where(found => TableDatas.HasTable(found.Source.Table)))
        {
            _modules[source.Module] = [.. TableDatas.GetRows(source.Table).OrderBy(row => row.IntID).Select(row =>
            {
                // Created by reflection, so a row class needs a public constructor without
                // parameters.
                var task = (TaskTableData)Activator.CreateInstance(rowType)!;
                // The key is set before Read, so that an override can already rely on it.
                task.taskID = row.IntID;
                task.taskModuleEnum = source.Module;
                task.Read(row);
                // The assignment also yields the task, which puts the same object into the array.
                return _tasks[(source.Module, task.taskID)] = task;
            })];
        }
    }

    /// <summary>The tasks of a module by ascending id.</summary>
    public IReadOnlyList<TaskTableData> Of(TaskModuleEnum module) => _modules.GetValueOrDefault(module) ?? [];

    public TaskTableData? Find(TaskModuleEnum module, int taskID) => _tasks.GetValueOrDefault((module, taskID));
}
