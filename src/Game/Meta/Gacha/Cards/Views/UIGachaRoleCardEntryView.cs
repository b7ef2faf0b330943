/*
 * Shows a red dot while ten standard tickets or the monthly card's daily gift are at hand, and
 * reports each tap.
 */
namespace Game.Meta;

public sealed class UIGachaRoleCardEntryView : EntranceEntry
{
    protected override bool HasRedpoint =>
        CoinProxy.GetInstance().CanAfford(GachaRoleCardSystem.SummonCurrencyType, GachaRoleCardSystem.TenFold)
        || GachaRoleCardProxy.GetInstance().EnableReceiveVipGift_daily();

    protected override void OnTap()
    {
        OpenView();
        BIEventHelper.SendGachaJoin("1");
    }
}
