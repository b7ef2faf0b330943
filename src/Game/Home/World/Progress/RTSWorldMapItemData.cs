namespace Game.Home;

/// <summary>The record of one land. A time of 0 means that the land has not been entered, or not been cleared.</summary>
public sealed partial class RTSWorldMapItemData : ArchivesModelBase
{
    public partial int KillHumanNumber { get; set; }

    public partial int KillBossNumber { get; set; }

    public partial RTSOperationData GetCoinNumber { get; set; }

    public partial long StartTimeStamp { get; set; }

    public partial long EndTimeStamp { get; set; }

    public partial RTSOperationData StartFCV { get; set; }

    public partial RTSOperationData EndFCV { get; set; }

    public partial bool AlreadyCollectedAward { get; set; }
}
