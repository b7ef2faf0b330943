namespace Game.Modes.Fishing;

public sealed partial class RTSFishery : ArchivesModelBase
{
    /// <summary>The tier and the level of each piece.</summary>
    public partial RTSCommonDict Dict { get; set; } = new();
    public partial RTSFisheryTackle Tackle { get; set; } = new();
}
