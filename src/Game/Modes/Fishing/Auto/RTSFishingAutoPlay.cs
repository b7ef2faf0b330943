namespace Game.Modes.Fishing;

public sealed partial class RTSFishingAutoPlay : ArchivesModelBase
{
    public partial bool IsConcernIllustration { get; set; }
    public partial bool IsStopWhenCanSubmit { get; set; }
    public partial bool IsConcernRecord { get; set; }
}
