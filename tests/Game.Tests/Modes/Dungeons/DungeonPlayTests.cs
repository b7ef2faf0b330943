/*
 * Plays the dungeons through their screens: the hub, the choice of a level, the fight, the
 * settlement and the way back to the main line. Most fights are ended by force, by winning,
 * felling the hero or tapping Exit, and then keys, balances and the highest cleared level are
 * compared. Assaults run over many steps, so some tests build a run on its proxy first and join it
 * through the gate. Waits stand between the steps because screens and levels change over game
 * time.
 */
using Game.Debug;
using Game.Modes.Dungeons;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>Every dungeon, from the hub through its fight and back.</summary>
public sealed class DungeonPlayTests : LevelTest
{
    /// <summary>
    /// xUnit makes a new instance for each test, so each one starts past level 96 with leftover
    /// views closed.
    /// </summary>
    public DungeonPlayTests()
    {
        FastForward.PastLevel(96);
        Game.Play(1);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    [Theory]
    [InlineData(LEVEL_TYPE_DIAMOND, CURRENCY_TYPE_DIAMOND)]
    [InlineData(LEVEL_TYPE_FORK, CURRENCY_TYPE_REMAINS)]
    public void AWinCostsAKeyPaysBeforeItsNoticeClosesAndOffersTheNextLevel(int type, int currency)
    {
        var (keys, balance) = (Keys(type), Wallet.GetBalance(currency));
        Enter(type);
        // Entering takes no key yet. It is gone only once the fight is won, as the next comparison
        // shows.
        Assert.Equal(keys, Keys(type));

        WinUntil(Views.PanelIsOpen<UIInfoRewardView>, "the reward");
        // The balance is read while the notice is still open, so the payment cannot hang on its
        // being closed.
        Assert.Equal((keys - 1, balance + DungeonLevel.Get(type, 1).Reward), (Keys(type), Wallet.GetBalance(currency)));
        Views.Close<UIInfoRewardView>();
        Game.Until(Views.PanelIsOpen<UIDungeonChooseView>, "the choice of a level");
        Game.Play(0.5);

        Assert.Equal("2", Game.TextOf("UIDungeonChooseView/Number"));
        Game.Until(() => LevelCatalogue.TypeOf(Helper.CurrentEpisodeID) == LEVEL_TYPE_MAIN, "the main line, after the boss's fall", 2);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ALossOrARetreatKeepsTheKey(bool retreats)
    {
        var keys = Keys(LEVEL_TYPE_GOLDCOIN);
        Enter(LEVEL_TYPE_GOLDCOIN);

        // The action passed in ends the fight, either by the Exit button or by the hero's fall.
        // Both must lead on to another level with the keys untouched and -1, meaning no level
        // cleared.
        UntilNextLevel(retreats ? () => Game.Tap("UIDungeonRunningView/Exit") : FellHero);

        Assert.Equal((keys, -1), (Keys(LEVEL_TYPE_GOLDCOIN), DungeonProxy.GetInstance().GetMaxCompletedLevel(LEVEL_TYPE_GOLDCOIN)));
        Assert.False(Views.PanelIsOpen<UIDungeonRunningView>());
        Assert.IsType<SequentialSlimeProtagonist>(GameServer.GetInstance().SlimeProtagonist);
    }

    [Fact]
    public void AnUnaskedPopUpWaitsForTheEndOfAFightAndLetsOthersPass()
    {
        Enter(LEVEL_TYPE_DIAMOND);
        // The check-in is marked for the pop-up queue and is held back during a fight. The reward
        // carries no such mark and opens at once, although it was asked for later.
        Views.Open<UICheckInView>(new UICheckInModel(1) { onlyInPopupQueue = true });
        Views.Open<UIInfoRewardView>(new UIInfoRewardModel { TokenId = CURRENCY_TYPE_DIAMOND, TokenCount = 1 });
        Game.Play(1);
        Assert.Equal((false, true), (Views.PanelIsOpen<UICheckInView>(), Views.PanelIsOpen<UIInfoRewardView>()));

        Views.Close<UIInfoRewardView>();
        Game.Play(0.5);
        UntilNextLevel(() => Game.Tap("UIDungeonRunningView/Exit"));
        Game.Until(Views.PanelIsOpen<UICheckInView>, "the pop-up that waited");
    }

    [Fact]
    public void TheChoiceOfALevelWaitsForTheAnswerToTheFilmThatADefeatAdvises()
    {
        Enter(LEVEL_TYPE_GOLDCOIN);
        FellHero();
        Game.Until(Views.PanelIsOpen<UIChallengeFailedView>, "the advice");
        var advice = Views.GetPanelView<UIChallengeFailedView>().Root!.GetBelow<ScrollView>()!;
        // The button lies in a scrolling list and is centred first, so that the tap can land on
        // it.
        advice.Offset = advice.OffsetCentering(Game.Host.Require<Widget>("UIChallengeFailedView/Watch"));
        Game.Play(4);
        Tap("UIChallengeFailedView/Watch");
        Game.Play(1);
        // While the question about the film is open, the choice of a level must not appear over
        // it.
        Assert.False(Views.PanelIsOpen<UIDungeonChooseView>());

        Tap("UIVideoPopupView/Cancel");
        Game.Until(Views.PanelIsOpen<UIDungeonChooseView>, "the choice of a level");
    }

    [Fact]
    public void AFightLeftInTheBackgroundKeepsTheHubShutComesBackAndPaysForNoSpentKey()
    {
        var type = Rows<DungeonType>.Get(LEVEL_TYPE_DIAMOND);
        Enter(type.ID);
        // This closes the screens but not the fight, which runs on. The gate must therefore refuse
        // to open the choice of a level.
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        UIDungeonView.Show(type.ID);
        Game.Play(1);
        Tap($"Gate{type.ID}/Enter");
        Assert.False(Views.PanelIsOpen<UIDungeonChooseView>());

        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        Game.Until(Views.PanelIsOpen<UIDungeonRunningView>, "the way out of the fight");
        // UseKey returns false once nothing is left to spend, which ends the loop. The win that
        // follows finds no key to pay with, so it brings neither diamonds nor a cleared level.
        while (type.UseKey())
        {
        }

        var diamonds = Diamonds;
        WinUntil(() => LevelCatalogue.TypeOf(Helper.CurrentEpisodeID) == LEVEL_TYPE_MAIN, "the main line");
        Assert.Equal((diamonds, -1), (Diamonds, DungeonProxy.GetInstance().GetMaxCompletedLevel(type.ID)));
    }

    [Fact]
    public void AGoldDungeonShowsWhatTheDamageSoFarIsWorth()
    {
        Enter(LEVEL_TYPE_GOLDCOIN);
        Game.Until(() => Units.GetMonsters().Any(unit => unit.IsBoss), "the piggy bank");
        var boss = Units.GetMonsters().Single(unit => unit.IsBoss);
        // The fight is paused so that no further hit changes the boss's health between setting it
        // and reading the score.
        TestGame.PauseFight();

        boss.Hp = boss.HpMax * (OperationData)0.5f;
        Game.Host.Step(2);

        // With half of its health gone the boss is worth half the level's reward, rounded as the
        // label shows it.
        var half = DungeonLevel.Get(LEVEL_TYPE_GOLDCOIN, 1).Reward * (OperationData)0.5f;
        Assert.Equal(half.Round().ToString(), Game.TextOf("UILevelMsgView/ScoreText"));
    }

    [Fact]
    public void TheRocketPaysByDamageAndASweepPaysTheSameAgain()
    {
        var before = TraitPoints();
        Enter(LEVEL_TYPE_ROKECT);
        Game.Until(Views.PanelIsOpen<UIRocketInstanceAwardDispalyView>, "the boxes", limitSeconds: 40);
        var paid = TraitPoints() - before;

        RocketInstanceAwardCalculate.GetInstance().ResetTable(0);
        // The last argument marks this settlement as a sweep. If the fight paid 10, the balance
        // must end 20 above where it began, and both keys must be gone.
        DungeonSettlementHelper.SettlementResult(DungeonLevel.Get(LEVEL_TYPE_ROKECT, 1).Level, DungeonSettlementResult.Successed, true);

        Assert.True(paid > 2);
        Assert.Equal((before + (2 * paid), 0), (TraitPoints(), Keys(LEVEL_TYPE_ROKECT)));

        static long TraitPoints() => Wallet.GetNumber(CURRENCY_TYPE_PECULIARITY);
    }

    [Fact]
    public void AnAssaultKeepsItsFallenFromFightToFightAndALossStillEndsInARing()
    {
        // A second hero is needed because the first falls in the opening fight and the run can
        // only go on with someone alive.
        RoleProxy.GetInstance().AddOneRole(101, notify: false);
        Enter(LEVEL_TYPE_ASSAULTSLIME);
        Tap("Cards/100", "Cards/101", "UIAssaultDungeonChooseRoleView/Enter", "UIAssaultDungeonChooseTagInitView/Confirm");
        Tap("Step1/Tag0", "UIAssaultDungeonChooseTagView/Enter");
        FellHero();
        WinUntil(Views.PanelIsOpen<UIAssaultDungeonChooseTagView>, "the second step");
        Game.Play(1);
        // The hero at index 0 has fallen, so the first living one is at index 1. A figure speed of
        // 0 shows that the hero stands still behind the choice.
        Assert.Equal((1, 1, 0f), (Keys(LEVEL_TYPE_ASSAULTSLIME), Run.GetFirstLivingRoleIndex(), Hero.graphic.Figure!.Speed));

        Tap("Step2/Tag1", "UIAssaultDungeonChooseTagView/Enter");
        // With the second hero down nobody is left. The run is closed and yields one ring, but the
        // level does not count as cleared.
        FellHero();
        Game.Until(Views.PanelIsOpen<UIAssaultDungeonResultView>, "the ring");

        Assert.Equal(2, Assert.Single(RingProxy.GetInstance().Rings).Lv);
        Assert.Equal((false, -1), (Run.HasStartedDungeon(), DungeonProxy.GetInstance().GetMaxCompletedLevel(LEVEL_TYPE_ASSAULTSLIME)));
    }

    [Fact]
    public void APaidAssaultGoesOnWithoutAKeyAndItsLastFightBooksTheLevel()
    {
        StartAssault();
        // The run has already started when its tickets are taken away, so the gate must let the
        // player back in without one.
        Wallet.TrySpend(Rows<DungeonType>.Get(LEVEL_TYPE_ASSAULTSLIME).TicketID, 2L, CurrencyObtainPass.副本);
        // Each pass books one pick and completes one step, which brings the run to its last step,
        // 15, without a fight. Only that one is played.
        while (Run.CurrentStep < AssaultDungeonProxy.MaxProgressID)
        {
            Run.AddHavedEntry(11, 0, 0.01f);
            Run.AddCompletedProgress();
        }

        OpenGate(LEVEL_TYPE_ASSAULTSLIME);
        Tap("Step15/Tag0", "UIAssaultDungeonChooseTagView/Enter");
        WinUntil(Views.PanelIsOpen<UIAssaultDungeonResultView>, "the ring");

        Assert.Equal((1, 1), (RingProxy.GetInstance().RingCount, DungeonProxy.GetInstance().GetMaxCompletedLevel(LEVEL_TYPE_ASSAULTSLIME)));
    }

    [Fact]
    public void AnAssaultsBonusesCountOnlyInItsFights()
    {
        var plain = Attack();
        StartAssault();
        // A bonus of 1 adds the whole plain attack once more, so the ratio is 2 inside an
        // assault's fight and 1 again after leaving it. Both are compared to one decimal place.
        Run.AddHavedEntry(1, buffValue: 1, ringValue: 0);

        UntilNextLevel(() => MSG_LEVEL_GOTO_EPISODE_SINGLE.Post(Rows<AssaultTag>.All[0].LevelID));
        Assert.Equal(2, Attack() / plain, 1);

        UntilNextLevel(() => Game.Tap("UIDungeonRunningView/Exit"));
        Assert.Equal(1, Attack() / plain, 1);

        static double Attack() => Hero.SpriteProperties[COMBAT_ATTRIBUTE_ATTACK_POWER].ToDouble();
    }

    [Fact]
    public void AGateWithoutAKeySaysThatTheNextCostsAFilm()
    {
        var type = Rows<DungeonType>.Get(LEVEL_TYPE_DIAMOND);
        while (type.UseKey())
        {
        }

        OpenGate(type.ID);
        Assert.True(Game.IsShown($"Gate{type.ID}/Dot/Video"));
        Assert.True(Game.IsShown("UIDungeonChooseView/Film"));

        // Without a key, Enter leads to the offer of a film. Watching it grants the key, and the
        // film signs give way to the plain dot.
        Tap("UIDungeonChooseView/Enter");
        Tap("UIVideoPopupView/Video");
        Game.Until(() => type.HasKey, "the key");
        Assert.True(Game.IsShown($"Gate{type.ID}/Dot/Dot"));
        Assert.False(Game.IsShown("UIDungeonChooseView/Film"));
    }

    [Fact]
    public void ATapBesideTheGatesClosesTheHub()
    {
        UIDungeonView.Show(LEVEL_TYPE_DIAMOND);
        Game.Play(1);

        Game.Host.Tap(new Vector2(60, 200));
        Game.Play(1);

        Assert.False(Views.PanelIsOpen<UIDungeonView>());
    }

    [Fact]
    public void OnlyAClearedLevelCanBeSweptAndOnlyThatCountsForTasks()
    {
        // The listener has to be in place before the sweep, as it only records messages posted
        // from then on.
        var sweeps = Record<int>((scope, add) => MSG_TASK_COMPLETE_DUNGEON_SWEEP.Listen(scope, type => add(type)));
        GlobalBuffProxy.GetInstance().AddBuff(GlobalBuffType.DungeonFarmQuickly, GlobalBuffProxy.InfiniteTime);
        DungeonProxy.GetInstance().Completed(LEVEL_TYPE_FORK, 1);
        OpenGate(LEVEL_TYPE_FORK);

        // The first tap on Sweep meets a level that is not cleared and must do nothing. Previous
        // then leads to level 1, which is, so just one sweep is recorded and one key spent.
        Tap("UIDungeonChooseView/Next", "UIDungeonChooseView/Sweep", "UIDungeonChooseView/Previous", "UIDungeonChooseView/Sweep");

        Assert.Equal([LEVEL_TYPE_FORK], sweeps);
        Assert.Equal((1, 1), (Keys(LEVEL_TYPE_FORK), DungeonProxy.GetInstance().GetMaxCompletedLevel(LEVEL_TYPE_FORK)));
        Assert.Equal((true, false), (Views.PanelIsOpen<UIInfoRewardView>(), Views.PanelIsOpen<UIDungeonChooseView>()));

        Views.Close<UIInfoRewardView>();
        Game.Until(Views.PanelIsOpen<UIDungeonChooseView>, "the choice after the reward");
        Assert.Equal("1", Game.TextOf("UIDungeonChooseView/Number"));
    }

    /// <summary>
    /// A loss in area 4 is recorded as wave 4, but one in area 12 as 11, since the layer was not
    /// finished. With null all waves are won, and the record becomes layer 1 with wave -1.
    /// </summary>
    [Theory]
    [InlineData(4, -1, 4)]
    [InlineData(12, -1, 11)]
    [InlineData(null, 1, -1)]
    public void TheEndlessDungeonCountsItsWavesAndWaitsForItsScreen(int? lostInArea, int layer, int wave)
    {
        UIManagerExtension.InterfaceJumpFunction(SystemIds.EndlessDungeon);
        Game.Play(4);
        // The tap on Pass follows the one on Enter and must have no effect, as the team is already
        // being chosen.
        Tap("UIEndlessDungeonMainView/Enter", "UIEndlessDungeonMainView/Pass");
        Game.Until(Views.PanelIsOpen<UIEndlessDungeonChooseRoleView>, "the choice of the team");
        Assert.False(Views.PanelIsOpen<UIEndlessPassView>());
        Game.Play(0.5);
        Tap("Cards/100", "UIEndlessDungeonChooseRoleView/Enter");
        for (var area = 1; area <= (lostInArea ?? EndlessDungeonProxy.Waves); area++)
        {
            WinUntil(() => Helper.AreaData!.index >= area, "the next wave");
        }

        if (lostInArea != null)
        {
            // Posting the judgement ends the fight as a defeat at exactly this area, whatever the
            // state of the heroes.
            MSG_LEVEL_JUDGE.Post(Helper.CurrentEpisodeID, LEVEL_ARE_JUDGE_FAIL, LEVEL_ARE_JUDGE_FAIL_REASON_ROLE_KILLED);
        }

        WinUntil(() => !EndlessDungeonProxy.GetInstance().IsUntriedToday, "the judgement");
        Game.Play(3);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(6);
        var record = EndlessDungeonProxy.GetInstance().Data;
        // The game is still on the first layer's level at this point, after a win as well as after
        // a loss.
        Assert.Equal((layer, wave, EndlessDungeonProxy.Layers.GetItem(1).LevelID), (record.LevelID, record.Wave, Helper.CurrentEpisodeID));
        Assert.True(Wallet.GetNumber(CURRENCY_TYPE_ZOMBIE_VENOM) > 0);

        // Nothing goes on behind the choice of the next team.
        Views.Close<UIChallengeFailedView>();
        Game.Play(1);
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);
        // The button stays disabled while the team is on its way, and a tap before that would be
        // lost.
        Game.Until(() => Game.Host.Require<Button>("UIEndlessDungeonMainView/Enter").Interactable, "the team on its floor");
        Tap("UIEndlessDungeonMainView/Enter");
        Game.Until(Views.PanelIsOpen<UIEndlessDungeonChooseRoleView>, "the choice of the team");
        Game.Play(3);
        Assert.Equal(EndlessDungeonProxy.Layers.GetItem(1).LevelID, Helper.CurrentEpisodeID);

        // The next level only comes once the choice is closed. Until then the episode stayed the
        // same, as checked just above.
        UntilNextLevel(Views.Close<UIEndlessDungeonChooseRoleView>);
    }

    [Fact]
    public void AnAssaultWhoseLastHeroFellBeforeTheGameWasClosedEndsInItsRing()
    {
        StartAssault();
        Run.AddHavedEntry(11, 0, 0.01f);
        // Together with the next call this leaves the run as if the game had been closed in step 1
        // after its only hero, at index 0, had fallen. Opening the gate then has to settle the run
        // instead of offering a fight.
        Run.SetProgressStatus(1, isSelected: true, 0);
        Run.RoleDead(0);

        OpenGate(LEVEL_TYPE_ASSAULTSLIME);
        Game.Until(Views.PanelIsOpen<UIAssaultDungeonResultView>, "the ring");

        Assert.Equal((1, false), (RingProxy.GetInstance().RingCount, Run.HasStartedDungeon()));
    }

    [Fact]
    public void APickOutlivesTheScreenAndATapOnAnotherStepDropsIt()
    {
        StartAssault();
        OpenGate(LEVEL_TYPE_ASSAULTSLIME);
        Tap("UIAssaultDungeonChooseTagInitView/Confirm", "Step1/Tag1");
        // Closing the screen keeps the pick, so one entry is still held, but Enter stays disabled
        // until a tag is tapped again.
        Views.Close<UIAssaultDungeonChooseTagView>();
        Game.Play(1);
        OpenGate(LEVEL_TYPE_ASSAULTSLIME);
        Game.Play(1);
        Assert.Equal((1, false), (Run.GetHavedEntriesCount(), CanEnter()));

        // The new tag replaces the old pick instead of joining it: the count stays at 1 and the
        // step now names index 2. A tap on step 2 then drops it, leaving 0.
        Tap("UIAssaultDungeonChooseTagInitView/Confirm", "Step1/Tag2");
        Assert.Equal((1, true, 2), (Run.GetHavedEntriesCount(), CanEnter(), Run.GetProgressStatus(1)));

        Tap("Step2/Tag0");
        Assert.Equal((0, false), (Run.GetHavedEntriesCount(), CanEnter()));

        bool CanEnter() => Game.Host.Require<Button>("UIAssaultDungeonChooseTagView/Enter").Interactable;
    }

    [Fact]
    public void AnAssaultsSweepCountsForTheTasksWhenItsKeyIsSpent()
    {
        var sweeps = Record<int>((scope, add) => MSG_TASK_COMPLETE_DUNGEON_SWEEP.Listen(scope, type => add(type)));
        GlobalBuffProxy.GetInstance().AddBuff(GlobalBuffType.DungeonFarmQuickly, GlobalBuffProxy.InfiniteTime);
        DungeonProxy.GetInstance().Completed(LEVEL_TYPE_ASSAULTSLIME, 1);
        var keys = Keys(LEVEL_TYPE_ASSAULTSLIME);
        OpenGate(LEVEL_TYPE_ASSAULTSLIME);
        Tap("UIDungeonChooseView/Previous", "UIDungeonChooseView/Sweep", "Cards/100");
        // Choosing to sweep and picking a hero must not count yet, since the player could still
        // turn back.
        Assert.Empty(sweeps);

        Tap("UIAssaultDungeonChooseRoleView/Enter", "UIAssaultDungeonChooseTagInitView/Confirm");
        // In a sweep each step needs only its pick, with no fight between them. The ring, the
        // spent key and the single task message are checked after the last.
        for (var step = 1; step <= AssaultDungeonProxy.MaxProgressID; step++)
        {
            Tap($"Step{step}/Tag0", "UIAssaultDungeonChooseTagView/Enter");
            Game.Play(1);
        }

        Assert.True(Views.PanelIsOpen<UIAssaultDungeonResultView>());
        Assert.Equal((1, keys - 1, 1), (sweeps.Count, Keys(LEVEL_TYPE_ASSAULTSLIME), RingProxy.GetInstance().RingCount));
    }

    [Fact]
    public void AWonLayerGivesWayToTheNextOnceItsRewardIsClosed()
    {
        EndlessDungeonProxy.GetInstance().TryUpdateCompleted(1, EndlessDungeonProxy.Waves);
        // The reward has to be open before the main view is shown, because the view holds its
        // Enter button back until that reward is closed.
        UICommonTools.ShowRewards(new DropResult([new(DropContentItemType.Currency, CURRENCY_TYPE_ZOMBIE_VENOM, 1L)]));
        Views.Open<UIEndlessDungeonMainView>(new UIEndlessDungeonMainModel(challengeSuccess: true));
        Game.Play(1);
        Assert.False(IsReady());

        Views.Close<UIInfoDropRewardView>();
        Game.Until(IsReady, "the team on the next layer", limitSeconds: 15);

        bool IsReady() => Game.Host.Require<Button>("UIEndlessDungeonMainView/Enter").Interactable;
    }

    [Fact]
    public void AWarsFightIsOnlyReportedAndAFarewellNotEvenThat()
    {
        // Drops the events sent while the game started, so that only those of the four settlements
        // are compared. Three types are reported in the order they were settled, and
        // LEVEL_TYPE_ANNIHILATION sends nothing.
        Game.Events.Clear();
        foreach (var type in new[] { LEVEL_TYPE_DESTROYBUILDING, LEVEL_TYPE_BlocWar, LEVEL_TYPE_UnionBoss, LEVEL_TYPE_ANNIHILATION })
        {
            var level = LevelTableDataCenter.GetInstance().GetFirstLevelWithLevelType(type)!;
            DungeonSettlementHelper.SettlementResult(level, DungeonSettlementResult.Successed, isQuicklyFarm: false);
        }

        Assert.Equal(
            [LEVEL_TYPE_DESTROYBUILDING, LEVEL_TYPE_BlocWar, LEVEL_TYPE_UnionBoss],
            Game.Events.Where(sent => sent.Name == "Copy").Select(sent => sent.Parameters["level_type"]).Cast<int>());
    }

    [Fact]
    public void TheCoinsOfARunningPartyFlyToItsButtonInTheHub()
    {
        // The party must be running before the settlement, as its coins are what should fly. Even
        // a retreat sets them off.
        ActivitySystem.GetInstance().StartNow(ActivityIds.BalloonParty);
        StartAssault();

        UIAssaultDungeonHelper.FinalSettlement(DungeonSettlementResult.Retreated);
        Game.Play(0.5);

        Assert.NotNull(Game.Host.Require<Widget>("UIDungeonView/Party/Emblem").Get<CoinFlying>());
    }

    /// <summary>
    /// Sets up a level 1 assault with hero 100 alone, without going through the screens. The hero
    /// is added before the team is saved, and the level is set before the run starts.
    /// </summary>
    private static void StartAssault()
    {
        Run.UIRoleIDs.Add(100);
        Run.SaveToRts();
        Run.SetLevel(1);
        Run.StartDungeon(isQuicklyFarm: false);
    }

    private static int Keys(int type) => Rows<DungeonType>.Get(type).Keys;

    /// <summary>
    /// Gives the hub a second to appear before its gate is tapped. For an assault under way, the
    /// gate leads straight back into the run.
    /// </summary>
    private void OpenGate(int type)
    {
        UIDungeonView.Show(type);
        Game.Play(1);
        Tap($"Gate{type}/Enter");
    }

    /// <summary>
    /// Takes the level that the screen offers. For an assault this leads to the choice of a team,
    /// not yet to a fight.
    /// </summary>
    private void Enter(int type)
    {
        OpenGate(type);
        Tap("UIDungeonChooseView/Enter");
    }
}
