/*
 * Lists the unlocked daily tasks with a count of those done, and rebuilds everything in Refresh on
 * opening, on messages and on a change of language. Collect grants an ordinary reward at once, but
 * an ad task pays only in the callback of the video popup. That callback also sets _watchedAD,
 * which makes closing the page open the ad-free offer.
 */
namespace Game.Meta;

/// <summary>The page of the missions screen that lists today's tasks.</summary>
public sealed class UIDailyTaskView : UIBaseView<UIDailyTaskComponents>
{
    private bool _watchedAD;

    private static TaskSystem Tasks => TaskSystem.GetInstance();

    public override UIModel? CreateSample()
    {
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.DailyTasks);
        return null;
    }

    protected override void OnOpenFunction()
    {
        Ui.Timer.CountDown(() => TimeHelper.SecondsToNewDay, TimeHelper.GetHaveHourTimeFormat);
        Refresh();
        Ui.List.Present();

        // The fight goes on behind the screen, so the counts move by themselves.
        MSG_TASK_DAILY_CD_TIMER.Listen(OpenScope, _ => Refresh());
        MSG_DAILY_TASK_REFRESH.Listen(OpenScope, _ => Refresh());
    }

    protected override void RefreshLocalizationFunction() => Refresh();

    protected override void OnCloseFunction()
    {
        if (_watchedAD)
        {
            _watchedAD = false;
            ShopSystem.GetInstance().OpenPopupShelf_ADFree();
        }

        Tasks.RefreshDailyTaskEntryRedpoint();
    }

    private void Refresh()
    {
        var today = Tasks.data.Of(TaskModuleEnum.DailyTask).Where(task => Tasks.CheckDailyTaskIsUnlock(task.taskID)).ToList();
        // Completed and collected tasks both count as done.
        var done = today.Count(task => Tasks.GetDailyTaskStatus(task.taskID) != TaskStatusEnum.Processing);
        // This order only breaks ties: TaskList.Show sorts by rank afterwards, and that sort is
        // stable.
        Ui.List.Show(today.OrderBy(task => (task.taskPickUpType, task.sortNum)), Collect);
        Ui.Speech.Text = Localization.Format(done < today.Count ? "task_daily_intro" : "task_daily_all_done");
        // The float 1 prevents integer division as well as division by zero: 3 of 4 gives 0.75,
        // and an empty list gives 0.
        Ui.Done.Value = done / Math.Max(1f, today.Count);
        Ui.DoneText.Text = $"{done}/{today.Count}";
    }

    private void Collect(TaskRow row)
    {
        // Both are read now, because the row may show another task by the time the video ends.
        var (task, from) = (row.Task, row.Reward.Position);
        if (task.taskPickUpType != TaskPickUpType.Ad)
        {
            Tasks.CollectDailyTaskAward(task.taskID, from);
            return;
        }

        var pay = Tasks.AwardOfToday(task.taskID);
        UIVideoPopupModel.Offer(task.adID, Localization.Format("每日任务二次确认文字内容"), () =>
        {
            pay(from);
            _watchedAD = true;
        });
    }
}
