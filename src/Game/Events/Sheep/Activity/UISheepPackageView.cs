/*
 * Lists the table's shop bags as offers bought with real money. A tap hands the bag's ID to
 * SheepPackageSystem, which starts the payment and passes on the drop of the goods as its
 * callback.
 */
namespace Game.Events.Sheep;

/// <summary>The scheduled activity's shop of prop bags.</summary>
public sealed class UISheepPackageView : UIBaseView<UISheepPackageComponents>
{
    protected override long CurrentRun => SheepLevelSelectProxy.GetInstance().CurrentRun;

    /// <summary>
    /// With no activity running the time left counts as 0, which shows as an empty text.
    /// </summary>
    protected override void OnOpenFunction() => Ui.Timer.CountDown(
        () => SheepLevelSelectProxy.GetInstance().Running?.LeftTime ?? 0, left => left > 0 ? TimeHelper.GetHaveHourTimeFormat(left) : "");

    protected override void RefreshLocalizationFunction() =>
        Ui.List.Show(Rows<SheepPackageTableData>.All.Where(bag => bag.IsInShop).Select(bag => new Offer(
            $"Bag{bag.ID}", Localization.Format("道具礼包折扣", bag.discountStr), bag.goodsID,
            () => SheepPackageSystem.GetInstance().PurchaseWithRealMoney(bag.ID))
        {
            Product = bag.payID,
        }));
}
