/*
 * Checks the pop-up that tells a player how to get a currency that has run out, and the defeat
 * window that offers the same video. The constructor loads small tables, which the tests extend
 * with shelves, defeat windows or video limits before opening a view. Videos are not played: the
 * tests catch the offer message and call its callback themselves.
 */
namespace Game.Tests;

public sealed class LackPopUpTests : ViewTest
{
    private const int Diamond = GameConstants.CURRENCY_TYPE_DIAMOND;

    /// <summary>
    /// Diamonds get the ways 301, 105 and 200 and shelf 7. Way 200 is tied to the Roles system and
    /// is missing from the list until systems are opened; 105 is shown before 301 although it is
    /// named after it.
    /// </summary>
    public LackPopUpTests()
    {
        TableDatas.LoadCsv("guide_window", $"ID,JumpIDs,InsufficientKey,Resource,Shelves\n{Diamond},301&&105&200,,,7");
        TableDatas.LoadCsv("level_defeat", $"""
            ID,SystemOpen,Jump,CurrencyID,DescribeKey,DefeatIcon,Topic
            105,-1,-1,{Diamond},lack_shop,icon-gift,None
            200,{SystemIds.Roles},{SystemIds.Roles},-1,lack_daily,icon-quest,None
            301,-1,-1,-1,lack_boss,icon-map,None
            """);
    }

    private static UILackComponents Ui => Manager.GetPanelView<UILackView>().Ui;

    [Fact]
    public void AVideoPaysOnlyWhenWatchedAndIsOfferedUntilTheDaysLimit()
    {
        var offers = new List<UIVideoPopupModel>();
        MSG_VIDEO_OPEN_POPUP_VIEW.Listen(SingletonManager.GameScope, offers.Add);
        Open<UILackView>(new UILackModel(Diamond));
        Assert.Equal(["lack_shop", "lack_boss"], Ui.Ways.Select(way => way.Root.Advice.DescribeKey));

        Game.Tap("Watch");
        var offer = Assert.Single(offers);
        // A video broken off pays nothing, and the pop-up has already closed at the tap.
        offer.OnPlayAdDoneCB(false, null);
        Assert.Equal((0, false), (Wallet.GetNumber(Diamond), Manager.PanelIsOpen<UILackView>()));

        offer.OnPlayAdDoneCB(true, null);
        Assert.Equal(CurrencyHelper.GetCurrencyAdAwardQuantity(Diamond), Wallet.GetNumber(Diamond));
        // Without this, an award of zero would satisfy the line above.
        Assert.NotEqual(0, Wallet.GetNumber(Diamond));

        // A daily maximum of zero for this very video stands for a limit that is used up, so way
        // 105 has to vanish.
        TableDatas.LoadCsv("advertisement", $"ID,EffectNum1,MaxTime\n{offer.AdID},0,0");
        Open<UILackView>(new UILackModel(Diamond));
        Assert.Equal(["lack_boss"], Ui.Ways.Select(way => way.Root.Advice.DescribeKey));
    }

    [Fact]
    public void TheDefeatWindowOffersTheSameVideo()
    {
        var offers = new List<UIVideoPopupModel>();
        MSG_VIDEO_OPEN_POPUP_VIEW.Listen(SingletonManager.GameScope, offers.Add);
        TableDatas.LoadCsv(
            "level_defeatwindow",
            "ID,Defeat,DefeatShop,ConditionShelves1,ConditionShelves2,ConditionShelves3,limint_num\n1,301&105,0,0,0,0,1");
        Open<UIChallengeFailedView>(new UIChallengeFailedModel(GameConstants.LEVEL_TYPE_MAIN));
        var rows = Manager.GetPanelView<UIChallengeFailedView>().Ui.Rows;
        // Rows follow the order 301, 105 of the table, and the second alone has a video.
        Assert.Equal([false, true], rows.Select(row => row.Root.Require<UIVideoButton>("Watch").Active));

        Game.Play(0.5);
        Game.Tap("Watch");
        Assert.Equal((Diamond, false), (Assert.Single(offers).UserData, Manager.PanelIsOpen<UIChallengeFailedView>()));
    }

    [Fact]
    public void AWayThatHasPaidAllItHadIsLeftOut()
    {
        // A changed copy; the row in the table keeps its own LastLevel.
        var tower = Rows<DefeatAdvice>.Get(301) with { LastLevel = 80200 };
        Assert.True(tower.EnableDisplay);

        LevelReminder.GetInstance().AddExperience(80200);
        Assert.False(tower.EnableDisplay);
    }

    [Fact]
    public void AWayThatIsFollowedClosesThePopUp()
    {
        SystemManagement.GetInstance().OpenSystemByGM();
        Open<UILackView>(new UILackModel(Diamond));
        Game.Tap("Go");
        Game.Play(0.5);

        Assert.False(Manager.PanelIsOpen<UILackView>());
    }

    [Fact]
    public void AShelfIsPresentedCardByCardAndIsBuiltAnewAtEachOpening()
    {
        TableDatas.LoadCsv("shop_shelves", "ID,ShopShelvesName,PackageIDs\n7,shop_gift,1400006&1400007&1400008&1400009&1400010");
        var closes = 0;
        Open<UILackView>(new UILackModel(Diamond));
        // Opened a second time on purpose: the shelf must hold five cards and not ten.
        Open<UILackView>(new UILackModel(Diamond, () => closes++));
        var cards = Ui.Shelf.ShownCards.ToList();
        Assert.Equal((5, 0), (cards.Count, cards.Count(card => card.LocalScale.X > 0)));

        // Two rows come first, then card after card.
        Game.Play(1);
        Assert.InRange(cards.Count(card => card.LocalScale.X > 0), 1, 3);
        Game.Play(1.95);
        // After 2.95 seconds in all, the list has scrolled to its end with all cards at full size;
        // half a second later it is back at the top.
        Assert.InRange(Ui.Scroller.Progress.Y, 0.9f, 1);
        Assert.All(cards, card => Assert.Equal(1, card.LocalScale.X));
        Game.Play(0.5);
        Assert.Equal(0, Ui.Scroller.Offset.Y);

        Game.Tap("UILackView/Close");
        Settle();
        Assert.Equal((1, 0), (closes, Ui.Shelf.Children.Count));
    }
}
