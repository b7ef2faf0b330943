namespace Game.Modes.Fishing;

public sealed partial class RTSFishDailyOrderTaskData : ArchivesModelBase
{
    /// <summary>The order in each slot.</summary>
    public partial KwdDictionary<int, int> ActiveTaskIDs { get; set; }

    /// <summary>The orders that may be drawn, in the order in which they were unlocked.</summary>
    public partial KwdList<int> UnlockedTaskIDs { get; set; }

    /// <summary>The player does not want to be asked again today before one order is swapped, or before all are.</summary>
    public partial bool NoMoreRemaindersToday_single { get; set; }
    public partial bool NoMoreRemaindersToday_all { get; set; }
}
