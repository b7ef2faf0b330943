/*
 * Plays the task bar, the daily list and the seven-day window as a player sees them, through taps
 * on named widgets in a running game. Tests usually put a task into the wanted state through the
 * proxies and let the game play on so that the view catches up. They then compare balances,
 * statuses, toasts or sent events. Balances are read before the first tap, because the checks work
 * on differences.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class TaskScreenTests : GrowthTest
{
    private static TaskSystem Tasks => TaskSystem.GetInstance();

    [Fact]
    public void TheBarPointsAtTheGrowthRowPaysOnceAndKeepsItsPlaceOverARestart()
    {
        Game.Play(1);
        var (task, before) = (Tasks.GetCurrentTaskTableData()!, Balance(CURRENCY_TYPE_DIAMOND));
        var hints = new List<string>();
        // The listener is in place before the tap, since the hint is sent as a message and is not
        // kept for later.
        MSG_TUTORIAL_EVENT.Listen(SingletonManager.UserScope, (_, arguments) => hints.Add(arguments[0]));
        Tap("UITaskView/Bar");
        Assert.Equal([$"{task.taskCondition_1}"], hints);

        Give(CURRENCY_TYPE_GOLD, 50);
        while (Tasks.CheckSingleTask(task.taskID, task.taskModuleEnum) == TaskStatusEnum.Processing)
        {
            // A failed upgrade, for instance for want of gold, ends the test here, so the loop
            // cannot run on without progress.
            Assert.True(SystemsManager.GetInstance().AttributeGrowthSystem.IntifyAttribute(task.taskCondition_1));
        }

        Assert.Equal("Done! Tap to collect", Game.TextOf("UITaskView/Title"));
        // The second tap falls on the bar after the award was taken. The balance must hold one
        // award, and the restart shows that the move to task 2 was saved.
        Tap("UITaskView/Bar", "UITaskView/Bar");
        Restart(1);
        Assert.Equal((2, before + task.taskAwardCount), (Tasks.CurrentID_mainTask, Balance(CURRENCY_TYPE_DIAMOND)));
    }

    [Theory]
    [InlineData(TaskTypeEnum.IntensifyColossus, "Where to go: Heroes")]
    [InlineData(TaskTypeEnum.PassSpecifiedLevel, "Keep stomping! This one happens in the street.")]
    public void TheBarSaysWhereATaskIsDoneThatItDoesNotLeadTo(TaskTypeEnum type, string words)
    {
        // Makes the first task of the wanted type the current one, without playing the chain up to
        // it.
        TaskProxy.GetInstance().ModifyMainTask(Tasks.data.Of(TaskModuleEnum.MainTask).First(task => task.taskType == type).taskID);
        Game.Play(1);
        Tap("UITaskView/Bar");
        Assert.Equal([words], Toasts);
    }

    [Fact]
    public void TheBarShowsWhatADropHoldsAndNotItsNumber()
    {
        var drop = Tasks.data.Of(TaskModuleEnum.MainTask).First(task => task.taskAwardType == TaskTableData.DropAward);
        TaskProxy.GetInstance().ModifyMainTask(drop.taskID);
        Game.Play(1);
        // A drop's award number names what is dropped and is no amount, so the bar has to leave
        // the amount out and show an item.
        Assert.Null(Game.Host.FindWidget("UITaskView/Amount"));
        Assert.NotNull(((ItemCard)Game.Host.FindWidget("UITaskView/Prize")!).Item);
    }

    [Fact]
    public void TheBarPromisesPiecesOnceItsHeroHasComeFromElsewhere()
    {
        var task = Tasks.data.Of(TaskModuleEnum.MainTask).First(task => TaskRow.RewardOf(task)?.Type == DropContentItemType.Role);
        TaskProxy.GetInstance().ModifyMainTask(task.taskID);
        Game.Play(1);
        var prize = Game.Host.Require<ItemCard>("UITaskView/Prize");
        Assert.Equal(DropContentItemType.Role, prize.Item!.Type);

        RoleProxy.GetInstance().AddOneRole(prize.Item.ID, notify: true);
        Game.Play(1);
        // The same card object is read again, so the bar must exchange its item in place when the
        // hero is owned.
        Assert.Equal(DropContentItemType.RolePiece, prize.Item.Type);
    }

    [Fact]
    public void TheBarTakesTurnsWithTheGuestsAndReturnsToATaskThatIsMet()
    {
        Unlock(SystemIds.DailyRecharge);
        Game.Play(2);
        var bar = (UILimitedRolesPackageEntryView)Game.Host.FindWidget("UITaskView/Slides")!;
        Game.Play(5);
        Assert.Equal(1, bar.TargetIndex);
        Tap("Guest2");
        Assert.True(Views.PanelIsOpen<UILimitedRolesPackageView>());
        Views.Close<UILimitedRolesPackageView>();

        AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.MainTask, Tasks.CurrentID_mainTask, TaskStatusEnum.Completed);
        Game.Play(1);
        // A finished task calls the bar back at once. It still stands there after 1 + 8 = 9
        // seconds and has given way to the guests by 12.
        Assert.Equal(0, bar.TargetIndex);
        Game.Play(8);
        Assert.Equal(0, bar.TargetIndex);
        Game.Play(3);
        Assert.Equal(1, bar.TargetIndex);
    }

    [Fact]
    public void RealKillsCountAndTheDailyListIsCollectedAndStartsOverAtMidnight()
    {
        Unlock(SystemIds.DailyTasks);
        TestGame.ResumeFight();
        Game.Until(() => AllTaskProxy.GetInstance().Find(TaskModuleEnum.DailyTask, 2)!.Num > 0, "a kill");
        // The fight is paused before the balance is read, so further kills cannot disturb the sums
        // below.
        TestGame.PauseFight();
        var before = Balance(CURRENCY_TYPE_DIAMOND);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.DailyTasks);
        Game.Play(1);
        Tap("Task1/Collect");
        Assert.Equal((before + 10, TaskStatusEnum.Collected), (Balance(CURRENCY_TYPE_DIAMOND), Tasks.GetDailyTaskStatus(1)));

        Sleep(13);
        Game.Play(3);
        // Task 1 pays its 10 a second time, which is possible because the list has started over.
        Tap("Task1/Collect");
        Assert.Equal(before + 20, Balance(CURRENCY_TYPE_DIAMOND));
    }

    [Fact]
    public void AQuickRowOfTapsCollectsTheTasksThatMoveUpButStartsNoVideo()
    {
        Unlock(SystemIds.DailyTasks);
        var tasks = Tasks.data.Of(TaskModuleEnum.DailyTask).Where(task => Tasks.CheckDailyTaskIsUnlock(task.taskID)).ToList();
        foreach (var task in tasks)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.DailyTask, task.taskID, TaskStatusEnum.Completed);
        }

        UIManagerExtension.InterfaceJumpFunction(SystemIds.DailyTasks);
        Game.Play(1);
        // There is one quick tap for each task, all on the same target, while the remaining tasks
        // move up. Tasks collected by video must stay completed, because a hasty tap there would
        // open a video unasked.
        Game.Host.TapHastily("Task1/Collect", tasks.Count);
        Game.Play(1);
        Assert.All(tasks, task => Assert.Equal(
            task.taskPickUpType == TaskPickUpType.Ad ? TaskStatusEnum.Completed : TaskStatusEnum.Collected,
            Tasks.GetDailyTaskStatus(task.taskID)));
        Assert.False(Views.PanelIsOpen<UIVideoPopupView>());
    }

    [Fact]
    public void TheOfferAfterAVideoTaskWaitsForTheEndOfTheWholeScreen()
    {
        StoryTeller.GetInstance().IsMuted = false;
        Unlock(SystemIds.DailyTasks, SystemIds.Illustrations, SystemIds.AdRemoval);
        AllTaskProxy.GetInstance().ExchangeTaskStatus(TaskModuleEnum.DailyTask, 14, TaskStatusEnum.Completed);
        UIManagerExtension.InterfaceJumpFunction(SystemIds.DailyTasks);
        Game.Play(1);
        Game.WatchVideo("Task14/Collect");
        // Earlier events are dropped so that the checks see what is sent from here on. Changing
        // tabs must not bring the offer; closing the whole window brings it exactly once.
        Game.Events.Clear();
        Tap("UIIllustrationViewTab", "UIDailyTaskViewTab");
        Assert.DoesNotContain(Game.Events, sent => sent.Name == "WindowShow");
        Views.Close<UIMissionsView>();
        Game.Play(1);
        Assert.Single(Game.Events, sent => sent.Name == "WindowShow");
    }

    [Fact]
    public void TheWeeksDaysAreCollectedAtOnceAndEveryBoxOpensOnce()
    {
        var week = SevenDaysTaskSystem.GetInstance();
        // A start one week back puts every day of the week within reach.
        week.OnSystemOpen(TimeHelper.GetTimeStamp() - TimeHelper.SecondsPerWeek);
        foreach (var task in week.Tasks)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(task.taskModuleEnum, task.taskID, TaskStatusEnum.Completed);
        }

        var (before, view) = (Balance(CURRENCY_TYPE_DIAMOND), nameof(UI7DaysTaskView));
        Game.Events.Clear();
        Views.Open(view, Views.Views.Create(view)!.CreateSample());
        Game.Play(3);
        // Opening the view sends one event for each progress box that can be opened at that
        // moment.
        Assert.Equal(
            Rows<SevenDaysTaskProgressAwardTableData>.All.Count(week.CanOpen), Game.Events.Count(sent => sent.Name == "SevenDayTask"));
        Tap("Day2", "CollectAll", "Box1");

        var secondDay =
            week.Tasks.Where(task => task is { days: 2, taskAwardType: CURRENCY_TYPE_DIAMOND }).Sum(task => task.taskAwardCount);
        // The gain is the sum of the second day's diamond awards plus the 100 from the first box.
        // Awards of another type are filtered out of the sum.
        Assert.Equal(before + secondDay + 100, Balance(CURRENCY_TYPE_DIAMOND));
        Assert.Empty(week.CollectProgressAward(1));
        Assert.Equal(10, week.CollectProgressAward(2).Sum(item => item.Count));

        Views.Close(view);
        Game.Play(1);
        Views.Open(view, Views.Views.Create(view)!.CreateSample());
        Assert.Equal(1, Views.GetPanelView<UI7DaysTaskView>().Ui.Days.Selected);

        // The hero of the last box comes in pieces to whoever has met him elsewhere.
        const int Chabu = 113;
        // The hero is added before the box is opened, so the box has to turn him into 50 pieces.
        RoleProxy.GetInstance().AddOneRole(Chabu, notify: false);
        Game.Play(3);
        Tap("Box7");
        Assert.Equal((true, 50), (Game.IsShown($"{view}/Rewards"), RoleProxy.GetInstance().GetRolePiece(Chabu)));
    }
}
