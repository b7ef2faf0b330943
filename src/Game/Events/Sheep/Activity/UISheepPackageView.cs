namespace Game.Events.Sheep;

/// <summary>The scheduled activity's shop of prop bags.</summary>
public sealed class UISheepPackageView : UIBaseView<UISheepPackageComponents>
{
    protected override void RefreshLocalizationFunction() => Ui.List.Show(Rows<SheepPackageTableData>.All.Select(bag =>
        new Offer($"Bag{bag.ID}", Localization.Format("道具礼包折扣", bag.Discount), bag.GoodIDs, () => Buy(bag)) { Product = bag.PriceID }));

    private static void Buy(SheepPackageTableData bag) => PayProxy.GetInstance().PayInReal(bag.PriceID, () => SendPackage(bag.ID));

    [Grants(Acquisition.SheepPackage)]
    private static void Grant(PaymentProductInfo product) => SendPackage(product.GameProductID);

    private static void SendPackage(int id)
    {
        if (Rows<SheepPackageTableData>.Find(id) is { } bag)
        {
            UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(bag.GoodIDs, CurrencyObtainPass.zazu_礼包));
        }
    }
}
