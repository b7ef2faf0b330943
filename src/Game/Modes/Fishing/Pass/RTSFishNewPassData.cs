namespace Game.Modes.Fishing;

/// <summary>The fishing pass's current period.</summary>
public sealed partial class RTSFishNewPassData : ArchivesModelBase, IGuidePassData
{
    public partial bool IsVip { get; set; }

    /// <summary>0 until fishing opens.</summary>
    public partial long EndTimestamp { get; set; }

    /// <summary>The end of the last period that was bought, which a clock put right may bring back.</summary>
    public partial long PaidUntil { get; set; }

    /// <summary>The pass has not shown itself in this period.</summary>
    public partial bool AutoDisplay { get; set; } = true;
}
