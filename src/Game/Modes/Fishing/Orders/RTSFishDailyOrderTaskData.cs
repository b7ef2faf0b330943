namespace Game.Modes.Fishing;

public sealed partial class RTSFishDailyOrderTaskData : ArchivesModelBase
{
    /// <summary>The order in each slot.</summary>
    public partial KwdDictionary<int, int> ActiveTaskIDs { get; set; }
}
