/*
 * Draws the growth ladder and passes a tap on a reward to GrowthJournalSystem.CollectAward. That
 * method moves the active id and posts the refresh message, whose listener here redraws the rows,
 * scrolls on and bumps the progress. Nothing is redrawn by the tap itself.
 */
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

    private static void Fill(TaskRow row, TaskTableData task)
    {
        var status = Journal.GetItemStatus(task.taskID);
        row.Show(task, status == GrowthJournaItemlStatus.Collected ? TaskStatusEnum.Collected : null,
            isLocked: status == GrowthJournaItemlStatus.Lock);
    }

    private void Refresh()
    {
        Ui.List.ShowInOrder(GrowthJournalSystem.Ladder, Fill, row => Journal.CollectAward(row.Task.taskID, row.Reward.Position));
        Ui.Progress.Format("成长期完成任务进度", Journal.GetTotleProgress());
    }

    /// <summary>
    /// Ids run from 1 and items from 0, so task 5 is item 4.
    /// </summary>
    private void SlideToActive() => Ui.List.Scroll.GotoItem(Journal.ActiveTaskID - 1, toMiddle: true);
}
