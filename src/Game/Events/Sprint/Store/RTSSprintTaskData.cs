namespace Game.Events.Sprint;

public sealed partial class RTSSprintTaskData : ArchivesModelBase
{
    public partial KwdList<int> ReceiveIds { get; set; }

    /// <summary>The score, unless it is a big number.</summary>
    public partial long TaskProgress { get; set; }

    public partial KwdList<int> Rounds { get; set; }
    public partial RTSOperationData TaskProgress1 { get; set; } = new();
}
