namespace Game.Meta;

/// <summary>
/// Marks a feature's <c>static int Total(TaskTableData task)</c> as the value that it keeps itself for a task type:
/// its all-time count, or its live state, such as a level.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TaskTotalAttribute(TaskTypeEnum type) : Attribute
{
    public TaskTypeEnum Type => type;
}
