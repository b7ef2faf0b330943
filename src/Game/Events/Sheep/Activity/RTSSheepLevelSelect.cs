/*
 * Saved progress of the scheduled sheep activity; ActiveID is -1 while none is held, and both
 * dictionaries mark a level by its key alone.
 */
namespace Game.Events.Sheep;

public sealed partial class RTSSheepLevelSelect : ArchivesModelBase
{
    public partial long PhysicalStamp { get; set; }
    public partial int CompletedLevel { get; set; }
    public partial bool HasReceivedFinalReward { get; set; }
    public partial int ActiveID { get; set; } = -1;
    public partial KwdDictionary<int, int> HasReceivedRewardLevels { get; set; }
    public partial KwdDictionary<int, int> HasReceivedPassRewardLevels { get; set; }
}
