/*
 * Drives the bottom dock of the main view by taps, Escape and posted messages, then checks which
 * tab is current, which page is open and where the dock sits. Tabs start locked, so tests that tap
 * one unlock its systems first, while the switch message opens a page without that. Opening and
 * closing callbacks on Views record the order or the number of page changes.
 */
namespace Game.Tests;

public sealed class MainDockTests : HomeTest
{
    /// <summary>
    /// The switch message takes the tab as a plain integer, hence the cast.
    /// </summary>
    private const int Castle = (int)MainTab.Castle;

    private static UIMain_ToggleItemView CastleTab => Main.Dock[MainTab.Castle];

    [Fact]
    public void ALockedTabSaysWhyAndUnlocksInPlace()
    {
        Tap("TabPartner/Face");
        Assert.Equal([UnlockTip(SystemIds.PartnerTab)], Toasts);
        Assert.False(Views.PanelIsOpen<UIPartnerView>());

        Unlock(SystemIds.PartnerTab);
        Assert.False(Game.IsShown("TabPartner/LockPart"));
        Tap("TabPartner/Face");
        Assert.True(Views.PanelIsOpen<UIPartnerView>());
    }

    [Fact]
    public void TheOldPageClosesBeforeTheNewOneOpensAndTheDockStaysWithinReach()
    {
        Unlock(SystemIds.CastleTab, SystemIds.Contests, SystemIds.Arena);
        Tap("TabCastle/Face");
        // Recording starts after the castle page is open, so its own opening is not among the
        // steps.
        var steps = new List<string>();
        Views.OnViewClose.Add(name => steps.Add("close " + name));
        Views.OnViewOpen.Add(name => steps.Add("open " + name));

        Tap("TabBigMap/Face");

        // Steps of the top bar are filtered out because only the order of the two pages matters:
        // the castle must be closed before the map opens.
        Assert.Equal(["close UICastleView", "open UIBigMapView"], steps.Where(step => !step.Contains("TopBar")));
        Assert.False(CastleTab.IsOn);
    }

    [Theory]
    [InlineData("tap")]
    [InlineData("escape")]
    [InlineData("message")]
    [InlineData("page closes itself")]
    public void EveryWayOfLeavingAPageSwitchesItsTabOff(string way)
    {
        Unlock(SystemIds.CastleTab);
        Tap("TabCastle/Face");
        // Each way ends the page from a different side: through its tab, the Escape key, a message
        // to the dock, or by closing the view without telling the dock. The last arm catches "page
        // closes itself".
        Action leave = way switch
        {
            "tap" => () => Tap("TabCastle/Face"),
            "escape" => PressEscape,
            "message" => MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post,
            _ => Views.Close<UICastleView>,
        };

        leave();
        Game.Play(0.5);

        Assert.Null(Main.Dock.Current);
        Assert.True(Views.IsAtMainViewScene());
        // Besides having no current tab, the dock must sit under the main view's root; a dock left
        // with the closed page would fail here.
        Assert.True(Main.Dock.IsBelow(Main.Root!));
    }

    [Theory]
    [InlineData("Page1")]
    [InlineData("Page2")]
    [InlineData("Page3")]
    [InlineData("Page4")]
    public void EscapeLeavesTheHeroesTabFromAnyOfItsPages(string page)
    {
        PassLevels(75);
        Tap("TabRole/Face");
        Tap($"UIRoleInfoView/{page}");
        PressEscape();
        Assert.Null(Main.Dock.Current);
        Assert.True(Views.IsAtMainViewScene());
    }

    [Fact]
    public void EscapeClosesADialogBeforeThePageBeneathIt()
    {
        // The message opens the castle without an unlock, and the dialog is then laid over it. One
        // Escape may remove only the upper of the two.
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(Castle, null);
        Views.OpenSample(nameof(UILackView));
        Game.Play(1);

        PressEscape();

        Assert.False(Views.PanelIsOpen<UILackView>());
        Assert.True(Views.PanelIsOpen<UICastleView>());
    }

    [Fact]
    public void TheSwitchMessageOpensEvenALockedTabAndReopensAnOpenOne()
    {
        var openings = 0;
        Views.OnViewOpen.Add(name => openings += name == nameof(UICastleView) ? 1 : 0);
        // Of the four posts, the first opens the castle and the second opens it again although it
        // is already open and the argument is of no use to it. Neither -1 nor 6 opens the castle
        // or changes the current tab, so the count stays at 2.
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(Castle, null);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(Castle, "an argument of a foreign type");
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(-1, null);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(6, null);
        Assert.Equal(2, openings);
        Assert.Same(CastleTab, Main.Dock.Current);

        // With the main view closed, the same message must not bring a page up.
        Views.Close<UIMainView>();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(Castle, null);
        Assert.False(Views.PanelIsOpen<UICastleView>());
    }

    [Fact]
    public void ATabLightsOnlyOnceItIsUnlocked()
    {
        var isReady = true;
        // Both tabs watch the same captured variable, so a difference between their points can
        // come only from their locks.
        MainTabRedpoints.GetInstance().Add(MainTab.BigMap, () => isReady);
        MainTabRedpoints.GetInstance().Add(MainTab.Partner, () => isReady);
        var point = Main.Dock[MainTab.BigMap].Redpoint;
        Game.Play(1);
        Assert.False(Main.Dock[MainTab.Partner].Redpoint.ActiveValue);

        Unlock(SystemIds.Contests, SystemIds.Arena);
        Assert.True(point.ActiveValue);

        // Changing the variable raises no event; the point has to be asked again around the tap,
        // which also opens the page.
        isReady = false;
        Tap("TabBigMap/Face");
        Assert.False(point.ActiveValue);
    }

    [Theory]
    [InlineData(GameConstants.CURRENCY_TYPE_ORE, 3)]
    [InlineData(GameConstants.CURRENCY_TYPE_GOLD, 0)]
    [InlineData(1013, 0)]
    public void OnlyItsOwnCurrenciesFlyToATab(int currency, int icons)
    {
        Unlock(SystemIds.CastleTab);
        // Three icons are asked for in each case. The castle tab takes them for ore and must stay
        // at zero for the other two currencies, even though it is unlocked.
        MSG_FLYING_COIN.Post(currency, 3, default, true);
        Assert.Equal(icons, CastleTab.Coins.IconsInFlight);
    }

    [Fact]
    public void ThePlusesOfTheTopBarLeadToTheirShelvesFromTheStreetAndFromAPage()
    {
        Unlock(SystemIds.ShopTab, SystemIds.ShopDiamonds, SystemIds.ShopBlueDiamonds, SystemIds.CastleTab);
        // Each case names the pill to tap, the page to start from and the shop tab expected. Page
        // -1 opens nothing, so the first case starts from the street and the second from the
        // castle.
        foreach (var (pill, page, shopTab) in new[] { (1, -1, 2), (2, Castle, 4) })
        {
            // The shop opened by the previous round has to go first, or the next round would not
            // start from its own page.
            ClearTheStreet();
            MSG_UI_SWITCH_MAIN_TOGGLE.Post(page, null);
            Game.Play(1);
            Game.Host.Tap(Views.GetPanelView<UITopBarView>().Ui.Slots[pill].Root.FindShown("Add")!);
            Game.Play(1);

            Assert.Equal(MainTab.Shop, Main.Dock.Current?.Tab);
            Assert.Equal(shopTab, ((UIShopModel)Views.GetPanelLastedOpenModel(nameof(UIShopView))!).Index_ToggleOn);
        }
    }

    [Fact]
    public void ThePowerCountsUpToTheNewValue()
    {
        var before = Game.TextOf("PowerPlate/Power");
        Wallet.Gain(GameConstants.CURRENCY_TYPE_GOLD, 100_000, default);
        var growth = SystemsManager.GetInstance().AttributeGrowthSystem;
        growth.IntifyAttribute(growth.AttributeIDs[0], 10);
        // The number runs up over time, so the text is read after 1.5, when it must have settled
        // on the rounded fighting capacity.
        Game.Play(1.5);

        Assert.NotEqual(before, Game.TextOf("PowerPlate/Power"));
        Assert.Equal(Player.GetInstance().FightingCapacity.GetFCV().Round().ToString(), Game.TextOf("PowerPlate/Power"));
    }

    [Fact]
    public void ALogoutWithAPageOpenLeavesNoDockBehind()
    {
        MSG_UI_SWITCH_MAIN_TOGGLE.Post(Castle, null);
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        Game.Play(1);
        Game.LogIn();
        // Both messages go out after the new login, when a dock surviving from the old session
        // could still react to them.
        MSG_ROLE_OBTAIN_ROLE.Post(Player.Default_RoleID);
        MSG_SYSTEM_ENTRY_CHANGE.Post(GameConstants.LEVEL_TYPE_MAIN);

        // Inactive nodes are searched too, so a hidden leftover dock also counts as a second one.
        Assert.Single(CanvasRoot.Main.GetAllBelow<MainDock>(includeInactive: true));
    }
}
