using static Game.Core.TimeHelper;

namespace Game.Players;

// The list of purchases and the analytics milestones of early spending.
public sealed partial class Player
{
    private const int EarlyDays = 3;
    private const int PacificOffset = -8 * SecondsPerHour;

    private static readonly int[] MilestoneCents = [250, 200, 150];

    public int GetRechargeCent() => Data.RechargeData.Sum(purchase => purchase.UsdPriceCent);

    /// <summary>What was spent in the last so many days, or ever when <paramref name="days"/> is below 1.</summary>
    public int GetRechargeUsdCent(int days)
    {
        var since = days < 1 ? 0 : GetTimeStamp_UTC() - ((long)days * SecondsPerDay);
        return Data.RechargeData.Where(purchase => purchase.Time > since).Sum(purchase => purchase.UsdPriceCent);
    }

    /// <summary>Reports each milestone that purchases and ad revenue pass within the first three calendar days at UTC-8, once.</summary>
    public void CheckRechargeEvent()
    {
        var firstPlay = TimeProxy.GetInstance().FirstPlayTimeStamp - (Data.Timezone * SecondsPerHour) + PacificOffset;
        if (GetDayStamp(GetTimeStamp_PST()) >= GetDayStamp(firstPlay) + EarlyDays)
        {
            return;
        }

        var adCents = Data.AdValue * 100;
        var rechargeCents = GetRechargeCent();
        Log.Info($"CheckRechargeEvent  Cent: adRecharge = [{adCents}] rechargeCent = [{rechargeCents}]");
        foreach (var name in MilestoneCents.Where(cents => adCents + rechargeCents > cents).Select(cents => $"d3_recharge_{cents}"))
        {
            BIEventHelper.AF_SendEventOnce(name);
        }
    }
}
