/*
 * Checks what the shop lets a player buy at a given moment, mostly by loading small CSV tables,
 * moving the test clock and then buying or asking for the shelf status. Package tests go through
 * LoadPackages and Buy; later ones drive the diamond shop, the daily ladder, the shop windows and
 * the visiting guests. The singletons hold the state, so the steps within a test build on each
 * other and their order matters. After a clock jump several tests run the game for 1.1 seconds so
 * that its updates meet the new time.
 */
using System.Globalization;
using Game.Modes.BlocWar;

namespace Game.Tests;

public sealed class ShopRuleTests : ViewTest
{
    private const int Blue = GameConstants.CURRENCY_TYPE_BLUE_DIAMOND;

    private static ShopSystem Shop => ShopSystem.GetInstance();

    /// <summary>
    /// The result is read as soon as Shop.Buy returns, so the callback has to run within that call;
    /// a later one would leave the answer at false.
    /// </summary>
    private static bool Buy(int packageID)
    {
        var isBought = false;
        Shop.Buy(-1, packageID, (_, success) => isBought = success);
        return isBought;
    }

    /// <summary>
    /// The header names ten columns, so a row needs nine commas even when its last cells are empty.
    /// A comma missing in the middle would move a value under another shelf rule.
    /// </summary>
    private static void LoadPackages(string rows) => TableDatas.LoadCsv(
        "shop_package",
        "ID,PackageName,GoodIDs,QuotaType,QuotaNum,OffShelve_01,OnShelve_02,OnShelve_00,OffShelve_00,OffShelve_06\n" + rows);

    [Fact]
    public void AChainGoesOnWhenItsPredecessorIsGoneAndATimedOfferEnds()
    {
        LoadPackages("1,shop_gift,60001,1,1,1,2,,,\n2,shop_gift,60001,1,1,1,,,,\n3,shop_gift,60001,1,5,,,,,60");
        // The purchases run from left to right: 1 is refused while 2 is on sale, 2 sells its quota
        // of one and leaves the shelf, and that opens 1 through OnShelve_02.
        Assert.Equal([false, true, false, true, true], [Buy(1), Buy(2), Buy(2), Buy(1), Buy(3)]);

        Game.Skip(TimeSpan.FromSeconds(62));
        // Package 3 has used one of its five, so this refusal comes from the 60 seconds in
        // OffShelve_06 and not from the quota.
        Assert.False(Buy(3));
    }

    [Fact]
    public void OffersComeAndGoByTheCalendarAndByTheTimeInTown()
    {
        var tomorrow = TimeHelper.GetCurrentDateTime().Date.AddDays(1);
        // Invariant formatting keeps the dates the same under every culture. Packages 1 and 2
        // start and end by tomorrow's date, 3 and 4 after 86400 seconds, which is exactly the day
        // skipped below.
        TableDatas.LoadCsv("shop_package", FormattableString.Invariant($"""
            ID,PackageName,GoodIDs,OnShelve_03,OffShelve_03,OnShelve_04,OffShelve_07
            1,shop_gift,60001,{tomorrow:yyyy-MM-dd},,,
            2,shop_gift,60001,,{tomorrow:yyyy-MM-dd},,
            3,shop_gift,60001,,,86400,
            4,shop_gift,60001,,,,86400
            """));
        // The query runs inside the assertion that receives it, so each call sees the clock as it
        // stands then.
        IEnumerable<int> OnShelf() => Enumerable.Range(1, 4).Where(id => Shop.CheckPackage(id) == OnOffShelfStatus.OnShelf);
        Assert.Equal([2, 4], OnShelf());

        Game.Skip(TimeSpan.FromDays(1));
        Assert.Equal([1, 3], OnShelf());
    }

    /// <summary>
    /// The days lie on both sides of the changes on 1 March and 1 December and in several years,
    /// because a rule tied to one year would leave a gap later.
    /// </summary>
    [Theory]
    [InlineData("2027-02-28", 1400065)]
    [InlineData("2027-03-01", 1400066)]
    [InlineData("2028-08-31", 1400067)]
    [InlineData("2031-11-30", 1400068)]
    [InlineData("2031-12-01", 1400065)]
    [InlineData("2032-01-01", 1400065)]
    public void OnePackOfTheSeasonsIsOnSaleInEveryYear(string day, int package)
    {
        Game.Skip(DateTime.Parse(day, CultureInfo.InvariantCulture).AddHours(1) - TimeHelper.GetCurrentDateTime());

        Assert.Equal([package], Enumerable.Range(1400065, 4).Where(id => Shop.CheckPackage(id) == OnOffShelfStatus.OnShelf));
        var secondsLeft = CheckOnOffShelfFunction.EndOf(Rows<ShopPackage>.Get(package))!.Value - TimeHelper.GetTimeStamp();
        // Three calendar months in a row last 92 days at most, for example 31 + 30 + 31 from March
        // to May. An end that has passed, or one in a later year's season, falls outside the
        // range.
        Assert.InRange(secondsLeft, 0, 92 * TimeHelper.SecondsPerDay);
    }

    [Fact]
    public void PacksThatAreBoughtUpCloseTheirWindowAndSayWhyItStaysClosed()
    {
        // With a quota of one, a single tap sells out both the pop-up and shelf 7, which lists
        // nothing but this package.
        TableDatas.LoadCsv("shop_package", "ID,PackageName,GoodIDs,QuotaType,QuotaNum,PopUp_Type\n1,shop_gift,60001,2,1,1");
        TableDatas.LoadCsv("shop_shelves", "ID,ShopShelvesName,PackageIDs\n7,shop_gift,1");
        Open<UIPopUpPackageView>();
        Game.Tap("UIPopUpPackageView/1/Buy");
        Settle();
        Assert.False(Manager.PanelIsOpen<UIPopUpPackageView>());

        Shop.OfferShelf(new UIShopShelfPopupModel(7));
        Settle();
        Assert.Equal((false, Localization.Format("shop_sold_out")), (Manager.PanelIsOpen<UIShopShelfPopupView>(), Game.Toasts.Last()));
    }

    [Fact]
    public void APopUpPackageIsOfferedOnceOrDailyOrWeekly()
    {
        TableDatas.LoadCsv("shop_package", """
            ID,PackageName,GoodIDs,PopUp_Type
            1,shop_gift,60001,1
            2,shop_gift,60001,2
            3,shop_gift,60001,3
            """);
        List<int> Offer()
        {
            // The due list is taken before the window opens, because opening it marks the packages
            // as offered; that is why the second Offer comes back empty.
            var due = UIPopUpPackageView.FindDue().ConvertAll(package => package.id);
            Open<UIPopUpPackageView>();
            Manager.CloseAll();
            return due;
        }

        Assert.Equal([1, 2, 3], Offer());
        Assert.Empty(Offer());
        // Skips just the seconds that remain until the next week begins. There the daily and the
        // weekly package are due again, while the one with PopUp_Type 1 has had its turn.
        Game.Skip(TimeSpan.FromSeconds(TimeHelper.GetTimeStamp_WeekZero() + TimeHelper.SecondsPerWeek - TimeHelper.GetTimeStamp()));
        Assert.Equal([2, 3], Offer());
        Game.Skip(TimeSpan.FromDays(1));
        Assert.Equal([2], Offer());
    }

    [Fact]
    public void DailyAndWindowQuotasAreRenewedOncePerPeriod()
    {
        // Package 1 renews daily. Package 2 has a window from 0 to 604800 seconds, which is seven
        // days, so the skip in the loop ends its period exactly and the second round must repeat
        // the first.
        LoadPackages("1,shop_gift,60001,2,1,,,,,\n2,shop_gift,60001,5,1,,,0,604800,");
        Shop.Init();
        for (var week = 0; week < 2; week++)
        {
            Assert.Equal([true, false, true, false], [Buy(1), Buy(1), Buy(2), Buy(2)]);
            Game.Skip(TimeSpan.FromDays(7));
            Game.Play(1.1);
        }
    }

    [Fact]
    public void AClockThatRanAheadHoldsUpNoQuotaForLongerThanItsDay()
    {
        LoadPackages("1,shop_gift,60001,2,1,,,,,\n2,shop_gift,60001,5,1,,,0,604800,\n3,shop_gift,60001,4,1,,,,,");
        Shop.Init();
        var bought = new List<int>();
        // The days are steps, not dates: start, 400 days ahead, back to the start, then 8 days on.
        // Going back renews nothing, hence the 0, but a quota that waited for its stamp 400 days
        // ahead would fail the last step.
        foreach (var days in (int[])[0, 400, -400, 8])
        {
            Game.Skip(TimeSpan.FromDays(days));
            Game.Play(1.1);
            bought.Add(Enumerable.Range(1, 3).Count(Buy));
        }

        Assert.Equal([3, 3, 0, 3], bought);
    }

    [Fact]
    public void TheWeekOfTheNewYearHasOneQuota()
    {
        LoadPackages("1,shop_gift,60001,3,1,,,,,");
        var bought = new List<bool>();
        // 31 December 2026 is a Thursday and 4 January 2027 a Monday, so the first two days share
        // a week and the third opens a new one. Week numbers that restart with the year would sell
        // twice.
        foreach (var day in (DateTime[])[new(2026, 12, 31), new(2027, 1, 1), new(2027, 1, 4)])
        {
            Game.Skip(day.AddHours(12) - TimeHelper.GetCurrentDateTime());
            // No game time is played here, so Init itself has to bring the quota up to date after
            // the jump.
            Shop.Init();
            bought.Add(Buy(1));
        }

        Assert.Equal([true, false, true], bought);
    }

    [Fact]
    public void TheLadderIsClimbedInOrderAndStartsAgainTheNextDay()
    {
        var ladder = ChargeDaySystem.GetInstance();
        IEnumerable<int> Buyable() => Enumerable.Range(0, 6).Where(ladder.CouldBuyPackage);

        ladder.BuyPackage(0);
        ladder.BuyPackage(1);
        PlayMoneyTill.GetInstance().Pay();
        Assert.Equal([2], Buyable());
        Assert.False(ladder.ReceivePackage());
        Wallet.Gain(ChargeDaySystem.Coin, ladder.PACKAGE_NEED_COIN, CurrencyObtainPass.GM);
        // The coins pay for one package, so the second call is refused.
        Assert.Equal([true, false], new[] { 1, 2 }.Select(_ => ladder.ReceivePackage()));

        Game.Skip(TimeSpan.FromDays(1));
        Assert.Equal([0, 1, 5], Buyable());
    }

    [Fact]
    public void AWareIsSoldOnceADayAndOnlyTheThirdRefreshCosts()
    {
        var shop = new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData());
        // The index is the shelf, and BuyWare checks that the ware stands there: below, the same
        // ware is refused on shelf 2 and sold on shelf 1.
        var ware = shop.RandomWare(refresh: false)[1];
        Assert.False(shop.BuyWare(1, ware));

        Wallet.Gain(Blue, 1000, CurrencyObtainPass.商店);
        Assert.Equal([false, true, false], [shop.BuyWare(2, ware), shop.BuyWare(1, ware), shop.BuyWare(1, ware)]);
        var left = 1000 - Rows<PVPWareInfo>.Get(ware).CostIn(PVPActivityShopType.BlueDiamond).Price;
        Assert.Equal(left, Balance(Blue));

        shop.RandomWare(refresh: true);
        // RefreshPrice is the price of the next refresh. After one it is still 0, and after two it
        // is ShopRefreshRiseCost, which RefreshWare then takes from the balance.
        Assert.Equal(0, shop.RefreshPrice);
        shop.RandomWare(refresh: true);
        Assert.Equal(PVPShopConfig.ShopRefreshRiseCost, shop.RefreshPrice);
        Assert.True(shop.RefreshWare());
        Assert.Equal(left - PVPShopConfig.ShopRefreshRiseCost, Balance(Blue));

        Game.Skip(TimeSpan.FromDays(1));
        // The tuple is filled from left to right, so CheckTimeRefresh starts the new day before
        // the price is read.
        Assert.Equal((true, 0), (shop.CheckTimeRefresh(), shop.RefreshPrice));
    }

    [Fact]
    public void AShelfThatSellsInTurnShowsItsNextWareAtTheNextRefresh()
    {
        const int Heroes = 5;
        var shop = new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData());
        Wallet.Gain(Blue, 10000, CurrencyObtainPass.商店);

        // An earlier table had sold out, and the heroes in this one are new.
        shop.data.BuyWareCount[Heroes] = shop.Shelves[Heroes].wareIds.Length;
        Game.Skip(TimeSpan.FromDays(1));
        var shown = new List<string>();
        // Two days must show the whole ware list in table order, so the number of rounds has to
        // match the number of heroes on this shelf. A bought ware stays on view as sold out until
        // the next day.
        for (var day = 0; day < 2; day++)
        {
            var ware = shop.RandomWare(refresh: false)[Heroes];
            shown.Add(ware);
            Assert.Equal([false, true, false], [shop.IsSoldOut(Heroes), shop.BuyWare(Heroes, ware), shop.BuyWare(Heroes, ware)]);
            Assert.Equal((ware, true), (shop.RandomWare(refresh: false)[Heroes], shop.IsSoldOut(Heroes)));
            Game.Skip(TimeSpan.FromDays(1));
        }

        // Whoever comes free in the first days is not sold here.
        Assert.Equal(shop.Shelves[Heroes].wareIds, shown);
        Assert.True(shop.HasRunDry(Heroes));
    }

    [Fact]
    public void AnUpdateThatTakesAWareAwayLeavesTheOthersOnTheirShelves()
    {
        var shop = new PVPShop("", PVPActivityShopType.BlueDiamond, ShopProxy.GetInstance().GetBlueDiamdondShopData());
        var wares = shop.RandomWare(refresh: false);
        // Puts an id into the saved selection that stands for a ware the table no longer has. The
        // whole list is compared afterwards, so a new draw for the other shelves would show up.
        shop.data.RandomWareIds[0] = int.MaxValue;
        Assert.Equal(wares, shop.RandomWare(refresh: false));
    }

    [Fact]
    public void ATabKeepsThePlayersChoiceAndDropsTheHeadingOfAnEmptyShelf()
    {
        const int Special = 3;
        SystemManagement.GetInstance().OpenSystemByGM();
        // Package 1 leaves the shelf once its quota of one is bought; 2 and 3 have no quota and
        // share shelf 100564, which shows one of them at a time.
        LoadPackages("1,shop_gift,60001,1,1,1,,,,\n2,shop_gift,60001,,,,,,,\n3,shop_gift,60001,,,,,,,");
        TableDatas.LoadCsv("shop_shelves", """
            ID,ShopShelvesName,PackageIDs,ShopShelvesType
            100541,shop_shelf_cards,1,1
            100564,shop_shelf_pieces,2&3,3
            """);
        var shop = Open<UIShopView>(new UIShopModel(-1, Special, false));
        string[] Shown() => [.. new[] { "1", "2", "3" }.Where(name => Game.IsShown($"UIShopView/{name}"))];
        Assert.Equal(["1", "3"], Shown());

        MSG_SHOP_SWITCH_GOODS_SELECT.Post(100564, 2);
        // Changing the tab and closing everything before reopening proves that the choice of
        // package 2 outlives the view.
        shop.SetToggleOn_WhenOpenView(ShopTab.TimeLimited, bottom: false);
        Manager.CloseAll();
        Open<UIShopView>(new UIShopModel(-1, Special, false));
        Assert.Equal(["1", "2"], Shown());

        Assert.True(Buy(1));
        Assert.Equal(["2"], Shown());

        // The purchase has opened a reward window, which is closed first so that the tap reaches
        // the shop.
        Manager.Close<UIInfoDropRewardView>();
        Settle();
        Game.Tap("UIShopView/2/Buy");
        Assert.Equal(["3"], Shown());
    }

    [Fact]
    public void WhatABagHeldIsShownAfterTheGoodsItCameWith()
    {
        const int PackageWithBags = 1400063;
        Shop.SendPackage(PackageWithBags);

        var showsBags = new List<bool>();
        // Each window is recorded before it is dismissed, and the loop ends when no further one
        // opens. The bags appear in the first window and what they held in the second.
        while (Manager.PanelIsOpen<UIInfoDropRewardView>())
        {
            var view = Manager.GetPanelView<UIInfoDropRewardView>();
            var goods = ((UIInfoDropRewardModel)view.Args!).Contents.Items;
            showsBags.Add(goods.Exists(item => item.Type == DropContentItemType.SpecialProducts));
            Game.Play(1);
            view.Dismiss();
            Settle();
        }

        Assert.Equal([true, false], showsBags);
    }

    [Fact]
    public void TwoTapsWithinASecondRefreshOnceAndTheWarsLimitsCannotBeRefreshed()
    {
        var blue = ShopProxy.GetInstance().GetBlueDiamdondShopData();
        SystemManagement.GetInstance().OpenSystemByGM();
        Open<UIShopView>(new UIShopModel(-1, ShopTab.BlueDiamonds, false));
        Give(Blue, 1000);
        // The second tap comes 0.9 seconds after the first and is swallowed; after another second
        // of play a tap counts again.
        Game.Host.TapHastily("UIShopView/Renew", taps: 2, interval: 0.9);
        Assert.Equal(1, blue.RefreshCount);
        Game.Play(1);
        Game.Host.TapHastily("UIShopView/Renew");
        Assert.Equal(2, blue.RefreshCount);

        Manager.CloseAll();
        BlocWarProxy.GetInstance().CheckActivity();
        Open<UIBlocWarShopView>();
        Assert.Equal((true, false), (Game.IsShown("UIBlocWarShopView/Buy"), Game.IsShown("UIBlocWarShopView/Renew")));
    }

    [Fact]
    public void GuestsTakeTurnsAndGiveOneGiftForEachDayReached()
    {
        var guests = LimitedRolesPackageSystem.GetInstance();
        SystemManagement.GetInstance().OpenSystemByGM();
        guests.Init();
        guests.CollectCheckInAward(2, 0);
        // Day index 1 is not reached on the day of arrival, so this call must leave nothing
        // collected.
        guests.CollectCheckInAward(2, 1);
        Assert.Equal((true, false), (guests.IsCollected(2, 0), guests.IsCollected(2, 1)));

        Assert.Equal([2, 4], guests.EntryModels.Select(guest => guest.id));
        // Guest 2 is already in town, so a second visit cannot be opened on top of the first.
        Assert.False(LimitedRolesPackageProxy.GetInstance().OpenPackage(1, 2));

        Game.Skip(TimeSpan.FromDays(7));
        Game.Play(1.1);
        Assert.Equal([1, 3], guests.EntryModels.Select(guest => guest.id));

        // A clock that was wrong must not keep them in town until the date that it showed.
        Game.Skip(TimeSpan.FromDays(-6));
        Game.Play(1.1);
        Assert.Equal([2, 4], guests.EntryModels.Select(guest => guest.id));
    }

    [Fact]
    public void AGuestWhoCameTooEarlyLeavesAndMakesUpForTheVisit()
    {
        const int Chabu = 3;
        var (guests, store) = (LimitedRolesPackageSystem.GetInstance(), LimitedRolesPackageProxy.GetInstance());
        // Opens the visit while the system is still closed. Init must send the guest away, and
        // OpenTimes of 1 at the end shows that the early visit was not counted.
        store.OpenPackage(2, Chabu);
        guests.Init();
        Assert.DoesNotContain(Chabu, guests.EntryModels.Select(guest => guest.id));

        SystemManagement.GetInstance().OpenSystemByGM();
        Game.Play(1.1);
        Game.Skip(TimeSpan.FromDays(7));
        Game.Play(1.1);
        Assert.Equal((true, 1), (guests.EntryModels.Any(guest => guest.id == Chabu), store.GetPackageItemData(Chabu).OpenTimes));
    }

    [Fact]
    public void AGuestWhoHasMovedInIsNotSoldAndLeavesWithTheLastGift()
    {
        var (guests, guest) = (LimitedRolesPackageSystem.GetInstance(), Rows<LimitedRolesPackageTableData>.Get(2));
        SystemManagement.GetInstance().OpenSystemByGM();
        guests.Init();
        var package = Rows<ShopPackage>.Get(guest.shopPackageID);
        Assert.True(ShopSystem.GetInstance().CanBuy(package));
        RoleProxy.GetInstance().AddOneRole(guest.roleID, notify: true);
        Assert.False(ShopSystem.GetInstance().CanBuy(package));

        // Six days after arrival all seven gifts, indexes 0 to 6, are within reach. The guest
        // stays through the first six although the hero is owned, and goes with the seventh.
        Game.Skip(TimeSpan.FromDays(6));
        Game.Play(1.1);
        Array.ForEach([0, 1, 2, 3, 4, 5], day => guests.CollectCheckInAward(guest.id, day));
        Assert.Contains(guest, guests.EntryModels);
        guests.CollectCheckInAward(guest.id, 6);
        Assert.DoesNotContain(guest, guests.EntryModels);
    }
}
