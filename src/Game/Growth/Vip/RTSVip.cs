/*
 * Holds the day stamps that VipBuffReceive counts a card's gifts from.
 */
namespace Game.Growth;

public sealed partial class RTSVip : ArchivesModelBase, IVipProxyData
{
    public partial long Day28_ReceivedDay { get; set; }
    public partial long Day28_VaildDay { get; set; }
}
