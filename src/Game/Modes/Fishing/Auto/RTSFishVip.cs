/// <summary>The last day for which the deckhand owes a gift, and the last that was collected.</summary>
public sealed partial class RTSFishVip : ArchivesModelBase
{
    public partial long Day28_VaildDay2 { get; set; }
    public partial long Day28_ReceivedDay2 { get; set; }
}
