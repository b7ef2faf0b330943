/*
 * Counts store payments in cents in the event's record and compares them, in whole dollars, with
 * the steps of the spending ladder. OnRechargeSuccess, which the event hooks to the payment
 * message, raises the total; ReceiveAward later pays a step when it is claimed. Both the total and
 * the claimed steps vanish with the record when a new run starts.
 */
namespace Game.Events.PurchaseEvents;

/// <summary>Adds up what is spent in the store while a purchase event runs, and pays a reward for each step reached.</summary>
public sealed class PayStatisticsSubManager(PurchaseEvent owner)
{
    private const int OpenConfig = 438;
    private const int CentsPerDollar = 100;

    public static bool IsOffered => BaseConfig.Int(OpenConfig) == 1;

    /// <summary>
    /// The cast drops the cents: 1999 gives 19, so a step of 20 is not reached yet.
    /// </summary>
    public int PayCount => (int)(Data.PayValue / CentsPerDollar);

    private RTSMonsterStompPayRewardData Data => owner.Record.PayReward;

    /// <summary>The highest step for so many dollars; 0 for none.</summary>
    public static int GetRowIDByPayCount(int payCount) => Rows<PayReward>.All.LastOrDefault(step => step.Count <= payCount)?.ID ?? 0;

    public bool IsReceiveAward(PayReward step) => Data.ReceiveIds.Contains(step.ID);

    public bool CanReceive(PayReward step) => PayCount >= step.Count && !IsReceiveAward(step);

    public bool OnShowRed() => Rows<PayReward>.All.Exists(this, static (step, spending) => spending.CanReceive(step));

    public DropResult? ReceiveAward(PayReward step)
    {
        if (!CanReceive(step))
        {
            return null;
        }

        // Noted before the drop, so that a second claim fails CanReceive and gets null.
        Data.ReceiveIds.Add(step.ID);
        BIEventHelper.SendTreadEvent("TreadPay", owner, ("paystage", $"{step.ID}"));
        return DropSystem.GetInstance().Drop(step.DropID, CurrencyObtainPass.打地鼠累计充值);
    }

    public void OnRechargeSuccess(int cents)
    {
        if (!owner.IsRunning)
        {
            return;
        }

        // News goes out only if this payment reaches a higher step; one that passes two steps
        // announces just the upper. This needs step IDs that rise with their dollar counts.
        var before = GetRowIDByPayCount(PayCount);
        Data.PayValue += cents;
        if (GetRowIDByPayCount(PayCount) is var reached && reached > before)
        {
            BroadcastNewsProxy.GetInstance().PurchaseEventRecharge(reached);
        }
    }
}
