namespace Game.Meta;

/// <summary>Where a task stands, with the pieces that its texts are filled with.</summary>
public readonly record struct TaskProgress(TaskTableData Task, int Current, int Target)
{
    public int Shown => Math.Min(Current, Target);

    /// <summary>The task's first parameter, where that names what is counted.</summary>
    public int Subject => Task.taskCondition_1;

    public string Label => $"{Coloured(Shown)}/{Target}";

    public string WholeLabel => Coloured($"{Current}/{Target}");

    public static string Coloured(object value) => string.Format(ITaskCheckFunctionStrategy.FormatWithColor, value);
}
