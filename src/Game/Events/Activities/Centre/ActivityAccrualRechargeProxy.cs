namespace Game.Events.Activities;

/// <summary>What the player has taken at the activity centre, and on how many days something was bought.</summary>
public sealed class ActivityAccrualRechargeProxy : ArchiveStore<ActivityAccrualRechargeProxy, RTSActivityAccrualRechargeData>
{
    private const string Taken = "1";

    public int RechargeDaysCount => Data.RechargeDaysCount;

    public int CollectedCount_hundredDayReward
    {
        get => Data.CollectedCount_hundredDayReward;
        set => Data.CollectedCount_hundredDayReward = value;
    }

    public int LastCollectedExtraAward_hundredDayReward
    {
        get => Data.LastCollectedExtraAwardDay_hundredDayReward;
        set => Data.LastCollectedExtraAwardDay_hundredDayReward = value;
    }

    private static int Today => TimeProxy.GetInstance().GetDaysFromFirstPlay();

    /// <summary>Counts today, unless it has been counted.</summary>
    public void RechargeOnceTime()
    {
        if (Data.RechargeDays != Today)
        {
            Data.RechargeDaysCount++;
            Data.RechargeDays = Today;
        }
    }

    public bool IsCollectAward(int id) => Data.CollectedIDs.Contains(id);

    public void CollectOneAward(int id)
    {
        if (!IsCollectAward(id))
        {
            Data.CollectedIDs.Add(id);
        }
    }

    public bool IsCollectFreeAward() => Data.IsCollectedFreeAward is { Value: Taken } gift && gift.Key == $"{Today}";

    public void CollectFreeAward() => (Data.IsCollectedFreeAward.Key, Data.IsCollectedFreeAward.Value) = ($"{Today}", Taken);

    /// <summary>Starts a new run of the top-up days; the hundred daily gifts go on.</summary>
    public void ClearAll()
    {
        (Data.RechargeDaysCount, Data.RechargeDays) = (0, -1);
        Data.CollectedIDs.Clear();
        (Data.IsCollectedFreeAward.Key, Data.IsCollectedFreeAward.Value) = ("", "");
    }
}
