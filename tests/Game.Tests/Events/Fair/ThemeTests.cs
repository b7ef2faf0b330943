/*
 * Plays the fair through its screens in a fully booted game, from the entry button to the closing
 * award. Most tests start with UnlockAndEnter, which moves the clock, opens the system, may set a
 * level and walks in; from there they tap widgets and compare the run, the wallet and the hero's
 * power. Leaving, restarting and running out the time show what belongs to the run, what goes home
 * to the main game and what is lost. EndPlay, EnterAfterPlay, Pay and Tap wrap the steps that need
 * waiting.
 */
using Game.Events.Fair;
using Game.Events.Holy;
using Game.Events.PurchaseEvents;
using Game.Events.Sheep;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>The fair as a player meets it.</summary>
public sealed class ThemeTests : IDisposable
{
    private const int Tickets = CURRENCY_TYPE_ACTIVITY_THEME_DRAW;
    private const string Main = nameof(UIActivityThemeMainView);

    private readonly TestGame _game = TestGame.Boot();

    /// <summary>
    /// Resolved on every use, so after time has passed it may be the next theme's run; the tests
    /// rely on this when they compare ThemeID.
    /// </summary>
    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    /// <summary>
    /// The power of whichever game is being played: inside the fair it is the run's, and after
    /// leaving it is the main game's again.
    /// </summary>
    private static OperationData Power => Player.GetInstance().GetCurrentFCV();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void ARunGrowsApartFromTheMainGameAndSurvivesARestart()
    {
        // Taken before entering, to show later that nothing grown in the fair has leaked into the
        // main game.
        var mainPower = Power;
        UnlockAndEnter(afterDays: 6);
        Assert.Equal((2, 8), (Run.ThemeID, Wallet.GetNumber(Tickets)));

        var fresh = Power;
        Wallet.Gain(CURRENCY_TYPE_ACTIVITY_THEME_GOLD, 1000, CurrencyObtainPass.GM);
        Enumerable.Range(0, 5).ToList().ForEach(_ => Tap("Growth101/Buy"));
        // Claims the task that the five purchases have finished, which moves the run on to task
        // 202 and adds a ninth ticket.
        Tap("UIActivityThemeMainView/TaskBar/Bar");
        Assert.Equal((202, 9), (Run.CurrentTaskID, Wallet.GetNumber(Tickets)));

        Tap(Main + "/TabLearn");
        for (var draw = 0; draw < 3; draw++)
        {
            Tap("UIActivityThemeLearnView/Learn");
            Tap("UIActivityThemeLearnView/Award");
        }

        var grown = Power;
        Assert.True(grown > fresh);
        Assert.Contains(GameServer.GetInstance().partners!, partner => partner != null);
        Tap(Main + "/TabLearn");
        Tap(Main + "/Leave");
        _game.UntilState(GAME_STATE_LEVEL);
        Assert.Equal(mainPower, Power);

        _game.Restart(TimeSpan.FromMinutes(10));
        var gold = Wallet.GetBalance(CURRENCY_TYPE_ACTIVITY_THEME_GOLD);
        Enter();
        Tap("UIActivityThemeOnHookAwardView/Collect");
        // Ten minutes away bring at least 300 gold. The comparison is a lower bound, because the
        // fight goes on while the window is open.
        Assert.True(Wallet.GetBalance(CURRENCY_TYPE_ACTIVITY_THEME_GOLD) >= gold + 300);
        Assert.Null(UIActivityThemeOnHookAwardModel.For(Run));
        // The run's growth has to be rebuilt from the save, which may take a moment after
        // entering, hence the wait.
        _game.Until(() => Power >= grown, "the power that was reached", limitSeconds: 10);
        // Nine tickets less the three spent on draws.
        Assert.Equal(6, Wallet.GetNumber(Tickets));
    }

    /// <summary>
    /// The jump to a locked fair must not change the game's state; it answers with the notice about
    /// the unlock.
    /// </summary>
    [Fact]
    public void TheHeroOfAFairThatIsStillLockedSaysWhenItOpens()
    {
        UIManagerExtension.InterfaceJumpFunction(FeatureJumps.ThemeHero, Run.SpecialRoleID);
        _game.Play(1);

        Assert.Equal(GAME_STATE_LEVEL, _game.StateId);
        Assert.Equal(Localization.Format(TableDatas.GetSystemUnlockTipsKey(SystemIds.ThemedActivity)), _game.Toasts.Last());
    }

    /// <summary>
    /// Tickets are worth offering only while there are fewer of them than prizes left to draw.
    /// </summary>
    [Fact]
    public void TheStallOffersNoMoreTicketsThanItHasPrizes()
    {
        UnlockAndEnter(afterDays: 0);
        Tap(Main + "/TabLearn");
        var stall = UIManager.GetInstance().GetPanelView<UIActivityThemeLearnView>().Ui;
        Assert.Equal((true, true, true), (stall.ShopDot.ActiveValue, stall.Shop.Interactable, stall.Video.Interactable));

        var prizes = Rows<ActivityThemeSummonTableData>.All.Count(row => row.activityThemeType == Run.ThemType);
        // Raises the tickets to exactly the number of prizes, the smallest amount at which the
        // stall has to stop offering them.
        Wallet.Gain(Tickets, prizes - Wallet.GetNumber(Tickets), CurrencyObtainPass.GM);
        _game.Toasts.Clear();
        // The buttons still take the tap, and each must answer with the reason, so two toasts are
        // counted. The list was cleared first to keep older ones out.
        Array.ForEach(["UIActivityThemeLearnView/Shop", "UIActivityThemeLearnView/Video"], Tap);
        var reason = Localization.Format("fair_tickets_enough");
        Assert.Equal((false, 2), (stall.ShopDot.ActiveValue, _game.Toasts.Count(toast => toast == reason)));

        Tap("UIActivityThemeLearnView/Learn");
        Tap("UIActivityThemeLearnView/Award");
        // One draw uses up a ticket and a prize together, so the tickets still suffice and the
        // shop stays shut.
        Assert.False(stall.Shop.Interactable);
    }

    [Fact]
    public void AnInvitationToAnotherEventLeadsOutOfTheFair()
    {
        UnlockAndEnter(afterDays: 6);
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.PurchaseEvents);
        _game.Play(1);
        // Which event is on depends on the calendar, so the invitation is made out for the one
        // that is running.
        var type = SheepEvent.Current.IsRunning ? ActivityTimeProxy.ActivityType.Sheep : ActivityTimeProxy.ActivityType.Purchase;
        UIManager.GetInstance().Open<UIMonsterStompPopUpView>(new UIMonsterStompPopUpModel(type) { ignorePopupQueue = true });
        _game.Play(1);

        Tap("UIMonsterStompPopUpView/Go");
        _game.UntilState(GAME_STATE_LEVEL);
        // Either event's window will do, since the test is about getting out of the fair and into
        // the event.
        _game.Until(() => _game.IsShown("UIPurchaseEventSheepMainView") || _game.IsShown("UIMonsterStompMainView"), "the event");
    }

    /// <summary>
    /// Gold for time away is measured in minutes and owed until it is collected. Time spent inside
    /// the fair must earn none, even when the game is closed there without leaving first.
    /// </summary>
    [Fact]
    public void OnlyTimeAwayFromTheFairEarnsGoldHoweverTheGameIsLeft()
    {
        static string? Owed() => UIActivityThemeOnHookAwardModel.For(Run)?.time;
        UnlockAndEnter(afterDays: 0);
        _game.Restart(TimeSpan.FromHours(2));
        Assert.Equal("120", Owed());

        Enter();
        _game.Restart();
        // The player went in without collecting, so the two hours must still be owed, neither lost
        // nor increased.
        Assert.Equal("120", Owed());

        Enter();
        Tap("UIActivityThemeOnHookAwardView/Collect");
        // These four hours pass inside the fair after the award was collected, so the restart that
        // follows must find nothing owed.
        _game.Skip(TimeSpan.FromHours(4));
        _game.Restart();
        Assert.Null(Owed());
    }

    [Fact]
    public void TheGateTellsHowTheRankHasChangedSinceTheLastVisit()
    {
        UnlockAndEnter(afterDays: 0, level: 120120);
        // Leaves in the regular way, after which the displayed rank is read as the one of the last
        // visit.
        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        _game.UntilState(GAME_STATE_LEVEL);
        var before = Run.RankingForDisplay;

        _game.Restart(TimeSpan.FromDays(2));

        Assert.Equal(before, Run.RankingForDisplay);
        // The rivals have climbed for two days, so the live rank is a higher number, while the
        // displayed one has to wait for the next visit to be compared with it.
        Assert.True(ActivityThemeRankSystem.GetPlayerRankByTheme(Run).Rank > before);
    }

    [Fact]
    public void EscapeClosesTheTabsOfTheFair()
    {
        UnlockAndEnter(afterDays: 0);
        // The name of a tab and that of its view differ for two of the four, so they are listed in
        // pairs; the pass has a different button as well.
        foreach (var (tab, view) in new[] { ("Pass", "Pass"), ("Role", "RoleMain"), ("Learn", "Learn"), ("TalentTree", "Nurturing") })
        {
            Tap($"{Main}/Tab{(tab == "Pass" ? "PassOrSpirits" : tab)}");
            Assert.True(UIManager.GetInstance().PanelIsOpen($"UIActivityTheme{view}View"));
            _game.Host.Press(Key.Escape);
            _game.Play(0.6);
            Assert.False(UIManager.GetInstance().PanelIsOpen($"UIActivityTheme{view}View"));
            // Closing the view must also release its button, and -1 means that no tab is selected.
            Assert.Equal(-1, UIManager.GetInstance().GetPanelView<UIActivityThemeMainView>().Ui.Dock.Selected);
        }
    }

    /// <summary>
    /// The run outlives the end of its play: the player is sent home and given the award, but the
    /// currencies and the pass last until the next theme begins.
    /// </summary>
    [Fact]
    public void TheEndOfPlaySendsThePlayerHomeToTheAwardAndTheNextRunBeginsWhenThisOneHasClosed()
    {
        UnlockAndEnter(afterDays: 0);
        Wallet.Gain(CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY, 7, CurrencyObtainPass.GM);
        var diamonds = Diamonds;

        EndPlay();
        // Checked before the message is confirmed: the end of play alone must not switch the theme
        // or take the currency.
        Assert.Equal((1, 7), (Run.ThemeID, Wallet.GetNumber(CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY)));
        Tap("UICommonPopupTipsView/Confirm");
        _game.Until(() => _game.IsShown(nameof(UIUniversalAwardView)));
        Assert.Equal((1, 7, diamonds + 30), (Run.ThemeID, Wallet.GetNumber(CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY), Diamonds));

        // Until then the prizes of the pass can still be collected.
        EnterAfterPlay();
        // Drawing is over by now, so the tab must not open its view, unlike the pass below.
        Tap(Main + "/TabLearn");
        Assert.False(UIManager.GetInstance().PanelIsOpen<UIActivityThemeLearnView>());
        Tap(Main + "/TabPassOrSpirits");
        Assert.True(UIManager.GetInstance().PanelIsOpen<UIActivityThemePassView>());

        // Three hours are enough to reach the next theme. The old run must be gone with its
        // currency, its award must not be owed again, and the new run starts with 8 tickets of its
        // own.
        _game.Restart(TimeSpan.FromHours(3));
        Assert.Empty(ActivityThemeSystem.CheckAlreadyCloseButNotCollectEndAwardThemeIDs());
        Assert.Equal([2], ActivityThemeProxy.GetInstance().Data.DataDic.Keys());
        Assert.Equal(0, Wallet.GetNumber(CURRENCY_TYPE_ACTIVITY_THEME_INTENSIFY));
        Assert.Equal(8, Wallet.GetNumber(Tickets));
    }

    /// <summary>
    /// A spirit's offer can be opened during play, but the same button has to do nothing once the
    /// play has ended.
    /// </summary>
    [Fact]
    public void ASpiritIsSoldOnlyUntilTheLastFight()
    {
        UnlockAndEnter(afterDays: 11, level: 120308);
        // The shop has opened by itself at this level, so it is closed first; otherwise the last
        // check would not tell whether the tap had opened it.
        Tap("UIShopShelfPopupView/Close");
        EndPlay();
        Tap("UICommonPopupTipsView/Confirm");
        _game.Until(() => _game.IsShown(nameof(UIUniversalAwardView)));
        EnterAfterPlay();
        Tap(Main + "/SpiritOffers/Face");
        Assert.False(UIManager.GetInstance().PanelIsOpen<UIShopShelfPopupView>());
    }

    /// <summary>
    /// The award waits at the entry for a player who missed the end. The map can still be visited
    /// afterwards and has prizes of its own.
    /// </summary>
    [Fact]
    public void TheEntryKeepsTheAwardOfAThemeThatEndedWhileThePlayerWasAwayAndTheMapASouvenir()
    {
        UnlockAndEnter(afterDays: 0);
        _game.Restart(TimeSpan.FromDays(12));
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        var diamonds = Diamonds;

        Tap("UIActivityThemeEntryView/Face");
        Assert.Equal((true, diamonds + 30), (_game.IsShown(nameof(UIUniversalAwardView)), Diamonds));

        UIManagerExtension.InterfaceJumpFunction(SystemIds.ThemedActivity);
        Tap("UIActivityThemeGateView/Map");
        // The first item is tapped twice and the second once. Together they bring 100 diamonds, on
        // top of the 30 of the award, and leave no light on.
        Array.ForEach(["Item_a1", "Item_a1", "Item_a2"], Tap);
        Assert.Equal((diamonds + 130, false), (Diamonds, ThemeSouvenirs.ProgressRedpoint()));
    }

    /// <summary>
    /// Prizes of the pass that were earned but not taken are added to the award, except for those
    /// that have a use only inside the fair.
    /// </summary>
    [Fact]
    public void WhatThePassStillOwesComesHomeWithTheAwardButForWhatOnlyHelpsInTheFair()
    {
        UnlockAndEnter(afterDays: 0, level: 120106);
        _game.Restart(TimeSpan.FromDays(12));
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        var (diamonds, tickets) = (Diamonds, Wallet.GetNumber(Tickets));

        Tap("UIActivityThemeEntryView/Face");

        // The award's 30 diamonds and 20 from the pass arrive; the tickets must stay as they were.
        Assert.Equal((diamonds + 30 + 20, tickets), (Diamonds, Wallet.GetNumber(Tickets)));
    }

    /// <summary>
    /// The special hero crosses the border between the games: it is bought for the main game, but
    /// grown, equipped and fought with in the run.
    /// </summary>
    [Fact]
    public void TheSpecialHeroIsBoughtForTheMainGameAndLeadsAndStrengthensTheRun()
    {
        UnlockAndEnter(afterDays: 0);
        Tap(Main + "/TabRole");
        Tap("UIActivityThemeRoleMainView/special");
        Tap("UIActivityThemeRoleMainView/Buy");
        Pay();
        // The payment of 999 is also added to the run's own total, which the target activated
        // further down belongs to.
        Assert.Equal((true, 999), (RoleProxy.GetInstance().IsOwnThisRole(Run.SpecialRoleID), Run.AddUpPay));

        Wallet.Gain(CURRENCY_TYPE_EXP_CRYSTAL, 1, CurrencyObtainPass.GM);
        UIManagerExtension.InterfaceJumpFunction(Game_Interface_Activity_Theme_Special_Role);
        Tap("UIActivityThemeRoleMainView/Intensify");
        Assert.True(Run.RoleData.DataDic[Run.SpecialRoleID].RoleExp > 0);

        UIManager.GetInstance().Close<UIRoleUpgradeView>();
        // Read after the hero has been strengthened, so the rise measured below comes from the
        // target alone.
        var before = Power;
        Tap("UIActivityThemeRoleMainView/TargetsTab");
        Tap("Target101/Activate");
        Assert.True(Power > before);

        Tap("UIActivityThemeRoleMainView/special");
        Tap("UIActivityThemeRoleMainView/Equip");
        _game.Until(() => Battlefield.Role?.TableId == Run.SpecialRoleID, "the special hero in the street");
        // Leading the run must not change the hero chosen in the main game.
        Assert.NotEqual(Run.SpecialRoleID, RoleProxy.GetInstance().CurrentRoleID);
    }

    [Fact]
    public void ThePassPaysByTheLevelAndItsSpiritJoinsTheFight()
    {
        UnlockAndEnter(afterDays: 11, level: 120303);
        var (diamonds, power) = (Diamonds, Power);
        Tap(Main + "/Pass/Face");
        Tap("UIActivityThemePassView/Offer");
        Pay();
        // The run stands at 120303, so the prizes of 120302 are due: the free one and, after the
        // payment, the paid one.
        Tap("UIActivityThemePassView/Prize120302_0");
        UIManager.GetInstance().GetPanelView<UIActivityThemePassView>().Ui.Rewards.Hide();
        Tap("UIActivityThemePassView/Prize120302_1");
        // Both prizes together make 150 diamonds, and with nothing else to collect the light goes
        // out.
        Assert.Equal((diamonds + 150, false), (Diamonds, ActivityThemePassSystem.GetPassRedpoint()));
        Assert.True(Power > power);

        UIManagerExtension.InterfaceJumpFunction(Game_Interface_Activity_Theme_Pass);
        Tap("Spirit3500001");
        Tap("UIActivityThemeMysticDetailView/Presence");
        var skill = ActivityHolySystem.Current!.Mystics[0].Config.MagicElfSkill01;
        Assert.Equal([skill], HolyProxy.GetInstance().SkillCaster.SkillList);
        // Being listed is not enough: the skill must leave its usable state, which shows that it
        // was cast in the fight.
        _game.Until(() => Battlefield.Role?.skillManager?.GetSkill(skill) is { CurState: not Skill.State.USABLE }, "the spirit's turn");

        MSG_GAMESTATE_TRANS_2_LEVEL.Post();
        _game.UntilState(GAME_STATE_LEVEL);
        // Leaving the fair has to take the spirit's skill away from the hero of the main game.
        Assert.DoesNotContain(skill, HolyProxy.GetInstance().SkillCaster.SkillList);
    }

    /// <summary>
    /// Grants every spirit and lets each look for a slot; only two slots are open at this level, so
    /// two must end up with a turn.
    /// </summary>
    [Fact]
    public void TheSpiritsInTheSlotsTakeTurns()
    {
        UnlockAndEnter(afterDays: 11, level: 120308);
        var spirits = ActivityHolySystem.Current!;
        foreach (var spirit in spirits.Mystics)
        {
            ActivityHolySystem.IssueMystic(spirit.ID);
            spirits.AutoPresence(spirit.ID);
        }

        var waiting = HolyProxy.GetInstance().SkillCaster.SkillList.ToHashSet();
        Assert.Equal(2, waiting.Count);
        _game.Until(() =>
        {
            // Keeps the hero alive for as long as it takes, since a defeat could end the fight
            // before the second spirit has acted.
            Battlefield.Role?.Heal(Battlefield.Role.HpMax);
            // Crosses off a spirit once its skill has been seen in use. While there is no hero or
            // skill to look at, the pattern fails and the spirit stays on the list.
            waiting.RemoveWhere(id => Battlefield.Role?.skillManager?.GetSkill(id) is { CurState: not Skill.State.USABLE });
            return waiting.Count == 0;
        }, "both spirits");
    }

    /// <summary>
    /// For a first visit only, as it ends by confirming the guide; a return uses Enter. Without a
    /// level, the run keeps the one it has. The clock is moved before anything reads Run, so that
    /// the level goes to the theme of that day.
    /// </summary>
    private void UnlockAndEnter(int afterDays, int? level = null)
    {
        _game.Skip(TimeSpan.FromDays(afterDays));
        SystemManagement.GetInstance().ActiveOpenSystem(SystemIds.ThemedActivity);
        Run.CurrentEpisodeID = level ?? Run.CurrentEpisodeID;
        if (ActivityThemeSystem.CheckAlreadyCloseButNotCollectEndAwardThemeIDs().Count > 0)
        {
            // The fairs before this one come first, with an award each.
            _game.Play(1);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            Tap("UIActivityThemeEntryView/Face");
        }

        Enter();
        Tap("UIActivityThemeGuideView/Confirm");
    }

    /// <summary>
    /// Comes in by the buttons from the main game. Windows that opened by themselves are closed
    /// first, so the entry is free to be tapped.
    /// </summary>
    private void Enter()
    {
        _game.Play(1);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        Tap("UIActivityThemeEntryView/Face");
        Tap("UIActivityThemeGateView/Enter");
        _game.UntilState(GAME_STATE_ACTIVITY_THEME);
    }

    /// <summary>
    /// Skips exactly the time that is left in the present state, so it must be called while the
    /// theme is playing. The two seconds let the game notice the end.
    /// </summary>
    private void EndPlay()
    {
        _game.Skip(TimeSpan.FromSeconds(ActivityThemeSystem.Current.GetActivityStateRemainingTime()));
        _game.Play(2);
    }

    /// <summary>
    /// Once play is over, the way in leads over the rank view instead of the gate's own button.
    /// </summary>
    private void EnterAfterPlay()
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        UIManagerExtension.InterfaceJumpFunction(SystemIds.ThemedActivity);
        Tap("UIActivityThemeGateView/Rank");
        Tap("UIActivityThemeRankView/Enter");
        _game.UntilState(GAME_STATE_ACTIVITY_THEME);
    }

    /// <summary>
    /// Settles the purchase that the last tap has started, then gives the game time to deliver it.
    /// </summary>
    private void Pay()
    {
        PlayMoneyTill.GetInstance().Pay();
        _game.Play(2);
    }

    /// <summary>
    /// Waits up to five seconds for the widget to show, so that a missing one fails here under its
    /// own name. The pauses before and after let a window finish opening or closing.
    /// </summary>
    private void Tap(string widget)
    {
        _game.Until(() => _game.IsShown(widget), widget, limitSeconds: 5);
        _game.Play(0.6);
        _game.Tap(widget);
        _game.Play(0.6);
    }
}
