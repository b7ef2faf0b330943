namespace Game.Battle;

public sealed partial class RTSFloatage : ArchivesModelBase
{
    /// <summary>Boxes claimed today.</summary>
    public partial int RewardCount { get; set; }

    /// <summary>Boxes claimed ever.</summary>
    public partial int HistoryCount { get; set; }
}
