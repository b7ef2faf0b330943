/*
 * Fills in what the shared pass logic needs for this event: its reward rows, its VIP message and
 * its products config.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The pass of the monster stomp.</summary>
public sealed class MonsterStompPassSystem(PurchaseEvent owner) : EventPassSystem(owner)
{
    public override IReadOnlyList<MonsterStompPassReward> Rewards => Rows<MonsterStompPassReward>.All;

    public override Message<MS_VIP_TYPE> GotVip => MSG_MONSTER_STOMP_PASS_GET_VIP;

    protected override int ProductsConfig => 401;
}
