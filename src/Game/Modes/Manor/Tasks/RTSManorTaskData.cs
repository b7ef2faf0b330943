namespace Game.Modes.Manor;

public sealed partial class RTSManorTaskData : ArchivesModelBase
{
    /// <summary>The task that each chain is at.</summary>
    public partial KwdDictionary<int, int> CurrentChainTaskIDDic { get; set; }
}
