namespace Game.Modes.Manor;

/// <summary>The last day on which the membership counts, and the last whose gift was collected.</summary>
public sealed partial class RTSManorVip : ArchivesModelBase, IVipProxyData
{
    public partial long Day28_VaildDay { get; set; }
    public partial long Day28_ReceivedDay { get; set; }
    public partial bool GetRewards { get; set; }
}
