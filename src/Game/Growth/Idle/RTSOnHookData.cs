/*
 * Holds the idle reward state that is saved for a player: the stamps in seconds, the last table
 * rate, and the gold, props and peculiarity of the main and the extra pot, which OnHookProxy reads
 * and writes.
 */
namespace Game.Growth;

public sealed partial class RTSOnHookData : ArchivesModelBase
{
    public partial long TimeStamp_StartTiming { get; set; }
    public partial long TimeStamp_LastCalculateAwawrd { get; set; }
    public partial RTSOperationData GoldCount_Received { get; set; }
    public partial KwdDictionary<int, int> PropID2Count_Gained { get; set; }
    public partial RTSOperationData DropGoldCountPerMinute { get; set; }
    public partial long PeculiarityCount_Received { get; set; }
    public partial long TimeStamp_ExtendBonus_StartTiming { get; set; }
    public partial RTSOperationData GoldCount_ExtendBonus { get; set; }
    public partial KwdDictionary<int, int> PropID2Count_ExtendBonus { get; set; }
    public partial long PeculiarityCount_ExtendBonus { get; set; }
}
