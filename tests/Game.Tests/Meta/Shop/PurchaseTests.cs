/*
 * Follows purchases through ShopSystem, PayProxy and the play-money till, from the request to the
 * goods. A purchase for cents stays open until the test calls Pay or Cancel, which leaves room to
 * change the world in between: the hero arrives, the seller goes, the game restarts. A new till
 * holds 1000 cents, and the expected sums follow from that. Orders written straight into the saved
 * till stand for payments that a close has interrupted.
 */
using Game.Events.Fair;

namespace Game.Tests;

public sealed class PurchaseTests : IDisposable
{
    private const int Diamond = GameConstants.CURRENCY_TYPE_DIAMOND;
    private const int Starter = ShopSystem.FirstPurchaseGift_GoodsID;
    private const int ClubMonth = 10054029;
    private const int BlessingsForLife = 10054006;

    /// <summary>
    /// Booted by the field initializer, which runs before the constructor's body, so a game is
    /// there when the systems are opened.
    /// </summary>
    private readonly TestGame _game = TestGame.Boot();

    public PurchaseTests() => SystemManagement.GetInstance().OpenSystemByGM();

    private static PlayMoneyTill Till => PlayMoneyTill.GetInstance();

    private static int Bought(int packageID) => ShopProxy.GetInstance().GetPackageStorageData(packageID)!.SumOfPurchase;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void TheStarterPackIsBoughtByTappingAndEarnsTheWelcomeGiftOnce()
    {
        UIManager.GetInstance().Open<UIFirstPurchaseGiftpackageView>();
        _game.Play(1);
        _game.Tap("UIFirstPurchaseGiftpackageView/Buy");
        _game.Play(1);
        _game.Tap("UITillView/Pay");
        _game.Play(1);

        // 1000 cents less the price of 99 leave 901.
        Assert.Equal((901, 1, true), (Till.Cents, Bought(Starter), ShopProxy.GetInstance().IsAlreadyCollectFirstPurchaseGift()));
        Assert.False(UIManager.GetInstance().PanelIsOpen<UITopMaskView>());

        var before = Diamonds;
        FirstRechargeGift.Claim();
        // The second claim must add nothing: the total rises by 200 once.
        FirstRechargeGift.Claim();
        Assert.Equal(before + 200, Diamonds);
    }

    [Fact]
    public void APackageForACurrencyCostsItsPriceAndStaysOnTheShelfOfWhoeverIsShort()
    {
        var (shop, sold) = (ShopSystem.GetInstance(), 0);
        // CanBuy is asked as the loop reaches each row, so it takes account of the purchases made
        // before.
        foreach (var package in Rows<ShopPackage>.All.Where(row => row is { IsSoldAtStore: false, IsFree: false } && shop.CanBuy(row)))
        {
            // Stays null if the callback has not run, which the comparison tells apart from a
            // refusal.
            var bought = (bool?)null;
            Wallet.TrySpend(package.currencyType, Balance(package.currencyType), CurrencyObtainPass.Default);
            Give(package.currencyType, (long)package.price - 1);
            shop.Buy(-1, package.id, (_, success) => bought = success);
            // The package's id is on both sides only to name the culprit when the check fails.
            Assert.Equal((package.id, false, (long)package.price - 1), (package.id, bought, Balance(package.currencyType)));

            Give(package.currencyType, 1);
            shop.Buy(-1, package.id, (_, success) => bought = success);
            Assert.Equal((package.id, true, 0), (package.id, bought, Balance(package.currencyType)));
            sold++;
        }

        // Keeps the test from passing because the filter let next to nothing through.
        Assert.InRange(sold, 20, int.MaxValue);
    }

    [Fact]
    public void ACancelledOrDeclinedPurchaseCostsNothingAndSavingUpMakesItPossible()
    {
        var outcomes = new List<bool>();
        void Ask() => ShopSystem.GetInstance().Buy(-1, BlessingsForLife, (_, success) => outcomes.Add(success));

        Ask();
        Till.Cancel();
        Ask();
        _game.Toasts.Clear();
        // The price is 2499 cents and the till holds 1000, so this payment is declined.
        Till.Pay();
        Assert.Equal((1000, 0), (Till.Cents, Bought(BlessingsForLife)));
        Assert.Equal(2, _game.Toasts.Distinct().Count());

        // After 40 days the till is expected to hold 10000 cents, of which 7501 remain after the
        // purchase.
        _game.Restart(away: TimeSpan.FromDays(40));
        Ask();
        Till.Pay();
        Assert.Equal([false, false, true], outcomes);
        Assert.Equal((10000 - 2499, true), (Till.Cents, BlessingBuffProxy.GetInstance().IsBlessingBuffVip));
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void NobodyPaysForAHeroWhoMovesInWhileTheTillAsks(double secondsLater, bool stillAsks)
    {
        const int Sopana = 208;
        const int GuestPack = 1400056;
        ShopSystem.GetInstance().Buy(-1, GuestPack);
        _game.Play(1);
        Assert.True(UIManager.GetInstance().PanelIsOpen<UITillView>());

        // Without a notification the till is not told at once: it is still open after 0 seconds
        // and gone after 1. In both cases Pay must take nothing.
        RoleProxy.GetInstance().AddOneRole(Sopana, notify: false);
        _game.Play(secondsLater);
        Assert.Equal(stillAsks, UIManager.GetInstance().PanelIsOpen<UITillView>());
        Till.Pay();
        Assert.Equal((1000, 0, false), (Till.Cents, Bought(GuestPack), UIManager.GetInstance().PanelIsOpen<UITillView>()));
    }

    [Fact]
    public void AnOfferOnAScreenOfItsOwnEndsWithTheArrivalOfItsHero()
    {
        UIManager.GetInstance().OpenSample(nameof(UIActivityThemeSpecialRolePackageView));
        _game.Play(1);
        var offer = _game.Host.Require<Widget>(nameof(UIActivityThemeSpecialRolePackageView)).GetAllBelow<UIShopCard_Base>().Single();
        Assert.True(offer.Active);

        // Here the notification is sent, and the offer has to go without any game time passing.
        RoleProxy.GetInstance().AddOneRole(offer.Package.OffRoleOwned, notify: true);
        Assert.False(offer.Active);
    }

    [Fact]
    public void AnOrderWhoseSellerIsGoneIsGrantedByItsFeatureOrRefundedIfItHasNone()
    {
        // The orphan names no goods, so its money comes back and 1000 cents remain; the club's
        // month costs 399 and leaves 601.
        TableDatas.LoadCsv("application_payment", $"""
            ID,USDPrice,AcquisitionMethod,GameProductID
            package{ClubMonth},3.99,1,{ClubMonth}
            orphan,2.99,0,0
            """);
        (string Product, int Cents, int Bought)[] orders = [("orphan", 1000, 0), ($"package{ClubMonth}", 601, 1)];
        foreach (var (product, cents, bought) in orders)
        {
            PayProxy.GetInstance().PayInReal(product, grant: () => Assert.Fail("The seller is gone."));
            // Comes between request and payment and removes the seller, so the grant callback
            // above must not be called.
            PayProxy.GetInstance().ChangeUser();
            Till.Pay();
            Assert.Equal((cents, bought), (Till.Cents, Bought(ClubMonth)));
            Assert.Equal(0, ShopProxy.GetInstance().Data.Till.OpenOrders.Count());
        }
    }

    [Fact]
    public void AnOrderPaidBeforeACloseIsGrantedOnceEvenIfTheStoreRepeatsIt()
    {
        // The same order is entered again before the second start, and the count must still be 1
        // while the order is cleared away.
        for (var start = 0; start < 2; start++)
        {
            ShopProxy.GetInstance().Data.Till.OpenOrders["order"] = $"package{ClubMonth}";
            _game.Restart();
            Assert.Equal((1, 0), (Bought(ClubMonth), ShopProxy.GetInstance().Data.Till.OpenOrders.Count()));
        }

        // One start with a clock that is far ahead does not end it.
        foreach (var days in (int[])[365, -365])
        {
            // The clock goes a year ahead and then back again, so the month has hardly begun when
            // it is checked below.
            _game.Restart(away: TimeSpan.FromDays(days));
            _game.Play(2);
        }

        Assert.True(AdProxy.GetInstance().IsAdVip);
        _game.Restart(away: TimeSpan.FromDays(31));
        Assert.False(AdProxy.GetInstance().IsAdVip);
    }

    [Fact]
    public void WhateverWasPaidForBeforeACloseIsHandedOverAtTheNextStart()
    {
        // One product is taken per way of acquisition before the sale periods are looked at, so a
        // way whose first product is over drops out altogether.
        var products = Rows<PaymentProductInfo>.All.DistinctBy(product => product.AcquisitionMethod)
            .Where(product => SalePeriods.Of(product) != EventRun.Over).ToList();
        Assert.InRange(products.Count, 15, int.MaxValue);
        var till = ShopProxy.GetInstance().Data.Till;
        foreach (var product in products)
        {
            till.OpenOrders[product.Key] = product.CommodityId;
            till.OrderPeriods[product.Key] = SalePeriods.Of(product);
        }

        _game.Restart();
        _game.Play(2);
        // Both sides are sorted because the order of delivery does not matter; a product missing
        // or granted twice would still show.
        Assert.Equal(products.Select(product => product.CommodityId).Order(),
            Player.GetInstance().Data.RechargeData.Select(order => order.StoreID).Order());
    }
}
