namespace Game.Modes.Fishing;

public sealed partial class RTSFishMainData : ArchivesModelBase
{
    public partial bool InHome { get; set; } = true;

    /// <summary>Back to 0 once the player has seen the arrival.</summary>
    public partial long ArrivalTime { get; set; }
    public partial int AreaID { get; set; }
    public partial KwdList<RTSFishData> BoatList { get; set; }
    public partial long StartTime { get; set; }
    public partial int FeedingTimes { get; set; }
}
