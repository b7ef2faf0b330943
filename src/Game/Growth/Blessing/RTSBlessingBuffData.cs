/*
 * Keeps the saved items of the blessings by an int key, beside a VIP flag and time stored once for
 * them all.
 */
namespace Game.Growth;

public sealed partial class RTSBlessingBuffData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSBlessingBuffItemData> DataDic { get; set; }
    public partial long BlessingBuffVipEffectTime { get; set; }
    public partial bool IsBlessingBuffVip { get; set; }
}
