namespace Game.Meta;

public sealed partial class RTSTaskData : ArchivesModelBase
{
    public partial int MainTaskID { get; set; } = TaskProxy.DefaultMainTaskID;

    /// <summary>The number of days played at the last day change.</summary>
    public partial int Birthday { get; set; }

    /// <summary>The activated tasks, by module and id.</summary>
    public partial KwdDictionary<int, KwdDictionary<int, RTSTaskItemData>> DataDic { get; set; }
}
