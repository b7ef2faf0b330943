/*
 * Lists the tasks of the event's module and pays for one through Event.CollectTask when its row is
 * claimed, then draws the list again.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>The daily tasks that pay a purchase event's roulette coins.</summary>
public abstract class PurchaseEventDailyTaskView : PurchaseEventView<PurchaseEventDailyTaskComponents>
{
    protected override int[] Currencies => [Event.Terms.Points, Event.Terms.Coin];

    protected override void OnOpenFunction()
    {
        Ui.Timer.CountDown(() => TimeHelper.SecondsToNewDay, TimeHelper.GeneralTimeFormat_2Parts, "商店界面文字key25");
        Ui.Scene.Show(Event);
        KeepShowing(ShowTasks);
        Ui.List.Present();
    }

    private void ShowTasks()
    {
        Ui.List.Show(TaskSystem.GetInstance().data.Of(Event.Terms.TaskModule), row =>
        {
            if (Event.CollectTask(row.Task) is { } reward)
            {
                UICommonTools.ShowRewards(reward);
            }

            // Also runs when CollectTask returned null, so that a refused claim still brings the
            // rows up to date.
            ShowTasks();
        });
    }
}
