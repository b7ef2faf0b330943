/*
 * Holds the archived state of the aquarium: its fish by number, its level, and the progress, end
 * time and ad count of an upgrade.
 */
namespace Game.Modes.Fishing;

public sealed partial class RTSFishbowlData : ArchivesModelBase
{
    /// <summary>The id of the next fish.</summary>
    public partial int InstanceId { get; set; } = 1;
    public partial KwdDictionary<int, RTSFishData> FishbowlData { get; set; }
    public partial int Level { get; set; } = 1;
    public partial bool Upgrading { get; set; }
    public partial int Progress { get; set; }
    public partial long EndTimestamp { get; set; }
    public partial int AdTimes { get; set; }
}
