public sealed class HubTests : HomeTest
{
    private static UICastleView Castle => Views.GetPanelView<UICastleView>();

    private static UIBigMapView BigMap => Views.GetPanelView<UIBigMapView>();

    [Fact]
    public void ALockedFloorSaysWhyAndAnOpenOneLeadsToItsFeature()
    {
        OpenCastle();
        Assert.Equal([7, 1, 2, 3, 4, 5], Castle.Items.Select(item => (int)item.Floor.ID));
        Assert.False(Game.IsShown("FloorAlchemy/Enter"));
        Tap("FloorAlchemy/Room");
        Assert.Equal([UnlockTip(SystemIds.Alchemy)], Toasts);

        Unlock(SystemIds.Alchemy);
        Tap("FloorAlchemy/Enter");
        Tap("FloorAlchemy/Room");
        Assert.Equal(2, Floor<HomeFakes.Kitchen>().Visits);
    }

    [Fact]
    public void AFloorCountsItsCurrency()
    {
        OpenCastle();
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_ORE, 38, default);
        Assert.Equal("x38", Game.TextOf("FloorResearch/CoinNum"));
    }

    [Fact]
    public void OnlyAnUnlockedFloorOtherThanTheClubhouseLightsTheTab()
    {
        Unlock(SystemIds.Union);
        Floor<HomeFakes.Clubhouse>().Lit = Floor<HomeFakes.Kitchen>().Lit = true;
        OpenCastle();
        Assert.True(Game.IsShown("FloorUnion/Redpoint/Dot"));
        Assert.False(Game.IsShown("TabCastle/Redpoint/Dot"));

        Unlock(SystemIds.Alchemy);
        Assert.True(Game.IsShown("TabCastle/Redpoint/Dot"));
    }

    [Fact]
    public void TheWheelAndAGuideScrollTheCastleAndItReopensAtItsRoof()
    {
        OpenCastle();
        Game.Host.TurnWheel(Screen.Size / 2, -1);
        Game.Play(1);
        var afterWheel = Castle.Ui.List.Offset.Y;
        Castle.OnUIDrag((int)UICastleItemType.Mining);
        Assert.InRange(afterWheel, 1, Castle.Ui.List.Offset.Y - 1);

        Views.Open<UICastleView>();
        Assert.Equal(0, Castle.Ui.List.Offset.Y);
    }

    [Fact]
    public void WalkersTurnAtBothWallsAndStayInTheirRoom()
    {
        OpenCastle();
        var walker = Game.Host.Require<Widget>("FloorResearch").GetBelow<UICastleItemRoleMove>()!;
        Game.Until(() => !walker.IsRight, "the right wall");
        Assert.InRange(walker.LocalPosition.X, 600, 740);
        Game.Until(() => walker.IsRight, "the left wall");
        Assert.InRange(walker.LocalPosition.X, 60, 100);
    }

    [Fact]
    public void TheGatekeeperWalksItsRoundThereAndBack()
    {
        OpenCastle();
        foreach (var point in new[] { 1, 2, 1, 0, 1 })
        {
            Assert.Equal(point, Castle.Ui.Gatekeeper.Index);
            Game.Until(() => Castle.Ui.Gatekeeper.Index != point, "the next point");
        }
    }

    [Theory]
    [InlineData("c", null, "Starry Tower Arena Manor Bloc")]
    [InlineData("c", 0, "Starry Tower Arena Bloc")]
    [InlineData("null", 1, "Starry Tower Arena Manor Bloc")]
    [InlineData("K", 1, "Tower Starry Arena Bloc")]
    public void TheBannersFollowThePlayersConfiguration(string letter, int? manorSwitch, string expected)
    {
        TableDatas.LoadCsv("baseconfig", "ID,Parameter1\n" + (manorSwitch == null ? "1,0" : $"448,{manorSwitch}"));

        var names = UIBigMapView.EntryClasses(letter).Select(type => type.Name);
        Assert.Equal(expected.Split(' '), names, (word, name) => name.Contains(word));
    }

    [Fact]
    public void ABannerHearsTheLifeOfTheMapAndLetsInOnlyOnceUnlocked()
    {
        Unlock(SystemIds.Contests, SystemIds.Arena);
        Tap("TabBigMap/Face");
        Tap("UITowerEntryView/Picture");
        Unlock(SystemIds.EndlessTower);
        Tap("UITowerEntryView/Enter");
        PressEscape();

        Assert.Equal([UnlockTip(SystemIds.EndlessTower)], Toasts);
        Assert.Equal(["open", "enter", "close"], BigMap.Entries.OfType<HomeFakes.UITowerEntryView>().Single().Calls);
    }

    private static T Floor<T>() => HomeFeatures.GetInstance().Floors.OfType<T>().Single();

    private void OpenCastle()
    {
        Unlock(SystemIds.CastleTab);
        Tap("TabCastle/Face");
    }
}
