namespace Game.Modes.Fishing;

/// <summary>The fishing pass's current period.</summary>
public sealed partial class RTSFishNewPassData : ArchivesModelBase
{
    public partial bool IsVip { get; set; }

    /// <summary>0 until fishing opens.</summary>
    public partial long EndTimestamp { get; set; }
}
