/*
 * Holds one prop type's video summons: a count that belongs to TodayBirthday and a total that
 * outlives the day.
 */
namespace Game.Meta;

public sealed partial class RTSSummonWatchAdItemData : ArchivesModelBase
{
    public partial int SummonType { get; set; }
    public partial int TodayBirthday { get; set; }
    public partial long LastWatchAdTimeStamp { get; set; }
    public partial int WatchAdTimes_today { get; set; }
    public partial int WatchAdTimes_total { get; set; }
}
