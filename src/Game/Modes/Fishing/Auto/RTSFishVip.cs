namespace Game.Modes.Fishing;

public sealed partial class RTSFishVip : ArchivesModelBase
{
    /// <summary>The days of the deckhand's gifts.</summary>
    public partial RTSVipReceive AutoFish { get; set; } = new();
}
