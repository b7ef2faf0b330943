namespace Game.Modes.Manor;

public sealed partial class RTSManorTaskData : ArchivesModelBase
{
    /// <summary>The task that each chain is at.</summary>
    public partial KwdDictionary<int, int> CurrentChainTaskIDDic { get; set; }

    public partial KwdList<int> CollectedManorLevelAwardIDs { get; set; }

    public partial int ManorLevel { get; set; } = 1;
}
