namespace Game.Meta;

/// <summary>A scrolling list of task rows.</summary>
public sealed class TaskList : Widget
{
    public RecycleScrollView Scroll => Parts.Scroll;

    private TaskListComponents Parts => field ??= TaskListComponents.Bind(this);

    /// <summary>Shows the tasks as they are stored, those that can be collected first and the collected ones last.</summary>
    public void Show(IEnumerable<TaskTableData> tasks, Action<TaskRow> collect) =>
        ShowInOrder([.. tasks.OrderBy(TaskRow.Rank)], (row, task) => row.Show(task), collect);

    public void ShowInOrder(IReadOnlyList<TaskTableData> tasks, Action<TaskRow, TaskTableData> fill, Action<TaskRow> collect) =>
        Scroll.Show(tasks, (TaskListComponents.Line line, TaskTableData task) =>
        {
            fill(line.Row, task);

            // The next task moves up into the place of a collected one, and whoever taps on collects it too.
            line.Root.Means((TaskRow.Rank(task), task.taskPickUpType));
            line.Row.CollectTapped.Set(() => collect(line.Row));
        });

    /// <summary>Returns to the top and lets the rows drop in.</summary>
    public void Present()
    {
        Scroll.GotoItem(0, hasAni: false);
        Scroll.Cascade();
    }
}
