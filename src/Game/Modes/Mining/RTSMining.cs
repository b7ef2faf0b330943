namespace Game.Modes.Mining;

public sealed partial class RTSMining : ArchivesModelBase
{
    public partial long PickaxeStamp { get; set; }

    /// <summary>When the current round of pickaxe tasks began.</summary>
    public partial long RefreshStamp { get; set; }

    public partial bool HasBeganMining { get; set; }

    public partial int Depth { get; set; } = -1;

    /// <summary>For each rewarded depth, 1 once it is claimed.</summary>
    public partial KwdDictionary<int, int> DepthAward { get; set; }

    public partial int UsePickaxeCount { get; set; }

    public partial int TaskId { get; set; }

    public partial int Version { get; set; }
}
