namespace Game.Meta;

/// <summary>The saved free draws of the hero-piece lottery.</summary>
public sealed partial class RTSRolePieceLottery : ArchivesModelBase
{
    /// <summary>Seconds on the game's local clock.</summary>
    public partial long LastAddFreeTime { get; set; }

    public partial int FreeTime { get; set; }
}
