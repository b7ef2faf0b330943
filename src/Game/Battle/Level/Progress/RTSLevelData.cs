namespace Game.Battle;

/// <summary>Where the player stands in the chain of levels.</summary>
public sealed partial class RTSLevelData : ArchivesModelBase
{
    public partial int CurrentEpisodeID { get; set; }
    public partial int CurrentEpisodeIDOfMainType { get; set; }
    public partial int MaxEpisodeIDOfMainType { get; set; }
    public partial int CurrentEpisodeMode { get; set; }
}
