/*
 * Offers a package in one of two ways, chosen by the model: for a video or a token through the
 * package shop, or as a single unit of currency for blue diamonds, which is paid and credited
 * here. Opening picks the buttons to show and redraws the prices every second.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>Sells one prop, or one point of stamina, for blue diamonds, or a package for a video or its currency.</summary>
public sealed class UISheepAddPropsView : UIBaseView<UISheepAddPropsComponents, UISheepAddPropsModel>
{
    protected override long CurrentRun => SheepSystem.SharedRun;

    /// <summary>
    /// The goods shown come from this row even in a sale for blue diamonds, so PackageID must exist
    /// in the table.
    /// </summary>
    private SheepPackageTableData Package => SheepPackageSystem.GetTableData(Model.PackageID)!;

    private static SheepPackageSystem Shop => SheepPackageSystem.GetInstance();

    public override UIModel CreateSample() => new UISheepAddPropsModel(7);

    protected override void OnLoadedFunction()
    {
        Ui.Buy.Clicked.Add(BuyOne);
        Ui.Video.Clicked.Add(() =>
        {
            Shop.PurchaseWithAd(Model.PackageID);
            CloseSelf();
        });
        Ui.Token.Buys(() =>
        {
            Shop.PurchaseWithToke(Model.PackageID);
            CloseSelf();
        });
    }

    protected override void OnOpenFunction()
    {
        var isOwnPrice = !Model.PurchaseWithRealMoney;
        Ui.Panel.TitleKey = isOwnPrice ? "广告面板标题" : "直购面板标题";
        Ui.Goods.Show(DropSystem.GetInstance().GetPossibleDrop(Package.goodsID).Items[0]);
        Ui.Video.Active = isOwnPrice;
        // A payType of 0 leaves the video as the only way to get the package.
        Ui.Token.Active = isOwnPrice && Package.payType > 0;
        Ui.Buy.Active = !isOwnPrice;
        RefreshPrices();
        OpenScope.EverySecond(RefreshPrices);
    }

    private void RefreshPrices()
    {
        if (Model.PurchaseWithRealMoney)
        {
            Ui.Buy.Text = BlueDiamondPrices.TextOf(BlueDiamondPrices.Of(Model.UserData));
            return;
        }

        Ui.Video.Show(Package.adID, Localization.Format("观看广告"));
        Ui.Token.Show(Package.payType, Package.WholePrice);
    }

    private void BuyOne()
    {
        // Payment comes before the gain. If it fails, nothing is credited and this view is left
        // open under the notice.
        if (!BlueDiamondPrices.TryPay(BlueDiamondPrices.Of(Model.UserData)))
        {
            UIManager.GetInstance().Open<UILackView>(
                new UILackModel(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND) { StaysHere = SheepSystem.GetInstance().levelData != null });
            return;
        }

        CoinProxy.GetInstance().Gain(Model.UserData, 1, BlueDiamondPrices.Reason);
        CloseSelf();
    }
}
