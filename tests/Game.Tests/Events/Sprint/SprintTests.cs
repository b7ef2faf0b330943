/*
 * Plays sprint events through a test game, from the calendar, task rewards and leaderboards to
 * gift bags, the shop and the final settlement. Most tests unlock the features with OpenSprints,
 * feed progress in with Summon and then compare balances, ranks or visible widgets. Sprints and
 * Summons are looked up again at each access, so after time has passed Summons can be a different
 * sprint, and a test that still needs the earlier one must store it or its id first. Taps on pages
 * need some played time in between, which TapReward and the Play calls supply.
 */
using Game.Debug;
using Game.Events.Sprint;
using static Game.Meta.TaskStatusEnum;
using ActivityType = Game.Events.Sprint.SprintTimeProxy.ActivityType;

namespace Game.Tests;

public sealed class SprintTests : GrowthTest
{
    private const int Shoes = 1082;

    private static SprintProxy Sprints => SprintProxy.GetInstance();

    /// <summary>
    /// Single throws unless exactly one current sprint has a type up to Skill, so reading this
    /// before the unlocks, or with two such sprints running, fails the test.
    /// </summary>
    private static RTSSprintData Summons => Sprints.CurrentDataDic.Values.Single(sprint => sprint.Type <= ActivityType.Skill);

    [Fact]
    public void TheCalendarWaitsForItsUnlocksRepeatsWithoutAGapAndSkipsClosedFeatures()
    {
        Unlock(SystemIds.Sprint);
        Assert.Empty(Sprints.CurrentDataDic);
        Assert.False(SprintTimeProxy.GetPreviewActivity().Any());

        Unlock(SystemIds.SprintSecondKind);
        var met = new List<(int Id, ActivityType Type)>();
        // Four runs are visited, one per Sleep. Single inside Summons fails if a gap leaves no
        // run, and the SprintList check fails if finished runs pile up.
        for (var i = 0; i < 4; i++)
        {
            met.Add((Summons.Id, Summons.Type));
            Assert.Single(Sprints.Data.SprintList);
            Sleep(72);
        }

        // Four ids but three types: one type came back within the four runs, under a new id.
        Assert.Equal((4, 3), (met.DistinctBy(run => run.Id).Count(), met.DistinctBy(run => run.Type).Count()));
    }

    [Fact]
    public void TasksAndLapsAreTappedOnceAndTheRanksOpenWithTheirTask()
    {
        OpenSprints();
        Summon(29);
        Tap(nameof(UISprintEntryView), $"Sprint{Summons.Id}/Action");
        Assert.False(Game.IsShown("RankTab"));

        // Together with the 29 before, this makes 50 of each prop type, enough for all five stages
        // to be collected.
        Summon(21);
        Game.Play(1.5);
        for (var stage = 1; stage <= 5; stage++)
        {
            TapReward($"Stage{stage}/Collect");
        }

        // Asking the sprint directly must not pay either of these tasks now. An extra payment in
        // shoes would also upset the exact balance of 100 below.
        Assert.Null(Summons.ReceiveAward(Summons.TasksOf(1).First()));
        Assert.Null(Summons.ReceiveAward(Summons.TasksOf(2).First()));
        TapReward("Round/Collect");
        Assert.Equal((2, Collected, 100), (Summons.GetRoundId(), Summons.GetRoundStatus(1), Balance(Shoes)));

        // The tab stays hidden on the page that was already open. It can be tapped only after the
        // page has been closed and entered again.
        Assert.False(Game.IsShown("RankTab"));
        Views.Close<UISprintTabView>();
        Game.Play(0.6);
        Tap($"Sprint{Summons.Id}/Action", "RankTab");
        Game.Until(() => Game.IsShown("Self"), "the own row");
        Assert.NotEqual("", Summons.GroupID);
        Assert.Equal(30, RankSystem.GetInstance().GetCached(RankType.Sprint, Summons)!.rankData.Count);
    }

    [Fact]
    public void EachSprintHasItsOwnBoardInWhateverOrderTheyCome()
    {
        OpenSprints();
        Summon(500);
        Game.Play(1);
        // Kept in a local because Summons resolves to the following sprint once the time has
        // passed.
        var ended = Summons;
        Sleep(4 * 24);
        Game.Play(1);
        RTSSprintData[] sprints = [ended, Summons];
        var (ranks, answers) = (RankSystem.GetInstance(), new HeldAnswers(Game));
        // Both requests are under way before an answer gets through, and the answers are then let
        // go in two steps. A board must therefore be filed under its own sprint and not under the
        // one asked for last.
        answers.Hold("sprinttrank");
        Array.ForEach(sprints, sprint => ranks.RequestDataForce(RankType.Sprint, data: sprint));
        Game.Play(0.1);
        answers.Release("sprinttrank", 1);
        answers.Release("sprinttrank");

        Assert.NotEqual(ended.Id, Summons.Id);
        Assert.All(sprints, sprint => Assert.Equal(sprint.Id, ranks.GetCached(RankType.Sprint, sprint)!.id));
    }

    /// <summary>
    /// The score is reached before the game closes: 20 pays 20 shoes in total, 500 pays 900.
    /// </summary>
    [Theory]
    [InlineData(20, 20)]
    [InlineData(500, 900)]
    public void ASprintThatEndsWhileTheGameIsClosedPaysEverythingOnce(int score, int shoes)
    {
        OpenSprints();
        var id = Summons.Id;
        Summon(score);
        Game.Play(1);
        Restart(24 * 4);
        Game.Play(1);
        // These summons come after the sprint has ended. They must not raise its payout, so the
        // expected shoes still follow from the score given to the test.
        Summon(1000);

        UIManagerExtension.InterfaceJumpFunction(SystemIds.Sprint);
        Game.Play(1);
        Tap($"Sprint{id}/Action");
        Game.Until(() => Sprints.GetDataByID(id) == null, "the settlement");
        // Reloading with no time passed shows that both the payment and the removal of the sprint
        // were saved.
        Restart(0);

        Assert.Equal((shoes, null), (Balance(Shoes), Sprints.GetDataByID(id)));
    }

    [Fact]
    public void ABagIsSoldUpToItsLimitWhetherOrNotAScreenWaitsForIt()
    {
        OpenSprints();
        var (id, bags) = (Summons.Id, SprintGiftBagSubManager.GetGiftPackage(Summons.Type).ToList());
        Tap(nameof(UISprintEntryView), $"Sprint{id}/Action", "GiftTab");
        Game.WatchVideo("Bag1/Video");
        Views.Close<UIInfoDropRewardView>();
        Game.Play(0.6);
        // A second video straight after the first is refused with a toast and must add nothing to
        // the balance.
        Tap("Bag1/Video");
        Assert.Contains(Localization.Format("暂无广告提示文字"), Game.Toasts);
        Tap("Bag2/Buy");
        TapReward("Pay");
        // Posts the payment result directly, with no purchase of this bag started on a screen,
        // unlike Bag2, which goes through Buy and Pay.
        MSG_PAY_DISTRIBUTE_PRODUCTS.Post(bags[2].PaymentID);

        Assert.Equal([2, 0, 1, 3, 3], bags.Select(bag =>
            SprintGiftBagSubManager.GetPackageStorageData(Summons, bag).RemainingPurchaseTimes));
        Assert.Equal(5 + 20 + 60, Balance(Shoes));
    }

    [Fact]
    public void SpendingAndNewLevelsCountButGainsAndReplaysDoNot()
    {
        OpenSprints();
        // Both sprints are put into the live dictionary by hand, so they hear the messages below
        // without waiting for their turn in the calendar.
        RTSSprintData gems = new() { Id = 7, Type = ActivityType.Gem }, levels = new() { Id = 6, Type = ActivityType.Level };
        (Sprints.CurrentDataDic[7], Sprints.CurrentDataDic[6]) = (gems, levels);

        // 300 are gained and 150 spent. The score of 150 shows that only the spending counted.
        Give(1024, 300);
        Wallet.TrySpend(1024, 150, CurrencyObtainPass.祭祀);
        MSG_EPISODE_JUDGE.Post(10103, GameConstants.LEVEL_ARE_JUDGE_SUCCESS);
        // Winning 10101 after 10103 must not lower the progress, and failing 10104 must not raise
        // it, so 10103 remains.
        MSG_EPISODE_JUDGE.Post(10101, GameConstants.LEVEL_ARE_JUDGE_SUCCESS);
        MSG_EPISODE_JUDGE.Post(10104, GameConstants.LEVEL_ARE_JUDGE_FAIL);

        Assert.Equal((Completed, 10103), (gems.GetTaskStatus(gems.TasksOf(1).First()), levels.Task.TaskProgress));
        Assert.Equal(150, (long)gems.Score);
    }

    [Fact]
    public void ALadderIsBoughtRungByRungUntilSoldOutAndAnEndlessShelfNever()
    {
        const int ladder = 2;
        const int endless = 5;
        var shop = SprintShopProxy.GetInstance();
        // Reads the ware id at the moment of the call, so repeated purchases on one slot take
        // whatever ware stands there by then.
        bool Buy(int slot) => shop.BuyWare(slot, shop.Data.RandomWareIds[slot]);
        Assert.False(Buy(ladder));

        Give(Shoes, 2000);
        // The purchases run in array order while the sequence is compared. The ladder sells two
        // rungs and refuses the third, the endless slot sells twice, and these four purchases cost
        // 1700 of the 2000 shoes.
        Assert.Equal([true, true, false, true, true], new[] { ladder, ladder, ladder, endless, endless }.Select(Buy));
        Assert.Equal((true, false, 300), (shop.IsSoldOut(ladder), shop.IsSoldOut(endless), Balance(Shoes)));
    }

    [Fact]
    public void TheFinalRankIsKnownBeforeTheTapAndASprintOfLevelsPaysForWhereThePlayerStands()
    {
        OpenSprints();
        var ranked = Summons;
        Summon(500);
        // This sprint's own progress is high from the start, yet it earns nothing until the player
        // is moved past level 100.
        RTSSprintData levels = new() { Id = 6, Type = ActivityType.Level, Task = { TaskProgress = 10199 } };
        Assert.Empty(levels.EarnedDrops());
        FastForward.PastLevel(100);
        Assert.Single(levels.EarnedDrops());

        Sleep(24 * 4);
        Game.Until(() => ranked.Rank > 0, "the final rank");
        // The rank has arrived while the same sprint object is still listed, so knowing the rank
        // does not settle the sprint.
        Assert.Same(ranked, Sprints.GetDataByID(ranked.Id));
    }

    /// <summary>
    /// The last case leaves the player out of the reply: the own row is then added behind the two
    /// others, at position 2 of 3.
    /// </summary>
    [Theory]
    [InlineData("me 7 8", 0)]
    [InlineData("7 me 8", 1)]
    [InlineData("7 8", 2)]
    public void WithTheSameScoreTheServerSaysWhoIsAhead(string order, int position)
    {
        OpenSprints();
        Summon(500);
        // The rows share one score, so only their order in the reply can decide who is ahead.
        var rows = order.Split(' ').Select(uid => $$"""{"Uid":"{{(uid == "me" ? User.UserID : uid)}}","Score":{{Summons.Score}}}""");
        Game.Network.Overrides["sprinttrank"] = TestNetwork.Reply(
            $$"""{"Result":10000,"Id":{{Summons.Id}},"RankData":[{{string.Join(',', rows)}}]}""");

        ServerRankData? board = null;
        RankSystem.GetInstance().RequestDataForce(RankType.Sprint, heard => board = heard, data: Summons);
        Game.Play(1);
        Assert.Equal((position, 3), (board!.selfRank, board.rankData.Count));
    }

    /// <summary>
    /// Both refusals that arrive with status 200 close the page, while a failed request with status
    /// 500 leaves it open. In all three cases five seconds pass without a second request.
    /// </summary>
    [Theory]
    [InlineData("""{"Result":50011}""", 200, false)]
    [InlineData("""{"Result":10001}""", 200, false)]
    [InlineData("{}", 500, true)]
    public void ALeaderboardWithoutRowsClosesItsPageAndIsAskedForOnce(string answer, int status, bool staysOnThePage)
    {
        OpenSprints();
        Summon(500);
        Tap(nameof(UISprintEntryView), $"Sprint{Summons.Id}/Action");
        Game.Allow("Request Sprint 10001");
        Game.Allow("没有从服务器拿到排行榜数据");
        var requests = 0;
        Game.Network.Overrides["sprinttrank"] = request =>
        {
            requests++;
            return TestNetwork.Reply(answer, status)(request);
        };

        Tap("RankTab");
        Game.Play(5);
        Assert.Equal((1, staysOnThePage), (requests, Game.IsShown("Ranks")));
    }

    [Fact]
    public void TheWinnerOfARelicSprintHasAPrizeOfItsOwn()
    {
        int PrizeOf(ActivityType type, int rank) => Sprints.GetDropByRank(new RTSSprintData { Type = type }, rank);

        Assert.NotEqual(PrizeOf(ActivityType.Skill, 1), PrizeOf(ActivityType.Remmant, 1));
        Assert.Equal(PrizeOf(ActivityType.Skill, 2), PrizeOf(ActivityType.Remmant, 2));
        // Rank 40 is the last one with a reward, and rank 41 yields -1 instead of a drop.
        Assert.Equal((-1, 40), (PrizeOf(ActivityType.Remmant, 41), Sprints.GetRankRewardCount()));
    }

    [Fact]
    public void AnotherTabIsChosenOnlyOnceTheMarkerHasArrived()
    {
        OpenSprints();
        Summon(500);
        Tap(nameof(UISprintEntryView), $"Sprint{Summons.Id}/Action");

        // Only 0.1 seconds are played after this tap, so the marker is still moving and the next
        // tap on RankTab is ignored. The same tap works later.
        Game.Tap("GiftTab");
        Game.Play(0.1);
        Tap("RankTab");
        Assert.True(Game.IsShown("Gifts"));

        Tap("RankTab");
        Assert.True(Game.IsShown("Ranks"));
    }

    /// <summary>
    /// Posts the count once for each of three prop types, so Summon(20) sends three messages of 20.
    /// </summary>
    private static void Summon(int count) => Array.ForEach([1, 2, 3], propType => MSG_ADD_PROPS_Summon.Post(propType, count));

    private void OpenSprints() => Unlock(SystemIds.Sprint, SystemIds.SprintSecondKind, SystemIds.SprintFirstKind);

    /// <summary>
    /// A collected reward opens a drop view, which has to be closed and given time to go before the
    /// next button is tapped.
    /// </summary>
    private void TapReward(string button)
    {
        Tap(button);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(0.6);
    }
}
