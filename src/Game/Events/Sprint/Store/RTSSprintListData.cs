namespace Game.Events.Sprint;

public sealed partial class RTSSprintListData : ArchivesModelBase
{
    /// <summary>The sprints that have been started and not yet settled.</summary>
    public partial KwdList<RTSSprintData> SprintList { get; set; }
}
