namespace Game.Meta;

/// <summary>A task type: the feature it needs, where a tap on such a task leads, and how each module counts it.</summary>
public sealed record AllTaskTableData(
    TaskTypeEnum taskType, string System, string Jump, int? JumpArgument,
    Dictionary<TaskModuleEnum, TaskCountTypeEnum> module2CountTypeDic);
