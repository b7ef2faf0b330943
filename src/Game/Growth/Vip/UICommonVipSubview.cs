/*
 * Shows any card that has an IVipProxy. Open stores the proxy, draws the card and then reports
 * that it was looked at. Refresh redraws from the stored proxy and also serves as the callback of
 * a purchase, so Open must come before either.
 */
namespace Game.Growth;

/// <summary>Sells a card, tells what it brings, and pays its daily gifts.</summary>
public sealed class UICommonVipSubview : Column
{
    private IVipProxy _proxy = null!;

    private UICommonVipSubviewComponents Parts => field ??= UICommonVipSubviewComponents.Bind(this);

    public void Open(IVipProxy proxy)
    {
        _proxy = proxy;
        Refresh();
        proxy.SendOpenBI();
    }

    public void Refresh()
    {
        var (card, isRunning) = (_proxy.Card, _proxy.HasBuff());
        Parts.Title.Format("钓鱼VIP月卡01名称key", card.DailyBuff.PeriodValidity);
        Parts.LeftDay.Active = isRunning;
        if (isRunning)
        {
            Parts.LeftDay.Format("VIP会员key06", GlobalBuffProxy.GetInstance().GetLeftDays(_proxy.buffType));
        }

        Parts.Items.Show(card.Privileges, ShowItem);
        // A drop ID of 0 means no reward at purchase, and its part is hidden.
        Parts.Once.Active = _proxy.onceRewardDropId > 0;
        Parts.OnceGoods.ShowDrop(_proxy.onceRewardDropId);
        Parts.OnceNote.Key = isRunning ? "庄园会员立即领取后说明" : "庄园会员立即领取前说明";
        Parts.Buy.Active = !isRunning;
        Parts.Buy.ShowProduct(card.Package.paymentID);
    }

    /// <summary>
    /// The proxy is read at the click, so the button sells the card of the latest Open.
    /// </summary>
    protected override void OnBuilt() => Parts.Buy.Clicked.Add(() => _proxy.Card.Buy(Refresh));

    private void ShowItem(UICommonVipSubviewComponents.Item line, SpecialProductsTableData product)
    {
        line.Benefit.Refresh(product);
        // Only products that pay daily get a gift panel, and a hidden panel is not refreshed.
        line.Gift.Active = VipCard.PaysDaily(product);
        if (line.Gift.Active)
        {
            line.Gift.Refresh(_proxy);
        }
    }
}
