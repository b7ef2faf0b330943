/*
 * Plays a RiRe event from its daily task through ten spins to the progress rewards, then moves to
 * the next event to see the turns and the wish reset; a second test checks which endings are
 * announced. SleepIntoNextEvent carries the first test from one scheduled event to the next and
 * leaves the main screen free for tapping.
 */
using Game.Events.RiRe;

namespace Game.Tests;

public sealed class RiReTests : GrowthTest
{
    private static RiReProxy Event => RiReProxy.GetInstance();

    [Fact]
    public void TasksPayTokensSpinsPayRewardsAndTheNextEventStartsAfreshWithAWish()
    {
        var roulette = RiReRouletteProxy.GetInstance().Roulette;
        Unlock(SystemIds.RiRe);
        SleepIntoNextEvent();
        Event.Data.WishPoolID = 20000002;
        Tap(nameof(UIRiReEntryView), "Tasks", "Task1/Collect");
        Assert.Equal(2, Balance(roulette.Currency));
        Views.Close<UIRiReDailyTaskView>();
        // With the task's 2 tokens this makes the 10 that Ten costs. Ten spins reach the second
        // progress award but not the third.
        Give(roulette.Currency, 8);
        Game.Play(1);
        Tap("Ten");
        Game.Until(Views.PanelIsOpen<UIInfoDropRewardView>);
        Assert.NotNull(roulette.Collect(roulette.ProgressAwards[1]));
        Assert.Null(roulette.Collect(roulette.ProgressAwards[1]));
        Assert.Null(roulette.Collect(roulette.ProgressAwards[2]));

        SleepIntoNextEvent();
        // Confirming without a choice closes the view and leaves the wish at 0, so the next visit
        // asks again.
        Tap(nameof(UIRiReEntryView), "Confirm");
        Assert.Equal((false, 0), (Views.PanelIsOpen<UIWishPoolView>(), Event.Data.WishPoolID));
        Views.Close<UIRiReRouletteView>();
        Game.Play(1);
        Tap(nameof(UIRiReEntryView), "Wish20000002", "Confirm");
        Assert.Equal((0, 1600102), (roulette.Record.TurnTimes, roulette.DropOf(roulette.OnlyOne!)));
    }

    [Fact]
    public void OnlyARunThatEndsWhileSomebodyPlaysIsSaidToEnd()
    {
        var ended = new List<int>();
        MSG_ACTIVITY_RIRE_END.Listen(SingletonManager.GameScope, ended.Add);

        Event.Data.Id = 98;
        // Run 98 is already over when Init finds it, so it ends silently; 99 is set afterwards and
        // is noticed during play.
        Event.Init();
        Event.Data.Id = 99;
        Game.Play(1.1);

        Assert.Equal([99], ended);
    }

    private void SleepIntoNextEvent()
    {
        var next = ActivityTimeProxy.GetInstance().GetNextActivityData(ActivityTimeProxy.ActivityType.RiReGame)!;
        // Sleep counts in hours: the seconds until the start are divided by 3600, and one more
        // hour leads safely into the event.
        Sleep((next.startTime - TimeHelper.GetTimeStamp_UTC()) / 3600.0 + 1);
        Game.Play(2);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Game.Play(1);
    }
}
