namespace Game.Modes.Manor;

/// <summary>Sells the manor's membership, lists what it brings, and pays its daily gift.</summary>
public sealed class UIManorVipView : UIBaseView<UIManorVipComponents>
{
    private static VipManorProxy Store => VipManorProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        Ui.Buy.Clicked.Add(() => VipManorProxy.Card.Buy(() =>
        {
            BIEventHelper.SendManorBuyEvent(BIEventEnum.eManorBoughtPackageType.Vip);
            RefreshLocalizationFunction();
        }));
        Ui.Receive.Clicked.Add(() =>
        {
            if (Store.ReceiveDayReward() is { } gifts)
            {
                UICommonTools.ShowRewards(gifts);
                RefreshLocalizationFunction();
            }
        });
    }

    protected override void OnOpenFunction() =>
        Ui.TimeLeft.CountDown(() => ManorSystem.GetInstance().SecondsLeft, ManorSystem.TimeLeftText);

    protected override void RefreshLocalizationFunction()
    {
        var (card, days) = (VipManorProxy.Card, Store.GetReceiveTimes());
        Ui.Perks.Show(card.Privileges, (line, perk) =>
        {
            line.Icon.Show(perk.iconName);
            line.Text.Key = perk.descKey;
        });
        var goods = DropSystem.GetInstance().GetPossibleDrop(card.Package.goodsID).Items;
        Ui.Instant.Show(goods.Find(item => item.Type == DropContentItemType.Currency)!);
        Ui.Daily.Show(DropSystem.GetInstance().GetPossibleDrop(card.DailyBuff.DailyDropID).Items[0]);
        Ui.Buy.ShowProduct(card.Package.paymentID);
        Ui.Receive.Active = VipManorProxy.IsRunning || days > 0;
        Ui.Buy.Active = !Ui.Receive.Active;
        (Ui.Receive.Interactable, Ui.Receive.Key) = (days > 0, days > 0 ? "按钮 领取" : "每日任务按钮文字102");
    }
}
