namespace Game.Meta;

/// <summary>What every task has: its key, its type with that type's parameters, and its text.</summary>
public abstract class TaskBaseTableData
{
    public int taskID { get; set; }

    public TaskModuleEnum taskModuleEnum { get; set; }

    public TaskTypeEnum taskType { get; protected set; }

    /// <summary>The target, or the id of what is counted.</summary>
    public int taskCondition_1 { get; protected set; }

    /// <summary>The target of the types whose first parameter is an id.</summary>
    public int taskCondition_2 { get; protected set; }

    /// <summary>The power of ten of a big-number target.</summary>
    public int taskCondition_3 { get; protected set; }

    public string taskTipsKey { get; protected set; } = "";
}
