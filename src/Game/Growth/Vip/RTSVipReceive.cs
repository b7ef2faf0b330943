namespace Game.Growth;

/// <summary>The day counters of a buff that pays a daily gift.</summary>
public sealed partial class RTSVipReceive : ArchivesModelBase, IVipProxyData
{
    public partial long ValidDay { get; set; }
    public partial long ReceiveDay { get; set; }

    long IVipProxyData.Day28_VaildDay { get => ValidDay; set => ValidDay = value; }

    long IVipProxyData.Day28_ReceivedDay { get => ReceiveDay; set => ReceiveDay = value; }
}
