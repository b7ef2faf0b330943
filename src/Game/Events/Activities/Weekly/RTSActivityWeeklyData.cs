namespace Game.Events.Activities;

/// <summary>How often each award was claimed and each package bought in this week's run.</summary>
public sealed partial class RTSActivityWeeklyData : ArchivesModelBase
{
    public partial KwdDictionary<int, int> RewardRecords { get; set; }

    public partial KwdDictionary<int, int> ShopRecords { get; set; }
}
