/*
 * Lists the tasks of RiReProxy.TaskModule, redrawn every second while open and after each claim,
 * so progress made meanwhile shows without reopening. The timer counts down to the next day, not
 * to the end of the event.
 */
namespace Game.Events.RiRe;

/// <summary>The daily tasks that pay the event's tokens.</summary>
public sealed class UIRiReDailyTaskView : UIBaseView<UIRiReDailyTaskComponents>
{
    protected override void OnOpenFunction()
    {
        RefreshLocalizationFunction();
        Ui.Timer.CountDown(() => TimeHelper.SecondsToNewDay, TimeHelper.GeneralTimeFormat_2Parts, "商店界面文字key25");
        Ui.List.Present();
        OpenScope.EverySecond(RefreshLocalizationFunction);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.List.Show(TaskSystem.GetInstance().data.Of(RiReProxy.TaskModule), row =>
        {
            RiReProxy.GetInstance().CollectTask(row.Task, row.Reward.Position);
            RefreshLocalizationFunction();
        });
    }
}
