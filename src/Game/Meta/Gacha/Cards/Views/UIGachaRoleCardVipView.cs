/*
 * Wires its two buttons once on load and redraws everything in RefreshLocalizationFunction, which
 * buying and collecting also run when they are done, so new state needs no other path to the
 * screen. The monthly card's buff decides between the offer and the daily gift.
 */
namespace Game.Meta;

/// <summary>Sells the monthly card of the hero cards and pays its daily ticket.</summary>
public sealed class UIGachaRoleCardVipView : UIBaseView<UIGachaRoleCardVipComponents>
{
    private const int TipConfig = 462;

    private static GachaRoleCardProxy Store => GachaRoleCardProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Buy.Clicked.Add(() => Store.Card.Buy(RefreshLocalizationFunction));
        Ui.Collect.Clicked.Add(() =>
        {
            if (Store.ReceiveVipGift_daily() is { } gift)
            {
                UICommonTools.ShowRewards(gift);
            }

            RefreshLocalizationFunction();
        });
    }

    protected override void RefreshLocalizationFunction()
    {
        var isActive = GlobalBuffProxy.GetInstance().HasBuff(GlobalBuffType.GachaRoleCardVip);
        Ui.Description.Format("角色卡池月卡Key2", Store.VipMaxReceivedTimes);
        Ui.InstantGoods.ShowDrop(Store.Card.InstantDropID);
        Ui.DailyGoods.ShowDrop(Store.Card.DailyBuff.DailyDropID);
        Ui.Instant.Active = Ui.Tip.Active = Ui.Buy.Active = !isActive;
        Ui.Tip.Key = BaseConfig.Text(TipConfig);
        Ui.Buy.ShowProduct(Store.Card.Package.paymentID);
        // With the card active, exactly one of these two shows: the collect button while today's
        // gift can be received, otherwise the days left. Without it, both are hidden.
        Ui.Collect.Active = isActive && Store.EnableReceiveVipGift_daily();
        Ui.DaysLeft.Active = isActive && !Ui.Collect.Active;
        Ui.DaysLeft.Format("VIP会员key06", Store.VipRemainingDays());
    }
}
