/*
 * Turns dungeon results and visits to the endless shop into named analytics events and hands them
 * to SendEvent.
 */
using Game.Modes.Dungeons;

namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>
    /// The numbers themselves are sent, so BuyGoods goes out as 2 and the order matters.
    /// </summary>
    public enum eZombieShopStep
    {
        EnterShop = 1,
        BuyGoods,
    }

    /// <summary>
    /// Reads records and keys at the moment of the call, so a caller that books first reports the
    /// state after the run. Without a ring, copy_ring is "-1,-1" and both role counts are -1.
    /// </summary>
    public static void SendCopy(LevelTableData level, DungeonSettlementResult result, bool isSweep, RTSRingItemData? ring = null) =>
        SendEvent(
            "Copy",
            ("level_id", level.levelID),
            ("level_type", level.levelType),
            ("level_result", (int)result),
            ("level_bignumber", DungeonProxy.GetInstance().GetMaxCompletedLevel(level.levelType)),
            ("level_number", level.levelHeadlineID),
            ("level_keynum", Rows<DungeonType>.Find(level.levelType)?.Keys ?? 0),
            ("copy_sweep", isSweep),
            ("copy_ring", $"{ring?.ID ?? -1},{ring?.Lv ?? -1}"),
            ("copy_lead_have", ring == null ? -1 : RoleProxy.GetInstance().GetAllOwnedRoleCount()),
            ("copy_lead_num", ring == null ? -1 : AssaultDungeonProxy.GetInstance().GetRoleCount()));

    /// <summary>The goods only count for a purchase.</summary>
    public static void SendEndlessDungeonShopEvent(eZombieShopStep step, int goodsID = -1) => SendEvent(
        "ZombieShop",
        [("zombieshop_step", (int)step), .. step == eZombieShopStep.BuyGoods ? [("zombieshop_id", goodsID)] : NoParameters]);
}
