/*
 * Offers the gift through one button that follows FirstRechargeGift: before any purchase it leads
 * to the shop packages, and afterwards it claims the gift.
 */
namespace Game.Meta;

/// <summary>Shows the gift for a first purchase, and hands it out once it is earned.</summary>
public sealed class UIFirstPurchaseGiftpackageNewView : UIBaseView<UIFirstPurchaseGiftpackageNewComponents>
{
    protected override void OnLoadedFunction() => Ui.Receive.Clicked.Add(() =>
    {
        if (FirstRechargeGift.IsEarned)
        {
            // This window closes before Claim brings up the rewards.
            CloseSelf();
            FirstRechargeGift.Claim();
        }
        else
        {
            UIManagerExtension.InterfaceJumpFunction(SystemIds.ShopPackages);
        }
    });

    protected override void RefreshLocalizationFunction()
    {
        Ui.Spotlight.ShowDrop(FirstRechargeGift.DropID);
        Ui.Goods.ShowDrop(FirstRechargeGift.DropID);
        Ui.Receive.Active = !FirstRechargeGift.IsClaimed;
        Ui.Receive.Text = Localization.Format(FirstRechargeGift.IsEarned ? "按钮 领取" : "通用key前往充值");
        Ui.Point.ActiveValue = FirstRechargeGift.IsEarned;
    }
}
