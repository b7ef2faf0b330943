/*
 * Tests the pages behind the home's tabs: the castle with its floors and walkers, the hero page
 * and the list of contests. Most tests unlock systems, open a page by a tap or a tab message, and
 * then read widgets, toasts or scroll offsets. Castle looks the view up at each use, so it still
 * fits after the page was closed and reopened. OpenCastle is the usual way in and unlocks the tab
 * first.
 */
using Game.Modes.Arena;
using Game.Modes.Towers;
using Game.Union;

namespace Game.Tests;

public sealed class HubTests : HomeTest
{
    private static UICastleView Castle => Views.GetPanelView<UICastleView>();

    [Fact]
    public void ALockedFloorSaysWhyAndAnOpenOneLeadsToItsFeature()
    {
        OpenCastle();
        // Compares the order of the floors as well as their number; the one with ID 7 comes first.
        Assert.Equal([7, 1, 2, 3, 4, 5], Castle.Items.Select(item => (int)item.Floor.ID));
        Assert.False(Game.IsShown("FloorAlchemy/Enter"));
        Tap("FloorAlchemy/Room");
        // The list must hold this single tip, so a second toast from the same tap would fail.
        Assert.Equal([UnlockTip(SystemIds.Alchemy)], Toasts);

        Unlock(SystemIds.Alchemy);
        Tap("FloorAlchemy/Room");
        Assert.True(Views.PanelIsOpen<UIAlchemyView>());
    }

    [Theory]
    [InlineData("Holy", SystemIds.HolyRealm, SystemIds.HolyLevel)]
    [InlineData("Collection", SystemIds.Collections)]
    public void AScreenThatTheHeroPageOpensLeadsBackToIt(string button, params string[] systems)
    {
        Unlock(systems);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Role, null);
        Game.Play(1);
        Tap($"UIRoleInfoView/{button}");
        Assert.False(Views.PanelIsOpen<UIRoleInfoView>());

        PressEscape();
        // The hero page was closed while the feature was open, so escape has to bring its tab back
        // and not merely close something.
        Assert.Equal(Main.Dock[MainTab.Role], Main.Dock.Current);
    }

    [Fact]
    public void TheListOfContestsStaysWhereThePlayerLeftIt()
    {
        PassLevels(110);
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        Game.Play(1);
        var list = Views.GetPanelView<UIBigMapView>().Ui.List;
        var first = list.Offset.Y;
        // A turn of -1 scrolls down. If the list opens more than 300 down it is turned up instead,
        // so there is room to move and the offset really changes.
        Game.Host.TurnWheel(Screen.Size / 2, first > 300 ? 1 : -1);
        Game.Play(1);
        var left = list.Offset.Y;
        Assert.NotEqual(first, left);

        // Closing the page and opening it anew shows that the offset outlives the view.
        ClearTheStreet();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        Game.Play(1);
        Assert.Equal(left, list.Offset.Y);
    }

    [Fact]
    public void AFloorCountsItsCurrency()
    {
        OpenCastle();
        Wallet.Gain(GameConstants.CURRENCY_TYPE_ORE, 38, default);
        // Read without playing a frame, so the open floor has to take up the new amount at once.
        Assert.Equal("x38", Game.TextOf("FloorResearch/CoinNum"));
    }

    [Fact]
    public void OnlyAnUnlockedFloorLightsItselfAndTheTab()
    {
        OpenCastle();
        Assert.False(Game.IsShown("TabCastle/Redpoint/Dot"));

        Unlock(SystemIds.Alchemy);
        Assert.True(Game.IsShown("FloorAlchemy/Redpoint/Dot"));
        Assert.True(Game.IsShown("TabCastle/Redpoint/Dot"));
    }

    [Fact]
    public void TheClubhouseTakesTheNameOfTheUnionAndKeepsItsRedPointOffTheTab()
    {
        Unlock(SystemIds.Union, SystemIds.UnionBoss);
        OpenCastle();
        Tap("FloorUnion/Enter");
        Tap("QuickJoin");
        PressEscape();
        // The label that shows an amount of currency on the research floor carries the union's
        // name here.
        Assert.Equal(UnionProxy.GetInstance().baseInfo.Name, Game.TextOf("FloorUnion/CoinNum"));
        ClearTheStreet();
        OpenCastle();

        Assert.Equal((true, false), (Game.IsShown("FloorUnion/Redpoint/Dot"), Game.IsShown("TabCastle/Redpoint/Dot")));
    }

    [Fact]
    public void TheWheelAndAGuideScrollTheCastleAndItReopensAtItsRoof()
    {
        OpenCastle();
        Game.Host.TurnWheel(Screen.Size / 2, -1);
        Game.Play(1);
        var afterWheel = Castle.Ui.List.Offset.Y;
        Castle.OnUIDrag((int)UICastleItemType.Mining);
        // The wheel's offset was stored before the guide scrolled, while the upper bound is read
        // afterwards. The wheel must have moved the list, and the guide must have taken it further
        // down to the mine.
        Assert.InRange(afterWheel, 1, Castle.Ui.List.Offset.Y - 1);

        // Opening the castle again starts at the top, unlike the list of contests, which keeps its
        // place.
        Views.Open<UICastleView>();
        Assert.Equal(0, Castle.Ui.List.Offset.Y);
    }

    [Fact]
    public void WalkersTurnAtBothWallsAndStayInTheirRoom()
    {
        OpenCastle();
        var walker = Game.Host.Require<Widget>("FloorResearch").GetBelow<UICastleItemRoleMove>()!;
        // Relies on the walker setting out to the right; otherwise this wait would end at once and
        // the range below would fail.
        Game.Until(() => !walker.IsRight, "the right wall");
        Assert.InRange(walker.LocalPosition.X, 600, 740);
        Game.Until(() => walker.IsRight, "the left wall");
        Assert.InRange(walker.LocalPosition.X, 60, 100);
    }

    [Fact]
    public void TheGatekeeperWalksItsRoundThereAndBack()
    {
        OpenCastle();
        // The round turns back at point 2 and at point 0, so point 1 is passed in both directions.
        foreach (var point in new[] { 1, 2, 1, 0, 1 })
        {
            Assert.Equal(point, Castle.Ui.Gatekeeper.Index);
            Game.Until(() => Castle.Ui.Gatekeeper.Index != point, "the next point");
        }
    }

    /// <summary>
    /// Under c the manor disappears only when its switch is 0, and a missing switch counts as on.
    /// The letter null gives the same order as c, while K has an order of its own without the
    /// manor, even with the switch at 1.
    /// </summary>
    [Theory]
    [InlineData("c", null, "Starry Destroy King UITower Arena Manor Bloc Constellation Lottery Dungon CityWar")]
    [InlineData("c", 0, "Starry Destroy King UITower Arena Bloc Constellation Lottery Dungon CityWar")]
    [InlineData("null", 1, "Starry Destroy King UITower Arena Manor Bloc Constellation Lottery Dungon CityWar")]
    [InlineData("K", 1, "UITower Starry King Arena Destroy Bloc Constellation Lottery Dungon CityWar")]
    public void TheBannersFollowThePlayersConfiguration(string letter, int? manorSwitch, string expected)
    {
        // Without a value for the switch the table gets an unrelated row, so that row 448 is
        // absent and not merely zero.
        TableDatas.LoadCsv("baseconfig", "ID,Parameter1\n" + (manorSwitch == null ? "1,0" : $"448,{manorSwitch}"));

        var names = UIBigMapView.EntryClasses(letter).Select(type => type.Name);
        // Each expected word need only occur in the class name at the same place, but order and
        // count must match.
        Assert.Equal(expected.Split(' '), names, (word, name) => name.Contains(word));
    }

    [Fact]
    public void ABannerLetsInOnlyOnceUnlocked()
    {
        Unlock(SystemIds.Contests, SystemIds.Arena);
        Tap("TabBigMap/Face");
        // The list has to open with the unlocked arena in view, as nothing here scrolls to it.
        Assert.InRange(Game.Host.Require<Widget>(nameof(UIArenaEntryView)).WorldRect.Center.Y, 600, 1300);
        Tap("UITowerEntryView/Picture");
        Assert.Equal([UnlockTip(SystemIds.EndlessTower)], Toasts);

        Unlock(SystemIds.EndlessTower);
        Tap("UITowerEntryView/Enter");
        Assert.True(Views.PanelIsOpen<UITowerMainView>());
    }

    private void OpenCastle()
    {
        // Runs again when a test returns to the castle, so unlocking has to bear repetition.
        Unlock(SystemIds.CastleTab);
        Tap("TabCastle/Face");
    }
}
