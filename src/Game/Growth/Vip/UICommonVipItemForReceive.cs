/*
 * Shows the daily gift of a card with either a receive button or a received label. Refresh stores
 * the proxy that the button pays through, so it must run before the first click.
 */
namespace Game.Growth;

/// <summary>A card's daily gift, with the button that pays all that wait.</summary>
public sealed class UICommonVipItemForReceive : Image
{
    private IVipProxy _proxy = null!;

    private UICommonVipItemForReceiveComponents Parts => field ??= UICommonVipItemForReceiveComponents.Bind(this);

    public void Refresh(IVipProxy proxy)
    {
        _proxy = proxy;
        var times = proxy.GetReceiveTimes();
        Parts.Goods.ShowDrop(proxy.Card.DailyBuff.DailyDropID);
        (Parts.Receive.Active, Parts.Received.Active) = (times > 0, times == 0);
        Parts.Receive.Text = Localization.Format("VIP会员key04", times, 1);
        Parts.Received.Key = proxy.HasBuff() ? "VIP会员key05" : "vip_every_day";
    }

    protected override void OnBuilt() => Parts.Receive.Clicked.Add(() =>
    {
        UICommonTools.ShowRewards(_proxy.Receive());
        // After the payment no gift waits, so this swaps the button for the label.
        Refresh(_proxy);
    });
}
