/*
 * Checks the bar of entrances on the main screen: the order and places of its entries, the folding
 * of those that do not fit, the menu, and where flying coins land. The tests unlock features or
 * post messages, let the layout settle, and compare what the left column shows. LeftSide, KeysOf
 * and PlacesOf turn that column into ordered keys and rectangles, so that two moments can be
 * compared.
 */
using Game.Events.Activities;

namespace Game.Tests;

public sealed class EntranceBarTests : HomeTest
{
    /// <summary>
    /// Takes the visible left entries by their real position on screen, by X and then by Y, not by
    /// their order in the table. Each read measures anew, so keep the result if you need the state
    /// before a change.
    /// </summary>
    private static EntranceEntry[] LeftSide => [.. Bar.Entries
        .Where(entry => entry is { Row.Column: EntranceColumn.Left, Button.ActiveInTree: true })
        .OrderBy(entry => entry.Button.WorldRect.Center.X).ThenBy(entry => entry.Button.WorldRect.Center.Y)];

    [Fact]
    public void EntriesTakeTheirPlaceWhenTheyUnlockAndLeaveNoGapWhenTheyGo()
    {
        // Entries that show from the start are noted, so the later comparisons concern the three
        // added here; Except keeps the screen order.
        string[] others = [.. KeysOf(LeftSide)];
        Unlock(SystemIds.CheckIn, SystemIds.RoleCardGacha);
        // Sprint is unlocked last but expected first: place follows the entry's rank, not the
        // moment of unlocking.
        Unlock(SystemIds.Sprint);
        Assert.Equal(["entry_sprint", "entry_check_in", "entry_cards"], KeysOf(LeftSide).Except(others));

        var places = PlacesOf(LeftSide);
        // Receiving every day's reward uses up the check-in, and its entry leaves the bar.
        Assert.All(Enumerable.Range(1, CheckInProxy.Days), day => Assert.NotNull(CheckInProxy.GetInstance().Receive(day)));
        Game.Play(1.5);
        Assert.Equal(["entry_sprint", "entry_cards"], KeysOf(LeftSide).Except(others));
        // The entries behind the gap move up, so the old places stay filled from the start and
        // just the last one falls free.
        Assert.Equal(places.SkipLast(1), PlacesOf(LeftSide));
    }

    /// <summary>
    /// Unlocks more than the column holds, then looks at the folded state, the unfolded one, and
    /// the two ways back: choosing an entry and tapping elsewhere.
    /// </summary>
    [Fact]
    public void WhatDoesNotFitIsFoldedAwayBehindAnArrowThatCarriesItsRedPoint()
    {
        Unlock(
            SystemIds.DailyTasks, SystemIds.UnlockRewards, SystemIds.CheckIn, SystemIds.SeasonPass, SystemIds.Activities,
            SystemIds.RoleCardGacha);
        Views.Open<UISystemEntrancesView>();
        Game.Play(1.5);
        Assert.Equal(EntranceSide.ColumnLength, LeftSide.Length);
        // Other folded entries may be lit already, so the dot is compared with their state instead
        // of being expected dark.
        Assert.Equal(OtherFoldedEntryIsLit(), Game.IsShown("LeftSide/FoldedRedpoint/Dot"));

        // Enough currency for a tenfold summon lights the card entry, which is folded away, so the
        // arrow must now carry the dot.
        Wallet.Gain(GachaRoleCardSystem.SummonCurrencyType, GachaRoleCardSystem.TenFold, default);
        Game.Play(2.5);
        Assert.True(Game.IsShown("LeftSide/FoldedRedpoint/Dot"));

        Tap("LeftSide/Fold");
        // Once unfolded, the entries show their own points and the arrow has nothing to stand in
        // for.
        Assert.False(Game.IsShown("LeftSide/FoldedRedpoint/Dot"));
        Tap("UIGachaRoleCardEntryView/Face");
        Assert.Equal((true, EntranceSide.ColumnLength), (Views.PanelIsOpen<UIGachaRoleCardView>(), LeftSide.Length));

        ClearTheStreet();
        Tap("LeftSide/Fold");
        Assert.True(LeftSide.Length > EntranceSide.ColumnLength);
        Tap("PowerPlate");
        Assert.Equal(EntranceSide.ColumnLength, LeftSide.Length);
    }

    /// <summary>
    /// What hides the bar is the prepare stage of a level off the main line. Stage 4 of the same
    /// level leaves it visible, and the current episode brings it back.
    /// </summary>
    [Fact]
    public void TheBarShowsOnlyOnTheMainLine()
    {
        var other = LevelTableDataCenter.GetInstance().Levels.Values.First(level => level.levelType != GameConstants.LEVEL_TYPE_MAIN);
        // Posts the stage and reads the button in the same call, without play in between, so the
        // bar has to react at once.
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

    /// <summary>
    /// Each part opens the menu anew and closes it another way, so the test fails at the way that
    /// broke.
    /// </summary>
    [Fact]
    public void TheMenuClosesByEscapeByReopeningByAChoiceAndUnderWhatComesUnasked()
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
        Views.Open<UIOnHookAwardView>();
        Game.Play(0.5);
        Assert.False(Game.IsShown("MenuPanel"));
        ClearTheStreet();

        Tap("MenuButton");
        Tap("UISleepModeView/Face");
        Assert.False(Game.IsShown("MenuPanel"));
        Assert.True(Views.PanelIsOpen<UISleepView>());
    }

    /// <summary>
    /// Follows the coins through three states of the event entry: locked, showing, and folded
    /// behind the arrow.
    /// </summary>
    [Fact]
    public void EventCurrenciesFlyToTheEventButtonWhileItShows()
    {
        var flyer = Entry<UIActivityEntryView>().Button.Coins;
        MSG_FLYING_COIN.Post(1013, 2, default, true);
        Assert.Equal(0, flyer.IconsInFlight);

        Unlock(SystemIds.Activities);
        MSG_FLYING_COIN.Post(1013, 2, default, true);
        MSG_FLYING_COIN.Post(1015, 2, default, true);
        // Two messages of 2 each were posted, yet 2 icons are expected here, not 4.
        Assert.Equal(2, flyer.IconsInFlight);

        // These further entries push the event button out of the column. It is still unlocked, so
        // the coins go to the arrow that hides it.
        Unlock(SystemIds.DailyTasks, SystemIds.ThemedActivity, SystemIds.Sprint, SystemIds.PurchaseEvents, SystemIds.SeasonPass);
        Game.Play(2);
        Assert.False(Entry<UIActivityEntryView>().Button.Active);
        MSG_FLYING_COIN.Post(1013, 2, default, true);
        Assert.Equal(2, CanvasRoot.Main.FindShown("LeftSide/Arrow")!.Get<CoinFlying>()!.IconsInFlight);
    }

    /// <summary>
    /// Rows are found by type name, so a new or renamed entry class without a matching row fails
    /// here. An empty View is allowed; any other must name an existing view.
    /// </summary>
    [Fact]
    public void EveryEntryAndBannerOfTheGameHasItsRow()
    {
        Assert.All(HomeFeatures.Of<EntranceEntry>(), type => Assert.NotNull(Rows<EntranceRow>.Find(type.Name)));
        Assert.All(Bar.Entries, entry => Assert.True(entry.Row.View == "" || Views.Views.Exists(entry.Row.View), entry.Row.ID));
        Assert.All(HomeFeatures.Of<BigMapEntry>(), type => Assert.NotNull(Rows<BigMapRow>.Find(type.Name)));
    }

    private static IEnumerable<string> KeysOf(IEnumerable<EntranceEntry> entries) => entries.Select(entry => entry.Row.Key);

    /// <summary>
    /// Builds the list at once, so the rectangles stay those of this moment when the entries move
    /// later.
    /// </summary>
    private static List<Rect> PlacesOf(IEnumerable<EntranceEntry> entries) => [.. entries.Select(entry => entry.Button.WorldRect)];

    /// <summary>
    /// Folded means that the entry is due to show while its button is inactive. The card entry is
    /// left out because the test lights that one itself.
    /// </summary>
    private static bool OtherFoldedEntryIsLit() => Bar.Entries.Any(entry =>
        entry is { Row.Column: EntranceColumn.Left, IsShown: true, Button: { Active: false, Redpoint.ActiveValue: true } }
            and not UIGachaRoleCardEntryView);
}
