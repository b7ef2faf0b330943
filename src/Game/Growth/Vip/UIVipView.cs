/*
 * Shows the 28-day card with its privileges, price and waiting gifts. RefreshLocalizationFunction
 * draws it all from VipProxy and the buff's time left, so the purchase callback and Receive both
 * call it after changing that state. The buy button shows only while no card runs, and the days
 * left only while one does.
 */
namespace Game.Growth;

/// <summary>Sells the 28-day card and pays its daily gifts.</summary>
public sealed class UIVipView : UIBaseView<UIVipComponents>
{
    private static VipCard Card => VipCard.Of28Days;

    private static VipProxy Store => VipProxy.GetInstance();

    [Jump(SystemIds.VipCard)]
    internal static void Jump(object? args) => UIManager.GetInstance().Open<UIVipView>();

    protected override void OnLoadedFunction()
    {
        Ui.Receive.Clicked.Add(Receive);
        Ui.Buy.Clicked.Add(() => Card.Buy(() =>
        {
            RefreshLocalizationFunction();
            Ui.Gold.Celebrate();
        }));
    }

    protected override void OnOpenFunction() => Ui.Gold.Holder.ShowRole(RoleProxy.GetInstance().CurrentRoleID);

    protected override void RefreshLocalizationFunction()
    {
        var times = Store.GetReceiveTimes();
        Ui.Gold.Inscribe("VIP会员key01", Card.DailyBuff.PeriodValidity);
        Ui.Privileges.Show(Card.Privileges, static (line, product) => line.Item.Refresh(product));
        Ui.Daily.ShowDrop(Card.DailyBuff.DailyDropID);
        // Depends on the waiting count and not on a running card, because unclaimed gifts outlast
        // the buff.
        Ui.Receive.Active = Ui.ReceiveDot.ActiveValue = times > 0;
        Ui.Receive.Text = Localization.Format("VIP会员key04", times, 1);
        Ui.Received.Active = times == 0;
        // With nothing to collect, the label's text depends on whether a card runs.
        Ui.Received.Key = VipProxy.IsRunning ? "VIP会员key05" : "vip_every_day";
        Ui.Buy.Active = !VipProxy.IsRunning;
        Ui.Buy.ShowProduct(Card.Package.paymentID);
        Ui.DaysLeft.Active = VipProxy.IsRunning;
        if (VipProxy.IsRunning)
        {
            Ui.DaysLeft.Format("VIP会员key06", GlobalBuffProxy.GetInstance().GetLeftDays(GlobalBuffType.Vip28Days));
        }
    }

    private void Receive()
    {
        // Pays before the redraw, so the count is read again with the gifts already taken.
        UICommonTools.ShowRewards(Store.Receive());
        RefreshLocalizationFunction();
        UIVipViewHelper.SendVipBIEvent(VipBiEventType.ReceiveReward);
    }
}
