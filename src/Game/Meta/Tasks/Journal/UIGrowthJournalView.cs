namespace Game.Meta;

/// <summary>The journal's ladder, scrolled to the task whose turn it is.</summary>
public sealed class UIGrowthJournalView : UIBaseView<UIGrowthJournalComponents>
{
    private static GrowthJournalSystem Journal => GrowthJournalSystem.GetInstance();

    protected override void OnOpenFunction()
    {
        Refresh();
        OpenScope.After(0, SlideToActive);
        MSG_TASK_DAILY_CD_TIMER.Listen(OpenScope, _ => Refresh());
        MSG_GROWTH_JOURNAL_REFRESH_ITEM.Listen(OpenScope, _ =>
        {
            Refresh();
            SlideToActive();
            Ui.Progress.Bump();
        });
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    private static void Fill(TaskRow row, TaskTableData task) =>
        row.Show(task, Journal.IsCollected(task.taskID) ? TaskStatusEnum.Collected : null, isLocked: task != Journal.ActiveTask);

    private void Refresh()
    {
        Ui.List.ShowInOrder([.. Journal.Ladder], Fill, row => Journal.CollectAward(row.Task.taskID, row.Reward.Position));
        Ui.Progress.Format("成长期完成任务进度", Journal.GetTotleProgress());
    }

    private void SlideToActive()
    {
        if (Journal.ActiveTask is { } active)
        {
            Ui.List.Scroll.GotoItem(Math.Max(0, Journal.Ladder.Count(task => task.taskID < active.taskID) - 1));
        }
    }
}
