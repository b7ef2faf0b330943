namespace Game.Modes.Dungeons;

public sealed partial class RTSEndlessDungeonShopItemData : ArchivesModelBase
{
    public partial int SlotIndex { get; set; }
    public partial int GoodsID { get; set; }

    /// <summary>Negative for wares without a limit.</summary>
    public partial int RemainingTimes { get; set; }
}
