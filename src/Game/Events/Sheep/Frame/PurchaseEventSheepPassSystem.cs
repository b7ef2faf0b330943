/*
 * Supplies EventPassSystem with what is particular to the sheep event: reward rows, the VIP
 * message, the step icon and the products' config number. The rows are read as the private record,
 * which hands its columns to the base record that Rewards exposes.
 */
using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The pass of the sheep event.</summary>
public sealed class PurchaseEventSheepPassSystem(PurchaseEvent owner) : EventPassSystem(owner)
{
    public override IReadOnlyList<MonsterStompPassReward> Rewards => Rows<Reward>.All;

    public override Message<MS_VIP_TYPE> GotVip => MSG_PURCHASE_EVENT_SHEEP_PASS_GET_VIP;

    protected override string? StepIcon => CurrencyHelper.GetCurrencyIconName(GameConstants.CURRENCY_TYPE_SHEEP_POINT);

    protected override int ProductsConfig => 453;

    [Table("purchase_event_sheep_pass")]
    private sealed record Reward(int Id, int Exp, int FreeReward, int GoldReward, int LuxuryReward)
        : MonsterStompPassReward(Id, Exp, FreeReward, GoldReward, LuxuryReward);
}
