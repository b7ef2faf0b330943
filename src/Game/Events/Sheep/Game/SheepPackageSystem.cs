namespace Game.Events.Sheep;

/// <summary>Sells more props and stamina for the sheep game.</summary>
public sealed class SheepPackageSystem : SingletonObject<SheepPackageSystem>
{
    /// <summary>The single unit of a currency is the package of its id less this.</summary>
    private const int FirstCurrency = 1045;

    public static SheepPackageTableData? GetTableData(int id) => Rows<SheepPackageTableData>.Find(id);

    /// <summary>Offers one unit of stamina or of a prop for blue diamonds; other currencies are not for sale here.</summary>
    public void OpenPackagePopupView(int currencyID)
    {
        if (currencyID is >= GameConstants.CURRENCY_TYPE_SHEEP_PHYSICAL and <= GameConstants.CURRENCY_TYPE_SHEEP_SHUFFLE)
        {
            UIManager.GetInstance().Open<UISheepAddPropsView>(
                new UISheepAddPropsModel(currencyID - FirstCurrency) { PurchaseWithRealMoney = true, UserData = currencyID });
        }
    }

    public void PurchaseWithRealMoney(int id)
    {
        if (GetTableData(id) is { } package)
        {
            PayProxy.GetInstance().PayInReal(package.payID, () => SendPackage(id));
        }
    }

    public void PurchaseWithToke(int id)
    {
        if (GetTableData(id) is { } package
            && CoinProxy.GetInstance().TrySpend(package.payType, package.WholePrice, CurrencyObtainPass.zazu_礼包))
        {
            SendPackage(id);
        }
    }

    public void PurchaseWithAd(int id)
    {
        if (GetTableData(id) is { } package)
        {
            UIVideoPopupModel.Offer(package.adID, Localization.Format("观看广告描述"), () => SendPackage(id));
        }
    }

    public void SendPackage(int id)
    {
        if (GetTableData(id) is { } package)
        {
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(package.goodsID, CurrencyObtainPass.zazu_礼包));
        }
    }

    [Grants(Acquisition.SheepPackage)]
    private static void Grant(PaymentProductInfo product) => GetInstance().SendPackage(product.GameProductID);
}
