namespace Game.Events.Activities;

/// <summary>One run of the top-up days, and the hundred daily gifts. Days are counted from the first play.</summary>
public sealed partial class RTSActivityAccrualRechargeData : ArchivesModelBase
{
    /// <summary>The last day that was counted.</summary>
    public partial int RechargeDays { get; set; }

    public partial KwdList<int> CollectedIDs { get; set; }

    /// <summary>The day of the last free gift, and "1" once that was taken.</summary>
    public partial RTSKeyValuePairData IsCollectedFreeAward { get; set; }

    public partial int RechargeDaysCount { get; set; } = -1;

    public partial int CollectedCount_hundredDayReward { get; set; }

    /// <summary>The number of the day whose extra gift was taken last; the first day is 1.</summary>
    public partial int LastCollectedExtraAwardDay_hundredDayReward { get; set; } = -1;
}
