public sealed class EntranceBarTests : HomeTest
{
    private static readonly string[] LeftSystems =
        [SystemIds.Illustrations, SystemIds.Activities, SystemIds.Sprint, SystemIds.PurchaseEvents, SystemIds.RiRe];

    private static UISystemEntrancesView Bar => Views.GetPanelView<UISystemEntrancesView>();

    private static HomeFakes.Entry Pass => Entry<HomeFakes.UIPassEntryView>();

    private static string[] LeftSide => [.. Bar.Entries
        .Where(entry => entry is { Row.Column: EntranceColumn.Left, Button.ActiveInTree: true })
        .OrderBy(entry => entry.Button.WorldRect.Center.X).ThenBy(entry => entry.Button.WorldRect.Center.Y)
        .Select(entry => entry.Row.Key)];

    [Fact]
    public void EntriesTakeTheirPlaceWhenTheyUnlockAndLeaveNoGapWhenTheyGo()
    {
        Assert.Equal(["entry_pass", "entry_gala"], LeftSide);
        var top = Pass.Button.WorldRect;

        Unlock(SystemIds.Activities);
        Assert.Equal(["entry_pass", "entry_events", "entry_gala"], LeftSide);

        Pass.Available = false;
        Game.Play(1.5);
        Assert.Equal(["entry_events", "entry_gala"], LeftSide);
        Assert.Equal(top, Entry<HomeFakes.UIActivityEntryView>().Button.WorldRect);
    }

    [Fact]
    public void WhatDoesNotFitIsFoldedAwayBehindAnArrowThatCarriesItsRedPoint()
    {
        Unlock(LeftSystems);
        Assert.Equal(HomeFakes.LeftEntries.Length, LeftSide.Length);

        Tap("LeftSide/Fold");
        var last = Entry<HomeFakes.UIRiReEntryView>();
        last.Lit = true;
        Game.Play(2.5);
        Assert.Equal(EntranceSide.ColumnLength, LeftSide.Length);
        Assert.True(Game.IsShown("LeftSide/FoldedRedpoint/Dot"));

        Tap("LeftSide/Fold");
        Assert.False(Game.IsShown("LeftSide/FoldedRedpoint/Dot"));
        Tap("UIRiReEntryView/Face");
        Assert.Equal(1, last.Taps);
    }

    [Fact]
    public void AnEventCountsDownAndThenTurnsIntoItsPrize()
    {
        Pass.Seconds = 7200;
        Game.Play(1.1);
        Assert.Contains(TimeHelper.GeneralTimeFormat_2Parts(7200), Pass.Button.Caption.Text);

        Pass.Prize = () => (Pass.Prize, Pass.Available) = (null, false);
        Game.Play(1.1);
        Assert.Equal(Localization.Format("entry_pass"), Pass.Button.Caption.Text);
        Assert.True(Pass.Button.Redpoint.ActiveValue);

        Game.Tap("UIPassEntryView/Face");
        Assert.False(Pass.IsShown);
        Assert.Equal(0, Pass.Taps);
    }

    [Fact]
    public void TheBarShowsOnlyOnTheMainLine()
    {
        var other = LevelTableDataCenter.GetInstance().Levels.Values.First(level => level.levelType != GameConstants.LEVEL_TYPE_MAIN);
        bool IsShownAfter(int levelID, int stage = GameConstants.LEVEL_ARE_STAGE_PREPARE)
        {
            MSG_LEVEL_STAGE_UPDATE.Post(levelID, stage);
            return Game.IsShown("MenuButton");
        }

        Assert.True(IsShownAfter(other.levelID, stage: 4));
        Assert.False(IsShownAfter(other.levelID));
        Assert.False(IsShownAfter(levelID: -7));
        Assert.True(IsShownAfter(LevelHelper.GetInstance().CurrentEpisodeID));
    }

    [Fact]
    public void TheMenuClosesByEscapeByReopeningAndByAChoice()
    {
        Tap("MenuButton");
        Assert.True(Game.IsShown("UISleepModeView"));
        Assert.False(Game.IsShown("UIRankEntryView"));
        PressEscape();
        Assert.False(Game.IsShown("MenuPanel"));

        Tap("MenuButton");
        Views.Open<UISystemEntrancesView>();
        Assert.False(Game.IsShown("MenuPanel"));

        Tap("MenuButton");
        Tap("UISleepModeView/Face");
        Assert.False(Game.IsShown("MenuPanel"));
        Assert.True(Views.PanelIsOpen<UISleepView>());
    }

    [Fact]
    public void EventCurrenciesFlyToTheEventButtonWhileItShows()
    {
        var flyer = Entry<HomeFakes.UIActivityEntryView>().Button.Coins;
        MSG_FLYING_COIN.Post(1013, 2, default, true);
        Assert.Equal(0, flyer.IconsInFlight);

        Unlock(SystemIds.Activities);
        MSG_FLYING_COIN.Post(1013, 2, default, true);
        MSG_FLYING_COIN.Post(1015, 2, default, true);
        Assert.Equal(2, flyer.IconsInFlight);
    }

    [Fact]
    public void EveryEntryAndBannerOfTheGameHasItsRow()
    {
        var real = new HomeFeatures();
        Assert.All(real.Of<EntranceEntry>(), type => Assert.NotNull(Rows<EntranceRow>.Find(type.Name)));
        Assert.All(real.Of<BigMapEntry>(), type => Assert.NotNull(Rows<BigMapRow>.Find(type.Name)));
    }

    private static T Entry<T>() => Bar.Entries.OfType<T>().Single();
}
