/*
 * Keeps the state behind the card projects, with pity counters and pull counts keyed by project
 * id.
 */
namespace Game.Meta;

public sealed partial class RTSGachaRoleCardData : ArchivesModelBase
{
    public partial KwdDictionary<int, int> ProjectID2RemainFloorsNumberDic { get; set; }
    public partial long BoughtTimeStamp { get; set; }
    public partial long LastReceivedTimeStamp { get; set; }
    public partial int ReceivedTimes { get; set; }
    public partial RTSPVPShopData PVPShopData { get; set; }
    public partial KwdDictionary<int, int> ProjectID2GachaTimes { get; set; }
    /// <summary>
    /// Set when the video pays out and cleared when days pass, which allows one payout a day.
    /// </summary>
    public partial bool IsAdDay { get; set; }
    public partial long PopUpPackageStamp { get; set; } = -1;
}
