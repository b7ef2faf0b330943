namespace Game.Services;

public sealed partial class RTSAdItemData : ArchivesModelBase
{
    public partial int AdID { get; set; }

    /// <summary>The played day of the last play; 0 when none counts.</summary>
    public partial int LastPlayBirthday { get; set; }

    public partial int TodayPlayTimes { get; set; }
}
