namespace Game.Meta;

/// <summary>The ways of reading a task's current value.</summary>
public static class TaskValues
{
    private static readonly Dictionary<TaskTypeEnum, Func<TaskTableData, int>> Totals =
        Handlers.Find<TaskTotalAttribute, TaskTypeEnum, Func<TaskTableData, int>>(mark => mark.Type);

    public static bool HasTotal(TaskTypeEnum type) => Totals.ContainsKey(type);

    /// <summary>What the task's feature keeps itself.</summary>
    public static int Total(TaskTableData task) => Totals.GetValueOrDefault(task.taskType)?.Invoke(task) ?? 0;

    public static int Count(TaskTableData task) => Record(task)?.Num ?? 0;

    /// <summary>The count under the key that the task's first parameter names.</summary>
    public static int Keyed(TaskTableData task) => Record(task)?.NumDic.GetValueOrDefault(task.taskCondition_1) ?? 0;

    /// <summary>The counts under that key and every higher one.</summary>
    public static int KeyedOrAbove(TaskTableData task)
    {
        if (Record(task) is not { } record)
        {
            return 0;
        }

        var sum = 0;
        foreach (var (key, count) in record.NumDic)
        {
            sum += key >= task.taskCondition_1 ? count : 0;
        }

        return sum;
    }

    /// <summary>Reads the task's own count or its feature's total, as the task's module wants it.</summary>
    public static Func<TaskTableData, int> ByCountType(Func<TaskTableData, int> counted) => task =>
        IsCounted(task) ? counted(task) : CountType(task) == TaskCountTypeEnum.HistoricalTotalData ? Total(task) : 0;

    public static bool IsCounted(TaskTableData task) =>
        CountType(task) is TaskCountTypeEnum.CountAfterActivation or TaskCountTypeEnum.TodayCountAfterActivation;

    public static TaskCountTypeEnum CountType(TaskTableData task) => AllTaskTableDatas.GetCountType(task.taskType, task.taskModuleEnum);

    public static RTSTaskItemData? Record(TaskTableData task) => AllTaskProxy.GetInstance().Find(task.taskModuleEnum, task.taskID);
}
