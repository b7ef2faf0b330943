namespace Game.Growth;

public sealed partial class RTSCheckIn : ArchivesModelBase
{
    public partial int ReceivedDays { get; set; }

    /// <summary>0 before the first day, 1 while the next day is on offer, 2 once it has been granted.</summary>
    public partial int ReceivedState { get; set; }
}
