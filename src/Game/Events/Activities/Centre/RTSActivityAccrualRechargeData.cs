namespace Game.Events.Activities;

/// <summary>One run of the top-up days. Days are counted from the first play.</summary>
public sealed partial class RTSActivityAccrualRechargeData : ArchivesModelBase
{
    /// <summary>The last day that was counted.</summary>
    public partial int RechargeDays { get; set; } = -1;

    public partial int RechargeDaysCount { get; set; }

    public partial KwdList<int> CollectedIDs { get; set; }

    public partial int FreeAwardDay { get; set; } = -1;
}
