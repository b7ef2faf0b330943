namespace Game.Modes.Fishing;

/// <summary>The days of the club card's gifts, and of the deckhand's.</summary>
public sealed partial class RTSFishVip : ArchivesModelBase, IVipProxyData
{
    public partial long Day28_VaildDay { get; set; }
    public partial long Day28_ReceivedDay { get; set; }
    public partial long Day28_VaildDay2 { get; set; }
    public partial long Day28_ReceivedDay2 { get; set; }
}
