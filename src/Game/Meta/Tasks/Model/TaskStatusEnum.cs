namespace Game.Meta;

/// <summary>How far a task has come: under way, met, or paid.</summary>
public enum TaskStatusEnum
{
    SortMin = -1,
    Processing = 0,
    Completed = 1,
    Collected = 2,
}
