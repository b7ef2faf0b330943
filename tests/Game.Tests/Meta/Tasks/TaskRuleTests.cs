/*
 * Tests the rules of the task system without screens, on a light game whose task tables each test
 * replaces through Load. Messages or direct writes to the store change the counts, Tasks.Update
 * sweeps them into statuses, and the collect methods pay out. A status therefore changes after an
 * update rather than at the deed, and changed tables are followed by Init or by a new activation.
 */
using static Game.Meta.TaskModuleEnum;
using static Game.Meta.TaskStatusEnum;
using static Game.Meta.TaskTypeEnum;

namespace Game.Tests;

public sealed class TaskRuleTests : IDisposable
{
    private const string Header =
        "ID,TaskType,TaskAimPara1,TaskAimPara2,TaskAward,TaskAwardNum,TaskTipsKey,PickUp,UnlockType,UnlockAimPara";

    /// <summary>
    /// The field is set before the constructor body runs, so the game exists when Tasks.Init is
    /// called. The clock starts one second before midnight UTC.
    /// </summary>
    private readonly TestGame _game = TestGame.Light(new DateTimeOffset(2027, 3, 27, 23, 59, 59, TimeSpan.Zero));

    public TaskRuleTests() => Tasks.Init();

    private static TaskSystem Tasks => TaskSystem.GetInstance();

    private static AllTaskProxy Store => AllTaskProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Each case becomes row 1 of the same table and is judged by its progress label. The cases
    /// pair a deed that counts with a similar one that does not: a summon of type 3 moves the
    /// partner task to 10/50 and leaves the skill task at 0/50.
    /// </summary>
    [Fact]
    public void MessagesCountIntoTheTasksOfTheirType()
    {
        (TaskTypeEnum Type, int First, int Second, Action Deed, string Label)[] cases =
        [
            (TotleTimesOfSummonPartner, 50, 0, () => MSG_SUMMON_PROPS.Post(3, 10), "10/50"),
            (TotleTimesOfSummonSkill, 50, 0, () => MSG_SUMMON_PROPS.Post(3, 10), "0/50"),
            (TheTimesOfSummonAnyProp, 5, 0, () => MSG_SUMMON_PROPS.Post(4, 12), "5/5"),
            (TimesOfUseSmallBomb, 5, 0, () => MSG_MINING_USE_BOMB.Post(1006, 2), "2/5"),
            (TheTimesOfWatchDiceAD, 2, 0, () => MSG_AD_PLAYTIMES_CHANGED.Post(123, 1), "0/2"),
            (TheTimesOfCompleteLevelOfLevelType3, 2, 0, () => MSG_TASK_COMPLETE_DUNGEON_SWEEP.Post(3), "1/2"),
            (TheTimesOfCompleteLevelOfLevelType1, 2, 0, () => MSG_EPISODE_JUDGE.Post(10101, 2000), "0/2"),
            (TheTimesOfCompleteLevelOfLevelType6, 3, 0, () => MSG_EPISODE_JUDGE.Post(60001, 2000), "1/3"),
            (TheTimesOfCompleteLevelOfLevelType1, 1, 0,
                () => Store.ExchangeTaskStorageData(TheTimesOfCompleteLevelOfLevelType1, 3), "3/1"),
            (TheTimesOfBoughtSpecifiedShelfIDPackage, 7, 2, () => MSG_SHOP_BOUGHT_GOODS.Post(7, 1, 0), "0/2"),
            (TheTimesOfBoughtSpecifiedShelfIDPackage, 7, 2, () => MSG_SHOP_BOUGHT_GOODS.Post(7, 1, 5), "1/2"),
            (TheNumOfConsumeNonDefaultFishBait, 4, 0, () => MSG_FISH_BAIT_CONSUME.Post(1160311, 2), "0/4"),
            (TheNumOfCatchSpecifiedQualityOrGreaterFish, 4, 9, () => CatchQualities(3, 4, 5, 5), "3/9"),
            (TheNumOfGetPearl, 20, 0, () => EarnAndSpend(1027, 15), "15/20"),
            (TheNumberOfGotSpecialCurrencyInManor, 1047, 900, () => EarnAndSpend(1047, 700), "700/900"),
            (TheNumberOfGotSpecialCurrencyInManor, 1000, 900, () => EarnAndSpend(1000, 250), "250/900"),
            (TheTimesOfLogin, 2, 0, () => { }, "1/2"),
        ];

        // Assert.All runs the remaining cases after a failure and reports them together.
        Assert.All(cases, example =>
        {
            Load("task_fishtackle", $"1,{(int)example.Type},{example.First},{example.Second},0,0,,1,,");
            // The task is dropped and activated again so that it takes the new type and starts
            // counting afresh. The login case shows that activation alone can already count,
            // giving 1/2 without a deed.
            Store.DeactivateTask(FishTackleTask);
            Store.ActivateTask(FishTackleTask, 1);
            example.Deed();
            Tasks.GetTaskProgress(1, FishTackleTask, out var label);
            Assert.Equal(example.Label, label);
        });
    }

    [Fact]
    public void TheChainPaysOnceAndStaysOnItsLastTask()
    {
        // Both tasks have a target of 0, so the next sweep meets them; before it nothing can be
        // collected. The ids jump from 1 to 5 because the chain follows the rows and not the
        // numbers.
        Load("task", "1,8,0,0,1001,50,,1,,", "5,8,0,0,1001,7,,1,,");
        Tasks.Init();
        var before = Diamonds;
        Assert.False(Tasks.CollectMainTaskAward());

        Tasks.Update(1);
        Assert.True(Tasks.CollectMainTaskAward());
        Assert.Equal((5, Completed, Collected),
            (Tasks.CurrentID_mainTask, Tasks.CurrentStatus_mainTask, Store.GetTaskStatus(MainTask, 1)));
        Assert.True(Tasks.CollectMainTaskAward());
        Assert.False(Tasks.CollectMainTaskAward());
        // The two awards add up to 50 + 7 = 57, and the refused third call has added nothing.
        Assert.Equal((5, before + 57), (Tasks.CurrentID_mainTask, Diamonds));

        // A longer table after the end of the chain must carry the player on to task 6 instead of
        // leaving him on the collected task 5.
        Load("task", "5,8,0,0,1001,7,,1,,", "6,4,10,0,1001,7,,1,,");
        Tasks.Init();
        Tasks.Update(1);
        Assert.Equal((6, Processing), (Tasks.CurrentID_mainTask, Tasks.CurrentStatus_mainTask));
    }

    [Fact]
    public void TheSweepAnnouncesEachModuleOnceAndLeavesTheManorUntilItIsVisited()
    {
        Tasks.Update(1);
        Load("task_fishtackle", "1,8,0,0,0,0,,1,,", "2,8,0,0,0,0,,1,,");
        Tasks.ActivateModule(FishTackleTask);
        var heard = new List<TaskModuleEnum>();
        MSG_TASK_MODULE_REFRESH.Listen(SingletonManager.UserScope, heard.Add);

        // While the module is taken out, a full second passes without a message. Once it is back,
        // 0.9 seconds are too few, and 0.9 + 0.2 pass the second and announce both tasks in one
        // message.
        Tasks.RemoveAutoCheckTaskModule(FishTackleTask);
        Tasks.Update(1);
        Tasks.AddAutoCheckTaskModule(FishTackleTask);
        Tasks.Update(0.9f);
        Assert.Empty(heard);

        Tasks.Update(0.2f);
        Assert.Equal([FishTackleTask], heard);
        Assert.Equal([1, 2], Store.GetCompletedIdListOfModule(FishTackleTask));
    }

    [Fact]
    public void DailyTasksMarkOnlyWhatIsUnlockedAndAloneStartOverAtTheDayChange()
    {
        // Task 1 is met but locked, task 2 is met and collected by video, and task 3 needs two
        // kills. The entry thus shows the video icon first, and the plain red point takes
        // precedence once task 3 is met.
        Load("task_daily", "1,8,0,0,1001,5,,1,1,10018", "2,8,0,0,1001,5,,2,-1,", "3,4,2,0,1001,5,,1,-1,");
        Load("task_fishtackle", "1,4,10,0,0,0,,1,,");
        Tasks.ActivateModule(FishTackleTask);
        MSG_SYSTEM_OPEN.Post(SystemIds.DailyTasks, 0);
        Tasks.Update(1);
        Assert.Equal(RedpointNode.ePointType.VideoIcon, Tasks.HasDailyTaskEntryRedpoint());

        Store.ExchangeTaskStorageData(TheNumberOfEnemiesDefeated, 2);
        Tasks.Update(1);
        Assert.Equal(RedpointNode.ePointType.Redpoint, Tasks.HasDailyTaskEntryRedpoint());
        var before = Diamonds;
        // Task 3 is collected twice but pays once, so the gain is 5 + 5.
        Array.ForEach([2, 3, 3], id => Tasks.CollectDailyTaskAward(id, default));
        Assert.Equal((before + 10, null), (Diamonds, Tasks.HasDailyTaskEntryRedpoint()));

        TimeProxy.GetInstance().AddPlayedDays();
        Tasks.Update(1);
        // The day change clears the daily count, while the other module keeps its 2 kills.
        Assert.Equal((Processing, 0, 2), (Tasks.GetDailyTaskStatus(3), Store.Find(DailyTask, 3)!.Num, Store.Find(FishTackleTask, 1)!.Num));
    }

    [Fact]
    public void ASaveIsRepairedAgainstChangedTables()
    {
        Load("task_fishtackle", "1,4,10,0,0,0,,1,,", "2,4,10,0,0,0,,1,,");
        Tasks.ActivateModule(FishTackleTask);
        // The same id returns with another type and task 2 is gone; Init has to rewrite the first
        // and remove the second from the saved tasks.
        Load("task_fishtackle", "1,9,10,0,0,0,,1,,");
        Tasks.Init();

        Assert.Equal(TimesOfWatchADVideo, Store.Find(FishTackleTask, 1)!.TaskType);
        Assert.False(Store.CheckTaskHasBeenActivated(FishTackleTask, 2));
    }

    [Fact]
    public void TheJournalIsCollectedInOrderAndOnlyWhenMet()
    {
        Load("task_growthperiod", "1,4,1,0,1001,10,,1,,", "2,8,0,0,1001,20,,1,,");
        Store.DeactivateTask(GrowthJournal);
        Tasks.Init();
        Tasks.Update(1);
        var (journal, before) = (GrowthJournalSystem.GetInstance(), Diamonds);
        // Task 2 is met but stands behind task 1, and task 1 still lacks its kill, so neither
        // pays.
        Array.ForEach([2, 1], id => journal.CollectAward(id, default));
        Assert.Equal((before, "0/2", false), (Diamonds, journal.GetTotleProgress(), journal.HasRedpoint));

        Store.ExchangeTaskStorageData(TheNumberOfEnemiesDefeated, 1);
        Tasks.Update(1);
        Assert.Equal(("1/2", true), (journal.GetTotleProgress(), journal.HasRedpoint));
        // Each entry is tried twice, and the gain of 10 + 20 shows that the repeats pay nothing.
        Array.ForEach([1, 1, 2, 2], id => journal.CollectAward(id, default));
        Assert.Equal((before + 30, "2/2", false), (Diamonds, journal.GetTotleProgress(), journal.HasRedpoint));
    }

    [Fact]
    public void TheWeekKeepsItsFirstStartAndBringsEachDaysTasksWhileTheGameRuns()
    {
        var week = SevenDaysTaskSystem.GetInstance();
        var secondDay = week.Tasks.First(task => task.days == 2).taskID;
        Assert.Equal(0, week.CheckTaskDay());

        week.OnSystemOpen(TimeHelper.GetTimeStamp());
        Assert.Equal((1, false), (week.CheckTaskDay(), Store.CheckTaskHasBeenActivated(SevenDaysTask, secondDay)));
        Assert.Empty(week.CollectProgressAward(1));

        // Goes two seconds past the day change. The update alone must activate the second day's
        // tasks, and opening the system again must not set the week back to day 1.
        _game.Skip(TimeSpan.FromSeconds(TimeHelper.SecondsToNewDay + 2));
        Tasks.Update(1);
        Assert.True(Store.CheckTaskHasBeenActivated(SevenDaysTask, secondDay));
        week.OnSystemOpen(TimeHelper.GetTimeStamp());
        Assert.Equal(2, week.CheckTaskDay());
    }

    private static void Load(string table, params string[] rows) => TableDatas.LoadCsv(table, string.Join('\n', [Header, .. rows]));

    private static void CatchQualities(params int[] qualities) =>
        Array.ForEach(qualities, quality => Store.ExchangeTaskStorageData(TheNumOfCatchSpecifiedQualityOrGreaterFish, quality, 1));

    /// <summary>
    /// Spends what it has just gained, so a task that looked at the balance instead of the earnings
    /// would show 0.
    /// </summary>
    private static void EarnAndSpend(int currency, long amount)
    {
        Wallet.Gain(currency, amount, CurrencyObtainPass.庄园);
        Wallet.TrySpend(currency, amount, CurrencyObtainPass.庄园);
    }
}
