/*
 * Saves the shop's slots by shelf id, and when they were last drawn.
 */
namespace Game.Modes.Dungeons;

public sealed partial class RTSEndlessDungeonShopData : ArchivesModelBase
{
    public partial KwdDictionary<int, RTSEndlessDungeonShopItemData> SlotDatas { get; set; }
    public partial long LastRefreshTimeStamp { get; set; }
}
