namespace Game.Meta;

public sealed partial class RTSSevenDaysTaskData : ArchivesModelBase
{
    public partial int SystemOpenDays { get; set; }

    /// <summary>The start, in the player's time zone; 0 before it.</summary>
    public partial long SystemOpenTime { get; set; }

    public partial bool SystemClosed { get; set; }
    public partial KwdDictionary<int, bool> ProgressAwardCollectStatus { get; set; }
}
