/*
 * Plays whole bloc wars through the screens and the proxy: fights, training, waking heroes, final
 * ranks and prizes. The constructor brings each test to the war's main screen on a Tuesday, and
 * Fight takes the current hero from there to the result. Lost answers are staged by LoseAnswersOf,
 * where the server does its work but the game never hears of it, so the tests can tell whether
 * something is booked twice. Restarts and clock skips then show what was saved and what a new day
 * or a new war resets.
 */
using Game.Modes.BlocWar;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A bloc war as it is played, against the real server.</summary>
public sealed class BlocWarTests : ContestTest
{
    private const int Energy = CURRENCY_TYPE_BLOCWAR_EXP_COIN;

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private static int Hero => RoleProxy.GetInstance().CurrentRoleID;

    /// <summary>
    /// The test framework runs this before each test, so all of them start from the same day, level
    /// and open screen.
    /// </summary>
    public BlocWarTests()
    {
        // From a Saturday, the last day of a war, to the Tuesday of the next.
        Sleep(72);
        PlayAtLevel(145);
        EnterBanner(nameof(UIBlocWarEntryView), SystemIds.BlocWar);
        Game.Play(7);
        Tap("Confirm");
    }

    [Fact]
    public void TheTeamsScreenShowsTheNewDayOfTheWarInTheMiddleOfThePlayersOwn()
    {
        // The player's day is moved away from the server's, so that midnight in UTC falls within
        // it. The restart makes the game take up the new zone.
        Player.GetInstance().Data.Timezone = -5;
        Restart(hoursAway: 0);
        War.Data.RoleHp[Hero] = 0;
        Views.Open<UIBlocWarChooseRoleView>(new UIBlocWarChooseRoleModel(UIBlocWarMainView.OnSelectedRolesEnd));
        Game.Play(1);
        Assert.True(IsAsleep());

        // Skips exactly to the next midnight in UTC: a whole day less the time already gone today.
        // The open screen must then wake the hero by itself within the seconds played.
        Game.Skip(TimeSpan.FromDays(1) - Game.Host.Clock.UtcNow.TimeOfDay);
        Game.Play(2.5);
        Assert.False(IsAsleep());

        static bool IsAsleep() => Views.GetPanelView<UIBlocWarChooseRoleView>().Root!.GetAllBelow<Label>()
            .Any(label => label.ActiveInTree && label.Text.StartsWith("Can be woken", StringComparison.Ordinal));
    }

    /// <summary>
    /// Follows one war from the first fight to the start of the next, so each stage relies on what
    /// the earlier ones left in the wallet and the saved data.
    /// </summary>
    [Fact]
    public void AFightScoresForTheFactionPaysForTrainingAndEarnsPrizesOnceAtTheEnd()
    {
        Fight();
        // The progress coin and the day's fight are booked before the result is confirmed. The
        // score and the energy are checked only after that.
        Assert.Equal((1, 1), (Balance(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN), War.Data.DayBattleTimes));
        Tap("Confirm");
        Game.Play(1);
        var score = War.blocInfo!.Score;
        Assert.InRange(score, 10, 25);
        // A fight pays as much energy as it scores and leaves the hero with no health.
        Assert.Equal((score, score, 0), (War.Data.HighestScore, (int)Balance(Energy), War.GetRoleHp(Hero)));
        Assert.True(Views.PanelIsOpen<UIBlocWarMainView>() && !Views.PanelIsOpen<UIBlocWarBattleView>());
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);

        // An empty answer to the training must cost no energy. With the real server the same tap
        // costs one.
        Game.Network.Overrides["blocWarAddExp"] = TestNetwork.Reply("{}");
        Tap("Develop", "UpgradeBtn");
        Assert.Equal(score, Balance(Energy));
        Game.Network.Overrides.Clear();
        Tap("UpgradeBtn");
        Assert.Equal(score - 1, Balance(Energy));
        Give(Energy, 1000);
        Game.Expect("80002");
        // The wallet was filled up on this side only, so it can afford the amount, but one point
        // of the score is already spent. The server must refuse with 80002 and the callback hear
        // false.
        War.RequestAddExpData(score, FactionclashAttributeType.Damage, Assert.False);
        Game.Play(1);

        var war = War.ActivityID;
        Restart(hoursAway: 7 * 24);
        Game.Until(() => War.Data.Rank >= 0, "the final ranks");
        // The old war stays the current one for as long as its prizes are waiting, even a week
        // later.
        Assert.True(War.ShowRed() && War.ActivityID == war && War.Data.ResultGroupRank > 0);
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        (War.Data.Rank, War.Data.ResultGroupRank) = (-1, -1);
        // Without ranks no prize may be paid and the callback may not run. The claim has to stay
        // open, so that it can be made again once the server answers properly.
        Game.Network.Overrides["blocWarSelfRank"] = TestNetwork.Reply("""{"Result":10999,"SelfRank":0,"FactionRank":0,"Id":1}""");
        War.ReceiveReward(() => Assert.Fail("Prizes without ranks."));
        Game.Play(1);
        Assert.Equal((true, diamonds), (War.CanReceiveReward(), Balance(CURRENCY_TYPE_DIAMOND)));
        Game.Network.Overrides.Clear();

        // The second prize also comes when the game was closed after the first.
        War.ReceiveReward(() => { });
        Game.Play(1);
        Assert.Equal((true, false), (War.Data.Received, War.Data.ReceivedGroup));
        // The game is closed between the two prizes. The personal one is marked as received by
        // then, so the second call has to bring just the faction's.
        Restart(hoursAway: 0);
        War.ReceiveReward(() => { });
        Game.Play(1);
        Tap("Collect");
        Game.Play(2);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        // The range covers both prizes together, as the amount depends on the ranks reached.
        Assert.InRange(Balance(CURRENCY_TYPE_DIAMOND) - diamonds, 80, 160);
        // Step 1 is marked as taken before the next war is joined. Afterwards score and energy are
        // back at 0, and the lowest step to collect is 2.
        War.Data.ProgressReward.Add(1);
        War.CheckActivity();
        Assert.True(War.IsRunning && War.ActivityID != war);
        Assert.Equal((0, 0), (War.Data.HighestScore, Balance(Energy)));
        Assert.Equal(2, War.GetMinReceiveProgressRewardId());
    }

    /// <summary>
    /// The clock goes back 20 days and forward 7, which ends 13 days before the war that was
    /// joined. That later war is still in the saved data and must not keep the player from the one
    /// that is running now.
    /// </summary>
    [Fact]
    public void AClockThatWasFarAheadKeepsNobodyOutOfTheWarsBeforeItsOwn()
    {
        var war = War.ActivityID;
        Restart(hoursAway: -20 * 24);
        Restart(hoursAway: 7 * 24);
        Game.Play(1);
        War.JoinCurrent();
        Assert.True(War.IsRunning && War.ActivityID != war);
    }

    [Fact]
    public void AHeroWhoHasFoughtIsWokenWithoutBeingSentAndAskedAboutOnceADay()
    {
        // The fight is what puts the hero to sleep, as it leaves them with no health.
        Fight();
        Tap("Confirm");
        Game.Play(1);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        Give(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN, 5);
        var potions = Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);

        Tap("EnterBtn");
        Wake();
        // The first attempt of the day asks, and declining must cost nothing. The second attempt
        // wakes the hero without asking and takes one potion.
        Tap("UIInfoConfirmView/Cancel");
        Assert.Equal((0, potions), (War.GetRoleHp(Hero), Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN)));
        Wake();
        Assert.Equal((1, potions - 1), (War.GetRoleHp(Hero), Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN)));
        // Tapping a sleeping hero only wakes them; it must not also put them into the team.
        Assert.Empty(Views.GetPanelView<UIBlocWarChooseRoleView>().Team);

        War.Data.RoleHp[Hero] = 0;
        // With the day's recoveries used up the tap has no effect, though potions are left.
        War.Data.RoleBuyTimes[Hero] = BlocWarProxy.RecoverTimesPerDay;
        Wake();
        Assert.Equal(0, War.GetRoleHp(Hero));

        // A new day restores the health and sets the count of recoveries back to 0.
        Sleep(24);
        Assert.Equal((1, 0), (War.GetRoleHp(Hero), War.GetRoleBuyHpTimes(Hero)));

        void Wake()
        {
            // The tap is raised on the card board itself, and the second played gives the request
            // or the question time to arrive.
            Views.GetPanelView<UIBlocWarChooseRoleView>().Ui.Board.Cards.CardTapped.Raise(RoleCardState.Of(Hero));
            Game.Play(1);
        }
    }

    [Fact]
    public void ThreeFightsADayAreSold()
    {
        Give(CURRENCY_TYPE_BLUE_DIAMOND, 1000);
        const int potion = CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN;
        // Potions are used before anything is sold, so they have to be gone for the offer to
        // appear.
        Wallet.TrySpend(potion, Balance(potion), CurrencyObtainPass.Default);
        var before = Balance(CURRENCY_TYPE_BLUE_DIAMOND);
        // Health and the hero's own recoveries are reset in each round, so only the limit on sales
        // can stop the fourth. The round number stands on both sides of the check to name the
        // round that fails.
        for (var fight = 1; fight <= 4; fight++)
        {
            (War.Data.RoleHp[Hero], War.Data.RoleBuyTimes[Hero]) = (0, 0);
            War.RecoverHp(Hero, static () => { });
            Game.Play(1);
            Assert.Equal((fight, fight <= 3), (fight, Views.PanelIsOpen<UIBlocWarRecoverConfirmView>()));
            if (fight <= 3)
            {
                Tap("UIBlocWarRecoverConfirmView/Confirm");
            }
        }

        // Three sales are paid for, and the refused fourth leaves the hero asleep and the diamonds
        // untouched.
        Assert.Equal((0, 3 * BlocWarProxy.RecoverBuyItemCount), (War.GetRoleHp(Hero), before - Balance(CURRENCY_TYPE_BLUE_DIAMOND)));
    }

    [Fact]
    public void AFightBegunInTheLastSecondsStillCounts()
    {
        // Twelve seconds are left when the fight begins, so the war is over by the time its result
        // is shown. Its score must still reach the server and be part of the final ranks.
        Game.Skip(TimeSpan.FromSeconds(War.Window!.GetLastTime() - 12));
        Fight();
        Game.Play(1);
        Assert.False(War.IsRunning);
        Tap("Confirm");
        Game.Play(1);
        Assert.Equal(War.Data.HighestScore, War.blocInfo!.Score);
        Assert.True(War.Data is { HighestScore: > 0, Rank: >= 0, ResultGroupRank: > 0 });
    }

    /// <summary>
    /// The server has counted the report, but the game does not know it. It may not pay yet, and it
    /// must send the report again without the score being added twice.
    /// </summary>
    [Fact]
    public void AFightIsPaidOnceItsReportHasArrivedAndCountsOnceWhenAnswersAreLost()
    {
        LoseAnswersOf("blocWarReport");
        Fight();
        Game.Play(3);
        Assert.True(Views.PanelIsOpen<UITopMaskView>());
        // The hero is spent at once, while energy and shop coins wait for the answer.
        Assert.Equal((0, 0, 0), (Balance(Energy), Balance(CURRENCY_TYPE_BLOCWAR_SHOP_COIN), War.GetRoleHp(Hero)));

        Game.Network.Overrides.Clear();
        Restart(hoursAway: 0);
        Game.Until(() => Balance(Energy) > 0, "the pay");
        // Sent once more after the pay has come, the report must change nothing: the server's
        // score still equals that of one fight.
        War.SendWhatIsOwed();
        War.ReqBlocInfo(Assert.True);
        Game.Play(1);
        Assert.Equal((War.Data.HighestScore, 1), (War.blocInfo!.Score, Balance(CURRENCY_TYPE_BLOCWAR_SHOP_COIN)));
        Assert.Equal(War.Data.HighestScore, Balance(Energy));

        LoseAnswersOf("blocWarAddExp");
        War.RequestAddExpData(3, FactionclashAttributeType.Damage, Assert.False);
        Game.Play(1);
        // The callback hears false, yet the 3 energy are gone, because the server has carried out
        // the training and only its answer was lost.
        Assert.Equal(War.Data.HighestScore - 3, Balance(Energy));
    }

    /// <summary>
    /// A report of 30 is still owed when the new fight is asked for. The fight waits behind the
    /// mask until the report gets through, then starts by itself, with the 30 paid and the mask
    /// gone.
    /// </summary>
    [Fact]
    public void AnOldFightThatIsPaidMeanwhileHoldsUpNoNewOne()
    {
        LoseAnswersOf("blocWarReport");
        (War.Data.Report.Key, War.Data.Report.Score) = (1, 30);
        War.SendWhatIsOwed();
        Game.Play(1.2);
        War.SetRoles([Hero]);
        Game.Play(1.3);
        Assert.True(Views.PanelIsOpen<UITopMaskView>() && !War.IsFighting);

        Game.Network.Overrides.Clear();
        Game.Until(() => War.IsFighting, "the new fight");
        Assert.Equal((30, false), ((int)Balance(Energy), Views.PanelIsOpen<UITopMaskView>()));
    }

    [Fact]
    public void OneWarFollowsTheOtherOnceItsPrizesAreTaken()
    {
        var (war, favoured, heard) = (War.ActivityID, War.GetCollectonUpGroup(), new List<(string, int)>());
        MSG_ACTIVITY_BLOCWAR__END.Listen(SingletonManager.UserScope, id => heard.Add(("end", id)));
        MSG_ACTIVITY_BLOCWAR__Close.Listen(SingletonManager.UserScope, id => heard.Add(("close", id)));
        MSG_ACTIVITY_BLOCWAR_START.Listen(SingletonManager.UserScope, id => heard.Add(("start", id)));

        // The war's end and the start of the next are reached in two skips, so that the prizes can
        // be taken in the pause between them.
        Game.Skip(TimeSpan.FromSeconds(War.Window!.GetLastTime()));
        Game.Until(() => War.FinalRanks != null, "the final ranks");
        Assert.Equal((-1, -1), (War.FinalRanks!.SelfRank, War.FinalRanks.FactionRank));

        // Who has not fought gets the prize of the unranked, and none for the faction.
        War.ReceiveReward(() => heard.Add(("prizes", War.ActivityID)));
        Game.Play(1);
        Assert.Equal("100+", Game.TextOf("UIUniversalAwardView/Rank"));
        Tap("Collect");
        Game.Play(2);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        Game.Skip(TimeSpan.FromDays(1));
        Game.Play(2);

        // The order matters: the prize callback still sees the old war's id, the war closes only
        // after that, and the next one starts last.
        Assert.Equal([("end", war), ("prizes", war), ("close", war), ("start", War.ActivityID)], heard);
        Assert.True(War.IsRunning && War.GetCollectonUpGroup() != favoured);
    }

    /// <summary>
    /// The next war is reached after seven days in each case. Either it is already running when the
    /// prizes are asked for, or it starts two days later, with the game left open or closed and
    /// started again.
    /// </summary>
    [Theory]
    [InlineData(7 * 24, 0, false)]
    [InlineData(5 * 24, 2 * 24, false)]
    [InlineData(5 * 24, 2 * 24, true)]
    public void StepsThatWereLeftDueArePaidOnceIntoTheNextWar(int hoursToThePrizes, int hoursToTheNextWar, bool isClosedMeanwhile)
    {
        const int TwoSteps = 6;
        var (war, potions) = (War.ActivityID, Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN));
        // A progress of 6 is enough for the first two personal steps, at 3 and 6, and neither has
        // been collected.
        Give(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN, TwoSteps);
        Restart(hoursToThePrizes);
        Game.Until(() => War.FinalRanks != null, "the final ranks");
        // The personal prize is marked as received, so what arrives below can come from the steps.
        War.Data.Received = true;
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        War.ReceiveReward(() => { });
        if (isClosedMeanwhile)
        {
            Restart(hoursToTheNextWar);
        }
        else
        {
            Game.Skip(TimeSpan.FromHours(hoursToTheNextWar));
        }

        Game.Play(1);
        War.JoinCurrent();
        Assert.True(War.IsRunning && War.ActivityID != war && Views.PanelIsOpen<UIInfoDropRewardView>());
        // Joining again after a restart must not pay the steps a second time. They bring 25
        // diamonds and one potion in all, and the progress is used up.
        Restart(hoursAway: 0);
        War.JoinCurrent();
        Assert.Equal(
            (25, potions + 1, 0),
            (Balance(CURRENCY_TYPE_DIAMOND) - diamonds, Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN),
                Balance(CURRENCY_TYPE_BLOCWAR_PROGRESSSCORE_COIN)));
    }

    [Fact]
    public void GiftsAreHandedOutOnce()
    {
        (War.Data.Report.Key, War.Data.Report.Score) = (1, 30);
        War.SendWhatIsOwed();
        // The gifts are counted only once the server has added the owed 30, so the number of
        // potions is settled before the new day.
        Game.Until(() => War.blocInfo!.Score == 30, "the server's sum");
        War.ReqBlocInfo(Assert.True);
        Game.Play(1);
        var potions = Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);
        ServerRankData? members = null;
        War.RequestRankData(War.GroupID, data => members = data);
        Game.Play(1);
        Assert.True(potions > 0 && members is { Self: not null, rankData.Count: > 10 });

        // On the new day the server's answer with the gift is lost. Of the two requests sent
        // together afterwards, only one may hand it out, so the potions rise by exactly 1.
        LoseAnswersOf("blocWarInfo");
        Sleep(24);
        War.ReqBlocInfo(Assert.False);
        Game.Play(1);
        Game.Network.Overrides.Clear();
        War.ReqBlocInfo(Assert.True);
        War.ReqBlocInfo(Assert.True);
        Game.Play(1);
        Assert.Equal(potions + 1, Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN));
    }

    [Fact]
    public void TheBossQuickensWithAStageThatItLoses()
    {
        Tap("EnterBtn", $"Cards/{Hero}", "Save");
        Game.Until(Views.PanelIsOpen<UIBlocWarBattleView>);
        MonsterSprite? boss = null;
        Game.Until(() => (boss = Battlefield.Sprites!.GetMonsters().FirstOrDefault(monster => monster.IsBoss)) != null, "the boss");

        var attack = boss!.skillManager!.GetSkills()[0];
        // The table's cdTime is the pause at normal speed. The check waits until the first skill
        // is pausing for less than that.
        Game.Until(() => attack.CurState == Skill.State.CD && attack.TotalTime < attack.skillData.cdTime, "a shorter pause between blows");
    }

    /// <summary>
    /// The faction's bonus raises the hero's health during the fight and has to be off again on
    /// leaving. The hero stays awake and the faction's score at 0, as an abandoned fight is not
    /// reported.
    /// </summary>
    [Fact]
    public void LeavingAFightCostsNothingAndDropsTheFactionsBonus()
    {
        var health = Health();
        Tap("EnterBtn", $"Cards/{Hero}", "Save");
        Game.Until(Views.PanelIsOpen<UIBlocWarBattleView>);
        Game.Play(2);
        Assert.True(Health() > health);
        Assert.False(Game.IsShown("UIBlocWarBattleView/Relay"), "no word of turns where all fight at once");

        Tap("Exit");
        Assert.Equal((health, 1, 0), (Health(), War.GetRoleHp(Hero), War.blocInfo!.Score));
        Assert.True(Views.PanelIsOpen<UIBlocWarMainView>());
        Assert.Equal(nameof(UIBigMapView), Views.GetPanelView<UIMainView>().Dock.Current?.Row.View);

        static OperationData Health() => Player.GetInstance().MainRoleProperty![102];
    }

    /// <summary>
    /// The server is called first and the exception thrown after it, so the work is done and only
    /// the answer is missing. Throwing before the call would test a request that never arrived.
    /// </summary>
    private void LoseAnswersOf(string api)
    {
        Game.Allow(api);
        Game.Network.Overrides[api] = async server =>
        {
            await server().ConfigureAwait(false);
            throw new HttpRequestException("The answer is lost.");
        };
    }

    /// <summary>
    /// Has to start from the main screen with the current hero awake. It leaves the result open, so
    /// the caller taps Confirm to go on.
    /// </summary>
    private void Fight()
    {
        Tap("EnterBtn", $"Cards/{Hero}", "Save");
        Game.Until(Views.PanelIsOpen<UIBlocWarResultView>);
        Game.Play(1);
    }
}
