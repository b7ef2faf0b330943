/*
 * Plays the arena through its screens and through direct calls to its proxy, pass and rules,
 * inside the test game that the base class supplies. Server answers are replaced under the API's
 * name in Game.Network.Overrides, and clearing that table lets requests through again. Saved and
 * Pass read the live singletons, so checks on them see what taps, restarts and clock changes have
 * left behind. A test that needs the arena either enters it by its banner or unlocks its system
 * before it touches the pass. Rules that need no screen, such as the season cycle and the league
 * notices, are checked as plain tables of cases.
 */
using Game.Modes.Arena;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class ArenaTests : ContestTest
{
    private static RTSArena Saved => ArenaProxy.GetInstance().Data;

    private static ArenaPassSystem Pass => ArenaPassSystem.GetInstance();

    [Fact]
    public void AChallengeIsBookedOnceReplayedAndLeadsBackToTheRivals()
    {
        // A seasoned player's relics add many skills to those in the slots.
        var relics = SkillConfig.All.Where(skill => skill.systemEnum == SystemEnum.REMAINS).ToList();
        relics.ForEach(skill => SystemsManager.GetInstance().skillmentSystem.ProxyLogic.EquipBySystem(skill.id));
        EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
        Tap("Challenge", "Act");
        Assert.True(Views.PanelIsOpen<UIArenaChooseRoleView>());

        // An empty answer to the attack must book nothing, so the five tickets are still there and
        // no points have come. The second tap, after the overrides are cleared, is the one that
        // counts.
        Game.Network.Overrides["pvpfight"] = TestNetwork.Reply("{}");
        Tap("Save", "Act");
        Assert.Equal((5, 0), (Balance(ArenaProxy.Ticket), Pass.Points));

        Game.Network.Overrides.Clear();
        Tap("Act");
        SkipReplay();
        // Either outcome is accepted, so the winner and the points are read here, while the result
        // is on show. The side that lost must stand at 0%: the right one after a win, the left one
        // otherwise.
        var (won, points) = (Views.GetPanelView<UIArenaResultView>().Model.IsSuccessed, Pass.Points);
        Assert.Equal("0%", Game.TextOf(won ? "RightHealth/Share" : "LeftHealth/Share"));

        // A replay starts again from full health. It must not book the fight a second time, which
        // the ticket and PassPointTimes checks at the end would reveal.
        Tap("Replay");
        Assert.Equal("100%", Game.TextOf("LeftHealth/Share"));
        Game.Until(() => Game.IsShown("Confirm"));
        Game.Play(1);
        LeaveReplay();
        Assert.True(Views.PanelIsOpen<UIArenaRankView>() && Views.PanelIsOpen<UIArenaChallengeView>());
        // One ticket of five is gone. A win brings 20 points and a defeat 10, and both count as
        // one fight towards PassPointTimes, while only a win raises SuccessCount.
        Assert.Equal((4, won ? 20 : 10, 1, won ? 1 : 0), (Balance(ArenaProxy.Ticket), points, Saved.PassPointTimes, Saved.SuccessCount));
    }

    [Fact]
    public void EveryHeroAndSkillCanBeReplayedAndAModeGetsItsStakeShownAndItsWayBack()
    {
        // The player is put in as P2, the defender, and Success is true for the attacker. That is
        // why the title must read as a defeat and the amount must be the defender's -20 from
        // Spoils.
        var report = SampleFight.Create();
        report.P1.RoleIds = [.. RoleTableDatas.GetInstance().RoleIDs];
        // The last id lies far outside the run from 2001 to 2028, so the replay also has to cope
        // with a stray one.
        report.P2.SkillIds = [.. Enumerable.Range(2001, 28), 999999];
        (report.P2.Uid, report.Success) = (User.UserID, true);
        // Zeros between the partners stand for gaps, which the replay must get past without losing
        // the ones behind them.
        report.P2.PartnerIds = [0, 3001, 0, 3012, 3020, 3002];
        // The 90 steps run through HurtType1 0, 1 and 2 in turn and set ChangeMonster1 at steps 5,
        // 10, 15 and so on. Since 3 and 5 share no factor, each hurt type also meets a change.
        report.Report = [.. Enumerable.Range(1, 90)
            .Select(step => new FightReport { HurtType1 = step % 3, ChangeMonster1 = step % 5 == 0 })];
        MSG_GAMESTATE_GOTO_STORY.Post(new(report, new Spoils()));
        Game.Until(() => Game.IsShown("Confirm"));
        Game.Play(1);

        Assert.Contains("-20", Game.TextOf("Amount"));
        Assert.Equal(Localization.Format("fight_defeat"), Game.TextOf("UIStoryRunningView/Title"));
        LeaveReplay();
        // Leaving calls GoBack of the posted Spoils, and the story's teams must be gone by then,
        // or they would still be there for the next fight.
        Assert.Empty(StorySystem.GetInstance().Teams);
    }

    [Fact]
    public void ThePassPaysEachRewardOnceAndStartsOverWithItsNextPeriod()
    {
        Unlock(SystemIds.Arena);
        // Five wins at 20 points each make the 100 that the rewards below are claimed with.
        Assert.Equal(100, Enumerable.Range(0, 5).Sum(_ => ArenaProxy.AddPassPoint(won: true)));
        // The VIP reward is refused as long as OnGetVipSuccess has not run, even with the points
        // for it.
        Assert.False(Pass.OnGetReward(isVip: true, ArenaPassConfig.Levels[0]));
        Assert.True(Pass.OnReceiveAllReword());
        // The restart proves that the claims were saved: if they lived in memory only, the second
        // collection would pay again.
        Restart(hoursAway: 0);
        Assert.False(Pass.OnReceiveAllReword());

        Pass.OnGetVipSuccess();
        Assert.Equal(2, Pass.OnCheckReward());
        Give(1085, ArenaPassConfig.Levels[^1].LvExp + 20);
        // The array is filled from left to right, so these are three claims in a row. Two are
        // granted and the third is refused.
        Assert.Equal([true, true, false], [Pass.OnGetExtra(), Pass.OnGetExtra(), Pass.OnGetExtra()]);

        // Periods last 14 days and are numbered from 0. Day 20 gives 20 / 14 = 1, so it falls into
        // period "1", which runs from day 14 to day 28.
        Assert.Equal(new ArenaPassInfo("1", 14, 28), ArenaPassConfig.GetPass(0, 20 * TimeHelper.SecondsPerDay));
        // A full period later, points, VIP state and the count of fights that earned points must
        // all start from nothing.
        Restart(hoursAway: 14 * 24);
        Game.Play(1);
        Assert.Equal((0, false, 0), (Pass.Points, Pass.Current!.isVip, Saved.PassPointTimes));
    }

    /// <summary>
    /// A win gives 20 points. Two weeks ahead the pass shows 0, but back at the right time the 20
    /// must return, so the jump may not wipe them at once. The last step forward shows that the
    /// period still ends as usual.
    /// </summary>
    [Fact]
    public void AClockThatWasFarAheadCostsThePassNoPoints()
    {
        Unlock(SystemIds.Arena);
        ArenaProxy.AddPassPoint(won: true);
        Restart(hoursAway: 14 * 24);
        Assert.Equal(0, Pass.Points);
        Restart(hoursAway: -14 * 24);
        Assert.Equal(20, Pass.Points);

        Restart(hoursAway: 14 * 24);
        Assert.Equal(0, Pass.Points);
    }

    [Fact]
    public void AClockThatWasFarAheadWhenTheArenaOpenedMakesNoEndlessPeriod()
    {
        // The arena is opened while the clock is 400 days ahead, so its first period is dated far
        // in the future. Once the clock is right again, that period must give way to one that
        // closes within 14 days.
        SetClockOff(hours: 400 * 24);
        Unlock(SystemIds.Arena);
        SetClockOff(hours: -400 * 24);

        // Only a clock that has gone on from one day to the next is known to be right.
        SetClockOff(hours: 24);
        SetClockOff(hours: 24);
        Assert.InRange(Pass.Current!.closeTimestamp - TimeHelper.GetTimeStamp(), 0, 14 * TimeHelper.SecondsPerDay);
    }

    /// <summary>
    /// Ten draws from eleven coins leave one. The counter starts five short of SureAfter, so the
    /// sure draw falls within these ten and the hero must come whatever the luck. The view is
    /// closed right after the tap, and the draw must be booked all the same, and once only.
    /// </summary>
    [Fact]
    public void TheCapsuleMachineDrawsOnceEvenIfLeftAndIsSureToBringItsHero()
    {
        Give(ArenaLottery.Coin, 11);
        Saved.RoleLotteryTimes[ArenaLottery.RoleID] = ArenaLottery.SureAfter - 5;
        Views.Open<UIArenaLotteryView>();
        Game.Play(1);
        Tap("Ten");
        Views.Close<UIArenaLotteryView>();
        Game.Play(5);

        Assert.Equal((1, true), (Balance(ArenaLottery.Coin), ArenaLottery.OwnsRole));
    }

    /// <summary>
    /// A cycle takes 144 + 24 = 168. At 100 there are 44 left to play; 144 itself still counts as
    /// open with 0 left; 150 lies in the pause with 168 - 150 = 18 to go; 168 begins a new season
    /// with the full 144.
    /// </summary>
    [Theory]
    [InlineData(100, false, 44)]
    [InlineData(144, false, 0)]
    [InlineData(150, true, 18)]
    [InlineData(168, false, 144)]
    public void ASeasonIsOpenAndThenPauses(long now, bool isClosed, long left) =>
        Assert.Equal((isClosed, left), new PvpCycle(0, 144, 24).At(now));

    /// <summary>
    /// The number in a notice is the rank less the last good place. In league 1 promotion reaches
    /// to 15, so rank 51 has 36 to climb. In league 2 it reaches to 12, so rank 45 has 33, and 45
    /// is also the last place that stays. League 5 counts to the podium's third place.
    /// </summary>
    [Fact]
    public void TheNoticeSaysHowFarAPromotionOrTheStayInTheLeagueIs()
    {
        (int League, int Rank, string Notice)[] places =
        [
            (1, 15, "Hold this place and you will be promoted!"),
            (1, 16, "Places to climb for promotion: 1"),
            (1, 51, "Places to climb for promotion: 36"),
            (2, 45, "Places to climb for promotion: 33"),
            (2, 46, "Careful! Places to climb to stay in this league: 1"),
            (5, 3, "You are among the biggest of the big!"),
            (5, 4, "Places to climb to the podium: 1"),
        ];

        Assert.All(places, place => Assert.Equal(place.Notice, Rows<PvpZone>.Get(place.League).Notice(place.Rank)));
    }

    [Fact]
    public void OnlyTheFirstFightsOfADayEarnPassPointsAndOnlySoManyTicketsAreSold()
    {
        Unlock(SystemIds.Arena);
        Game.Network.Overrides["pvpfight"] = TestNetwork.Reply(ApiForms.Fight);
        Saved.FirstLogin = false;
        Give(ArenaProxy.Ticket, 1);
        for (var fight = 0; fight < 6; fight++)
        {
            // The attack is called directly with a made-up rival, so the test does not depend on
            // whom the server would list.
            ArenaFights.OnClickAttack(new UIArenaPlayerModel(new PvpFightData { Uid = "7" }));
            Game.Until(() => Game.IsShown("Confirm"));
            Game.Play(1);
            LeaveReplay();
        }

        // Six wins are counted, but only five bring points: 5 x 20 = 100. The sixth fight still
        // costs its ticket.
        Assert.Equal((100, 5, 6, 0), (Pass.Points, Saved.PassPointTimes, Saved.SuccessCount, Balance(ArenaProxy.Ticket)));

        var arena = ArenaProxy.GetInstance();
        Assert.True(arena.IsChallengeEnable());
        // 3 + 4 would make 7, but the count stops at 5, which leaves 0 to buy and disables the
        // purchase.
        arena.AddChallengeTimes(3);
        arena.AddChallengeTimes(4);
        Assert.Equal((5, 0, false), (Saved.ChallengeTimes, arena.GetChallengeTimesDiffMax(), arena.IsChallengeEnable()));
    }

    /// <summary>
    /// In the first case the game learns at once what became of its request and pays. In the others
    /// it is closed before it knows, and pays after the restart. With 1.5 prices spent in between,
    /// less than one price may be left, so the payment takes the rest and stops at 0.
    /// </summary>
    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 0)]
    [InlineData(true, 1.5f)]
    public void NewRivalsWhoseArrivalGotLostArePaidForOnceWithWhatIsLeft(bool closesMeanwhile, float pricesSpentMeanwhile)
    {
        Unlock(SystemIds.Arena);
        Saved.RefreshTimes = 3;
        var (currency, price) = ArenaProxy.GetInstance().RefreshPrice;
        Give(currency, 2 * price);
        var before = Balance(currency);
        Views.Open<UIArenaChallengeView>();
        Game.Play(1);
        var answers = Game.Network.Overrides;
        // The handler replaces itself on its first call, so just one answer is lost and later
        // requests meet the new entries.
        answers["pvpfightlist"] = server =>
        {
            // The game hears what has come of it, unless it is closed first.
            answers["pvpfightlist"] = answers["keptanswer"] = closesMeanwhile ? TestNetwork.Refusal : look => look();
            return TestNetwork.LostAnswer(server);
        };
        Tap("Refresh");
        if (closesMeanwhile)
        {
            // Nothing may be taken while the outcome is unknown.
            Assert.Equal(before, Balance(currency));
            answers.Clear();
            Wallet.TrySpend(currency, (long)(pricesSpentMeanwhile * price), CurrencyObtainPass.Default);
            before = Balance(currency);
            Restart(hoursAway: 0);
            Views.Open<UIArenaChallengeView>();
        }

        Game.Play(1);
        // RefreshTimes goes from 3 to 4 in each case: the refresh is booked once, however the news
        // of it arrived.
        Assert.Equal((Math.Max(0, before - price), 4), (Balance(currency), Saved.RefreshTimes));
    }

    [Fact]
    public void AVictoryWhoseReportGotLostIsShownAllTheSame()
    {
        PlayAtLevel(145);
        Game.OwnEverything();
        TestGame.PauseFight();
        EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
        Saved.FirstLogin = false;
        // The attack reaches its end without an answer, yet the replay must open and the win be
        // counted once.
        Game.Network.Overrides["pvpfight"] = TestNetwork.LostAnswer;
        Tap("Challenge", "Act");
        Game.UntilState(GAME_STATE_STORY);
        Assert.Equal(1, Saved.SuccessCount);
    }

    [Fact]
    public void OnlyATapOnTheirPlaceTakesTheLastHeroOutAndAnAttackSendsTheLeader()
    {
        var (arena, hero) = (ArenaProxy.GetInstance(), RoleProxy.GetInstance().CurrentRoleID);
        Views.Open<UIArenaChooseRoleView>();
        Game.Play(1);
        // The only hero is already in the team, and tapping their card must not remove them.
        Tap($"Cards/{hero}");
        Assert.Equal([hero], arena.UIRoleIDs);

        Tap("Place0", "Save");
        Assert.Empty(arena.GetRoleIds());
        // Saving an empty team is allowed, but an attack needs somebody, so ConfirmExistRole puts
        // the current hero in.
        arena.ConfirmExistRole();
        Assert.Equal([hero], arena.GetRoleIds());
    }

    [Fact]
    public void RivalsWhomAGrownTeamOutdoesTurnGreenAtOnce()
    {
        EnterBanner(nameof(UIArenaEntryView), SystemIds.Arena);
        Saved.FirstLogin = false;
        Tap("Challenge");
        var before = CountWeaker();

        int[] recruits = [101, 102, 111];
        Array.ForEach(recruits, hero => RoleProxy.GetInstance().AddOneRole(hero, notify: false));
        Tap("UIArenaChallengeView/Team");
        Tap([.. recruits.Select(hero => (object)$"Cards/{hero}"), "Save"]);
        Game.Play(1);
        Assert.True(CountWeaker() > before);

        // Counts the visible power labels in the colour for weaker rivals. It is used before and
        // after the team grows, with the list open throughout, so the rise proves that the rows
        // are recoloured without being opened anew.
        int CountWeaker() => Game.Host.Require<Widget>("UIArenaChallengeView/PlayerList").GetAllBelow<Label>()
            .Count(label => label is { Name: "Power", ActiveInTree: true } && label.Color == Theme.ColorOf("text-up"));
    }

    [Fact]
    public void ALongLadderIsFoldedAndARecordIsAvengedOnlyIfItWasADefeat()
    {
        Unlock(SystemIds.Arena);
        Views.Open<UIArenaRankView>();
        Game.Play(1);
        var rows = Game.Host.Require<Widget>("PlayerList");
        // Five rows show at first, and more only after Unfold.
        Assert.Equal(5, rows.GetAllBelow<UIArenaPlayerSubview>().Count);
        Tap("Unfold");
        Assert.True(rows.GetAllBelow<UIArenaPlayerSubview>().Count > 5);

        Game.Network.Overrides["pvpfightrecord"] = TestNetwork.Reply("""
            {"Record":[{"Uid":"7","ScoreChange":9},{"Uid":"8","ScoreChange":-9,"Revenge":true},{"Uid":"9","ScoreChange":0}]}
            """);
        Views.Open<UIArenaMessageView>();
        Game.Play(1);
        var records = Game.Host.Require<Widget>("UIArenaMessageView/PlayerList");
        // Of a gain, a loss marked with Revenge and a record without change, just one row may
        // carry the Act button.
        Assert.Single(records.GetAllBelow<Button>(), button => button.Name == "Act");
    }

    private sealed class Spoils : IStorySpoils
    {
        public int Currency => CURRENCY_TYPE_GOLD;

        /// <summary>
        /// Both stakes are fixed whatever the report says, so the side whose amount is shown can be
        /// told from the text alone.
        /// </summary>
        public ((string Amount, bool IsGain) Attacker, (string Amount, bool IsGain) Defender) Stakes(StoryReport report) =>
            (("+20", true), ("-20", false));

        public void GoBack() => MSG_GAMESTATE_GOTO_SLIME.Post(null);
    }
}
