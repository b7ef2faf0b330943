namespace Game.Modes.Fishing;

public sealed partial class RTSFishingAutoPlay : ArchivesModelBase
{
    /// <summary>The fish that it stops for; the values mean nothing.</summary>
    public partial KwdDictionary<int, int> SelectedItemIDs { get; set; }
    public partial bool IsConcernIllustration { get; set; }
    public partial bool IsStopWhenCanSubmit { get; set; }
    public partial bool IsConcernRecord { get; set; }
}
