using static Game.Meta.TaskProgress;

namespace Game.Meta;

/// <summary>The strategy of nearly every task type: a value that must reach a target. A type sets only what it does differently.</summary>
public sealed record TaskFunction(Func<TaskTableData, int> Value) : ITaskCheckFunctionStrategy
{
    public Func<TaskTableData, int> Target { get; init; } = task => task.taskCondition_1;

    /// <summary>Another way to complete the task, which its progress does not show.</summary>
    public Func<bool>? IsWaived { get; init; }

    /// <summary>Whether the progress goes on beyond the target.</summary>
    public bool Overshoots { get; init; }

    public string LabelFormat { get; init; } = "{0}/{1}";

    public Func<TaskProgress, object[]> Plain { get; init; } = _ => [];

    public Func<TaskProgress, object[]> WithTarget { get; init; } = at => [at.Target];

    public Func<TaskProgress, object[]> WithProgress { get; init; } = at => [Coloured(at.Shown), at.Target];

    public bool Check(TaskTableData task) => Value(task) >= Target(task) || IsWaived?.Invoke() == true;

    public string GetDesc(TaskTableData task) => Describe(task, Plain);

    public string GetDescWithTarget(TaskTableData task) => Describe(task, WithTarget);

    public string GetDescWithProgress(TaskTableData task) => Describe(task, WithProgress);

    public float GetShare(TaskTableData task) => Target(task) is > 0 and var target ? Math.Max(0, (float)Shown(task) / target) : 1;

    public string GetLabel(TaskTableData task) => string.Format(LabelFormat, Shown(task), Target(task));

    private int Shown(TaskTableData task) => Overshoots ? Value(task) : ProgressOf(task).Shown;

    private TaskProgress ProgressOf(TaskTableData task) => new(task, Value(task), Target(task));

    private string Describe(TaskTableData task, Func<TaskProgress, object[]> arguments) =>
        Localization.Format(task.taskTipsKey, arguments(ProgressOf(task)));
}
