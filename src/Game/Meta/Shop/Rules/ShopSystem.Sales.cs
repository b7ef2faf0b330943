namespace Game.Meta;

// Paying for a package and handing it over.
public sealed partial class ShopSystem
{
    private const int CardGachaVipPackageID = 10053036;

    /// <summary>Raised with the id of every package that has been handed over, with or without a card.</summary>
    public Signal<int> PackageSent { get; } = new();

    /// <summary>Sells a package for whatever it costs; the callback hears how every attempt ended.</summary>
    public void Buy(int shelfID, int packageID, Action<int, bool>? onPurchased = null)
    {
        if (Rows<ShopPackage>.Find(packageID) is not { } package || !CanBuy(package))
        {
            UICommonTools.ShowTips("till_over");
            onPurchased?.Invoke(packageID, false);
            return;
        }

        if (package.IsSoldAtStore)
        {
            PayProxy.GetInstance().PayInReal(package.paymentID, (success, _) => Finish(success), userdata: null);
            return;
        }

        Finish(package.IsFree || TrySpend(package));

        void Finish(bool isPaid)
        {
            if (isPaid)
            {
                SendPackage(packageID);
                MSG_SHOP_BOUGHT_GOODS.Post(shelfID, packageID, package.price);
            }

            onPurchased?.Invoke(packageID, isPaid);
        }
    }

    /// <summary>Hands over a package that has been paid for.</summary>
    public void SendPackage(int packageID)
    {
        if (Rows<ShopPackage>.Find(packageID) is not { } package)
        {
            Log.Error($"Table shop_package has no row {packageID}; the package was not granted.");
            return;
        }

        CheckPackage(packageID);
        Store.PurchaseOnPackage(packageID, 1);
        if (packageID == FirstPurchaseGift_GoodsID)
        {
            Store.CollectFirstPurchaseGift();
        }

        ChargeDaySystem.GetInstance().OnBuySuccessByReissue(packageID);
        var goods = DropSystem.GetInstance().Drop(package.goodsID, CurrencyObtainPass.商店);
        BIEventHelper.SendEvent("buy_shop_package",
            ("package_id", packageID), ("layout", (int)package.layoutType),
            ("cost_price", package.price), ("cost_type", package.currencyType));
        if (packageID != CardGachaVipPackageID)
        {
            UICommonTools.ShowRewards(goods);
        }

        BroadcastNewsProxy.GetInstance().OnBuyShopPackage(packageID);
        PackageSent.Raise(packageID);
        CheckAllPackages();
        StartOffShelfCD();
    }

    // A hero may move in from the street while the store still asks for his price.
    [SoldDuring(Acquisition.ShopPackage)]
    private static long SaleRun(PaymentProductInfo product) => Rows<ShopPackage>.Find(product.GameProductID) switch
    {
        null => EventRun.Always,
        var package when CheckOnOffShelfFunction.IsHeroOwned(package) => EventRun.Over,
        var package => Store.QuotaRun(package),
    };

    [Grants(Acquisition.ShopPackage)]
    private static void Grant(PaymentProductInfo product) => GetInstance().SendPackage(product.GameProductID);

    private static bool TrySpend(ShopPackage package)
    {
        if (CoinProxy.GetInstance().TrySpend(package.currencyType, (long)package.price, CurrencyObtainPass.商店))
        {
            return true;
        }

        if (package.currencyType == GameConstants.CURRENCY_TYPE_FISH_PEARL)
        {
            UICommonTools.ShowTips("tips文字key17");
        }
        else
        {
            UILackView.Show(package.currencyType);
        }

        return false;
    }
}
