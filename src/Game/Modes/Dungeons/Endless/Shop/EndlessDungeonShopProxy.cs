using System.Diagnostics.CodeAnalysis;

namespace Game.Modes.Dungeons;

/// <summary>What each slot of the endless dungeon's shop offers until the next draw.</summary>
public sealed class EndlessDungeonShopProxy : ArchiveStore<EndlessDungeonShopProxy, RTSEndlessDungeonShopData>
{
    public bool TryGetItemData(int slotIndex, [MaybeNullWhen(false)] out RTSEndlessDungeonShopItemData slot) =>
        Data.SlotDatas.TryGetValue(slotIndex, out slot);

    /// <summary>Offers a ware in full.</summary>
    public void SetItemData(int slotIndex, EndlessDungeonShopTableData ware) => Data.SlotDatas.Modify(
        slotIndex,
        new RTSEndlessDungeonShopItemData { SlotIndex = slotIndex, GoodsID = ware.ID, RemainingTimes = ware.QuotaNum });

    /// <summary>Counts a sale. Wares without a limit are not counted.</summary>
    public bool BuyGoodsOnce_slot(int slotIndex)
    {
        if (!TryGetItemData(slotIndex, out var slot) || slot.RemainingTimes <= 0)
        {
            return false;
        }

        slot.RemainingTimes--;
        return true;
    }
}
