using Game.Modes.Dungeons;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendCopy(LevelTableData level, DungeonSettlementResult result, bool isSweep, RTSRingItemData? ring = null) =>
        SendEvent(
            "Copy",
            ("level_id", level.levelID),
            ("level_type", level.levelType),
            ("level_result", (int)result),
            ("level_bignumber", DungeonProxy.GetInstance().GetMaxCompletedLevel(level.levelType)),
            ("level_number", level.levelHeadlineID),
            ("level_keynum", Rows<DungeonType>.Get(level.levelType).Keys),
            ("copy_sweep", isSweep),
            ("copy_ring", $"{ring?.ID ?? -1},{ring?.Lv ?? -1}"),
            ("copy_lead_have", ring == null ? -1 : RoleProxy.GetInstance().GetAllOwnedRoleCount()),
            ("copy_lead_num", ring == null ? -1 : AssaultDungeonProxy.GetInstance().GetRoleCount()));

    public static void SendEnterEndlessDungeonShop() => SendEvent("ZombieShop", ("zombieshop_step", 1));

    public static void SendBuyEndlessDungeonGoods(int goodsID) =>
        SendEvent("ZombieShop", ("zombieshop_step", 2), ("zombieshop_id", goodsID));
}
