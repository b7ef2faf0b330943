/*
 * Plays the season pass, the gala pass beside it and the first pass before them through whole
 * seasons, with restarts and with clocks that run wrong. Most tests unlock the season pass, move
 * the clock or buy a track, let the game play so that it notices, and then compare pass id, score,
 * level and ownership. Buy reports a purchase straight to the pass, without the till, and Complete
 * sets tasks to Completed. Time left and closing time show whether a season has kept its place in
 * the calendar.
 */
using static Game.Meta.PassPoint.ItemEnum;

namespace Game.Tests;

public sealed class PassTests
{
    private const int Week = 7;
    private const int Season = 4 * Week;

    private static LatestPassSystem Passes => LatestPassSystem.GetInstance();

    private static GalaPassSystem Galas => GalaPassSystem.GetInstance();

    /// <summary>
    /// Looked up anew at every use, so after a restart or a change of season it is the bundle of
    /// that moment. It may be used only while a season runs.
    /// </summary>
    private static PassBundle Running => Passes.CurPassBundle!;

    [Fact]
    public void ASeasonIsPlayedByTappingSurvivesARestartAndGivesWayToTheNext()
    {
        using var game = TestGame.Boot();
        Assert.Null(Passes.CurPassBundle);
        UIManager.GetInstance().Open<UILatestPassView>();
        game.Play(1);
        Assert.False(game.IsShown(nameof(UILatestPassView)));
        game.Unlock(SystemIds.SeasonPass);
        Complete(Running.Tasks);
        // Weekly tasks refuse to pay before a track is bought, and the others pay at once. The
        // copy keeps the loop independent of what claiming does to the tasks.
        Assert.All(Running.Tasks.ToList(), task => Assert.Equal(!PassBundle.IsWeekly(task), Passes.OnGetTask(task.taskID)));
        Assert.DoesNotContain(Running.Tasks, task => Passes.OnGetTask(task.taskID));
        Running.PassData.passScore = 100;
        Assert.Equal((1, false), (Running.Ladder.Claimable().Count(), Running.HasReward));
        var diamonds = Diamonds;

        Assert.Equal(0, Passes.GetRewardIndex());
        game.Tap("UIPassEntryView");
        game.Play(1);
        game.Tap("Prize1_0");
        // The restart follows the tap at once, so the prize and the mark that it was claimed must
        // both have been saved by then.
        game.Restart();

        Assert.Equal(diamonds + 20, Diamonds);
        Assert.False(Running.HasReward);
        Buy(Passes, VipEnum.vip1);
        // The level is the same as before, but its paid prize can now be claimed.
        Assert.Single(Running.Ladder.Claimable());

        game.Skip(TimeSpan.FromDays(Season));
        game.Play(2);
        Assert.Equal(("2", 0, false), (Passes.PassId, Running.PassData.passScore, Running.IsVip));
        Assert.Contains(101, AlchemySystem.GetInstance().GetCouldMakeAlchemyIds());

        // After three more seasons the calendar has come round to pass 1 again. It has been played
        // before, and yet it starts with no score.
        game.Restart(away: TimeSpan.FromDays(3 * Season));
        Assert.Equal(("1", 0), (Passes.PassId, Running.PassData.passScore));
    }

    [Fact]
    public void TheDeluxeTrackBringsTenLevelsAndAToyAndScoreBeyondTheTopFillsChests()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass);
        Assert.False(Passes.AddLevel(1));

        Buy(Passes, VipEnum.vip1);
        Assert.Equal(0, Running.Level);
        Buy(Passes, VipEnum.vip2_1);
        // Within a level the most expensive track comes first and the free one last.
        Assert.Equal([vip2, vip1, free], Running.Ladder.Claimable().Take(3).Select(due => (PassPoint.ItemEnum)due.Track));
        // Ten levels with three tracks each; the cheaper track bought before had brought no level.
        Assert.Equal(30, Running.Ladder.Claimable().Count());
        Running.Ladder.ClaimAll();
        Assert.True(SystemsManager.GetInstance().roleSystem.MergeRole(Passes.GetPassRole()));
        Assert.Equal(1, ToyProxy.GetInstance().ToyCount);
        // The test has unlocked only the season pass, so it is the toy that opens this system.
        Assert.True(SystemManagement.IsSystemOpen(SystemIds.Toys));
        Assert.False(Running.HasReward);

        // One point short of the first chest. The next point fills it, and the second claim gets
        // nothing because the chest has been used up.
        Running.PassData.passScore = 3099;
        Assert.Null(Passes.OnGetExtra());
        Running.PassData.passScore++;
        Assert.NotNull(Passes.OnGetExtra());
        Assert.Null(Passes.OnGetExtra());
    }

    [Fact]
    public void LevelsAreBoughtOnAPanelAndPayTheirPrizesAtOnce()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass);
        // Exactly the price of three levels, so the balance has to be zero after the purchase.
        Give(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, 3 * Passes.LvCost);
        var diamonds = Diamonds;

        game.Tap("UIPassEntryView");
        game.Play(1);
        // The panel starts at one level, and two taps on Right make it three.
        game.TapInTurn("MoreLevels", "UILevelBuyPanel/Right", "UILevelBuyPanel/Right", "UILevelBuyPanel/Buy");

        // The twenty diamonds are the free prize of the first level, paid without a tap of its
        // own.
        Assert.Equal((3, 0, diamonds + 20), (Running.Level, Balance(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND), Diamonds));
        Assert.False(Running.HasReward);

        // The first Escape closes only what lies above the pass, which is still shown; the second
        // closes the pass itself.
        foreach (var isShown in new[] { true, false })
        {
            game.Host.Press(Key.Escape);
            game.Play(1);
            Assert.Equal(isShown, game.IsShown(nameof(UILatestPassView)));
        }
    }

    [Fact]
    public void AGalaRunsBesideTheSeasonAndKeepsItsRecordUntilItComesRoundAgain()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass, SystemIds.IdleReward, SystemIds.Summon);
        // Whether a gala runs in the week of the start depends on the calendar. If none does, one
        // is expected a week later.
        if (Galas.CurPassBundle == null)
        {
            game.Skip(TimeSpan.FromDays(Week));
            game.Play(2);
        }

        var gala = Galas.CurPassBundle!;
        Assert.NotEmpty(gala.Tasks);
        // A task shared by both passes would be paid by both.
        Assert.Empty(gala.PassData.taskIds.Intersect(Running.PassData.taskIds));
        Assert.True(game.IsShown("UIGalaPassEntryView"));
        // The track bought below brings ten levels, which are booked as score: ten times what one
        // level costs.
        var score = 10 * gala.PassInfo.LvExp;
        Buy(Galas, VipEnum.vip2);
        Assert.Equal(score, gala.PassData.passScore);

        game.Skip(TimeSpan.FromDays(Week));
        game.Play(2);
        Assert.Null(Galas.CurPassBundle);
        // Going back into the gala's week has to find the old record with its score and its
        // purchase, not a new one.
        game.Skip(TimeSpan.FromDays(-Week));
        game.Play(2);
        Assert.Equal((gala.PassInfo.Id, score, true),
            (Galas.PassId, Galas.CurPassBundle!.PassData.passScore, Galas.CurPassBundle.IsVip));
    }

    [Fact]
    public void ACompletedWeeklyTaskLeadsToItsFeatureUntilTheGoldTrackIsBought()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass);
        const int Summons = 103;
        // This becomes the only task of the pass, so the score at the end can come from no other
        // card.
        AllTaskProxy.GetInstance().ActivateTask(TaskModuleEnum.BattlePassTask, Summons);
        (Running.PassData.taskIds, var card) = ([Summons], $"Task{Summons}");
        Complete(Running.Tasks);
        game.Tap("UIPassEntryView");
        game.Play(1);

        // Toasts from unlocking would otherwise be compared as well.
        game.Toasts.Clear();
        game.TapInTurn("tasksTab", $"{card}/Go");
        // Summoning has not been unlocked here, so Go answers with the tip on how to unlock it.
        Assert.Equal([Localization.Format(TableDatas.GetSystemUnlockTipsKey(SystemIds.Summon))], game.Toasts);

        Buy(Passes, VipEnum.vip1);
        game.Play(2);
        // Once a track is bought, the same card offers Collect in place of Go.
        game.Tap($"{card}/Collect");
        Assert.Equal(150, Running.PassData.passScore);
    }

    [Fact]
    public void ASeasonThatUnlockedWhileTheClockWasAYearAheadEndsInItsTime()
    {
        using var game = TestGame.Boot();
        // The season is unlocked in a future that the clock then leaves, so a start remembered
        // from there would lie a year ahead.
        game.Skip(TimeSpan.FromDays(365));
        game.Unlock(SystemIds.SeasonPass);
        game.Skip(TimeSpan.FromDays(-365));
        game.Play(2);
        game.Restart(away: TimeSpan.FromDays(1));
        game.Play(1);
        game.Restart(away: TimeSpan.FromDays(1));
        var close = Running.CloseTimestamp;
        Assert.InRange(Running.LeftTime, 1, Season * TimeHelper.SecondsPerDay);

        game.Restart(away: TimeSpan.FromDays(Week));
        // The closing time must stand still: a restart may not push the end of the season further
        // away.
        Assert.Equal(("1", close), (Passes.PassId, Running.CloseTimestamp));
        // With the week before, this makes 28 days since the closing time was noted. At most one
        // season was left then, so the next pass has to run.
        game.Restart(away: TimeSpan.FromDays(Season - Week));
        Assert.Equal("2", Passes.PassId);
    }

    // A clock that lost its battery, and one a little behind the start of the season.
    [Theory]
    [InlineData(-2000)]
    [InlineData(-13)]
    public void WhatWasBoughtOutlivesAClockThatGoesBackBehindTheSeason(int days)
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass);
        // A week into the season. Going back 13 days from here lands six days before the day of
        // unlocking.
        game.Skip(TimeSpan.FromDays(Week));
        game.Play(2);
        Buy(Passes, VipEnum.vip2);
        var (id, close) = (Passes.PassId, Running.CloseTimestamp);

        game.Skip(TimeSpan.FromDays(days));
        game.Play(2);
        // The restarts, here and after the clock is put right, make sure that the purchase also
        // survives saving and loading under the wrong time.
        game.Restart();
        Assert.InRange(Running.LeftTime, 1, Season * TimeHelper.SecondsPerDay);
        game.Skip(TimeSpan.FromDays(-days));
        game.Play(2);
        game.Restart();

        Assert.Equal((id, close, 10, true), (Passes.PassId, Running.CloseTimestamp, Running.Level, Running.OwnsAll));
        // On a further day the pass must still hand out its five tasks, which it would not do if
        // it were stuck at a wrong date.
        game.Skip(TimeSpan.FromDays(1));
        game.Play(2);
        Assert.Equal(5, Running.Tasks.Count());
    }

    [Fact]
    public void AnOrderLeftOpenByAClosedGameIsHandedOverInItsSeasonAndOtherwiseRefunded()
    {
        using var game = TestGame.Boot();
        game.Unlock(SystemIds.SeasonPass);
        var cents = PlayMoneyTill.GetInstance().Cents;
        // An order whose period equals the closing time of the running season is handed over, and
        // the money stays as it was because it had been paid already.
        LeaveOrder(Offer(vip1), Running.CloseTimestamp);
        game.Restart();
        Assert.Equal((true, false, cents), (Running.IsVip, Running.OwnsAll, PlayMoneyTill.GetInstance().Cents));

        // A period that differs by one second belongs to another season: the track isn't given and
        // the till pays the money back.
        LeaveOrder(Offer(vip2), Running.CloseTimestamp - 1);
        game.Restart();
        Assert.False(Running.OwnsAll);
        Assert.True(PlayMoneyTill.GetInstance().Cents > cents);

        // Relies on the offers standing in the order of the tracks, with track 1 at index 0. The
        // free track has no offer.
        static string Offer(PassPoint.ItemEnum track) => Running.PassInfo.Offers[(int)track - 1].Product;

        // Writes the order as a game closed during payment would leave it; the restart that
        // follows settles it.
        static void LeaveOrder(string product, long period)
        {
            var till = ShopProxy.GetInstance().Data.Till;
            (till.OpenOrders[product], till.OrderPeriods[product]) = (product, period);
        }
    }

    // A start within the first season, and one so long ago that the clock must have been wrong.
    [Theory]
    [InlineData(3)]
    [InlineData(4000)]
    public void TheFirstPassRunsForWhoBeganItAndHandsItsCalendarToTheLatest(int daysAgo)
    {
        using var game = TestGame.Boot();
        var first = PassSystem.GetInstance();
        var start = TimeHelper.GetTimeStamp_Zero() - (daysAgo * TimeHelper.SecondsPerDay);
        // A start time in its data is what marks the first pass as begun. It takes effect with the
        // restart.
        first.Data.SystemTimestamp = start;
        game.Restart();
        game.Unlock(SystemIds.SeasonPass);
        // Fetched again, so that the test goes on with the instance of the restarted game.
        first = PassSystem.GetInstance();

        Assert.Null(Passes.CurPassBundle);
        Assert.Equal(first.PassId, PassSystem.Main.PassId);
        game.Tap("UIPassEntryView");
        game.Play(1);
        Assert.True(game.IsShown(nameof(UIPassView)));
        Buy(first, VipEnum.vip1);
        // Forty days back and forth again may neither end the first pass nor cost it its levels.
        foreach (var days in new[] { -40, 40 })
        {
            game.Skip(TimeSpan.FromDays(days));
            game.Play(2);
        }

        Assert.Equal((false, 10), (first.Abandon, first.CurPassBundle?.Level));

        game.Skip(TimeSpan.FromSeconds(first.CurPassBundle!.LeftTime));
        game.Play(2);

        Assert.False(game.IsShown(nameof(UIPassView)));
        // When the first pass is over, its start time goes to the latest pass, which from then on
        // is the main one.
        Assert.Equal((true, start), (first.Abandon, Passes.Data.SystemTimestamp));
        Assert.Equal(Passes.PassId, PassSystem.Main.PassId);
        Assert.NotEqual("", Passes.PassId);
    }

    [Fact]
    public void CalendarsReadDaysAndDatesAndTheTimeLeftHasTwoUnits()
    {
        using var game = TestGame.Light();
        var may = PassConfig.ConvertToTimestamp("2024.5.1.0.0.0");
        Assert.Equal(new DateTime(2024, 5, 1), DateTime.UnixEpoch.AddSeconds(may));
        // A run includes its start but not its close: the two lookups below find the gala at the
        // first and nothing at the second.
        var (start, close) = Rows<GalaPassInfo>.All[0].RunAt(0, PassConfig.ConvertToTimestamp("2026.1.6.0.0.0"))!.Value;
        Assert.Equal(Rows<GalaPassInfo>.All[0], PassConfig.GetPass<GalaPassInfo>(0, start));
        Assert.Null(PassConfig.GetPass<GalaPassInfo>(0, close));
        Assert.Equal("2", PassConfig.GetPass<LatestPassInfo>(may, may + (Season * TimeHelper.SecondsPerDay))!.Id);
        // 90061 seconds are a day, an hour, a minute and a second, of which only the two largest
        // units are written. Below a minute one unit is left.
        Assert.Equal(["01D:01H", "01H:00M", "59S"], new[] { 90061, 3600, 59 }.Select(seconds => PassSystem.GetTimeStr(seconds)));
    }

    /// <summary>
    /// The type parameters are inferred from the pass, so one helper serves the first, the latest
    /// and the gala pass. It needs a running bundle with an offer of that type, and no money leaves
    /// the till.
    /// </summary>
    private static void Buy<TSelf, TModel, TInfo, TData>(SeasonPassSystem<TSelf, TModel, TInfo, TData> pass, VipEnum type)
        where TSelf : SeasonPassSystem<TSelf, TModel, TInfo, TData>, new()
        where TModel : ArchivesModelBase, IArchiveRoot<TModel>, ISeasonArchive<TData>
        where TInfo : SeasonInfo
        where TData : SeasonData, new() =>
        pass.OnGetVipSuccess(pass.CurPassBundle!.PassInfo.Offers.First(offer => offer.Type == type).Product);

    private static void Complete(IEnumerable<TaskTableData> tasks)
    {
        foreach (var task in tasks)
        {
            AllTaskProxy.GetInstance().ExchangeTaskStatus(task.taskModuleEnum, task.taskID, TaskStatusEnum.Completed);
        }
    }
}
