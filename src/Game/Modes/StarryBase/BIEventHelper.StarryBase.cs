using Game.Modes.StarryBase;

namespace Game.Core;

public static partial class BIEventHelper
{
    public enum eEndOccupyType
    {
        ActiveEnd = 1,
        LostStarryBase = 2,
        SeizeSuccess = 3,
        ActiveEndAndOccupyNew = 4,
    }

    private static RTSStarryBaseData StarryRecord => StarryBaseProxy.GetInstance().Data;

    public static void SendStarryEvent_Steal(bool stealResult, StarryBasePlayerInfoModel target, long getProfit) => SendEvent(
        "Starry_1",
        [
            ("starry_id", StarryRecord.Id),
            ("room_id_new", StarryRecord.RoomId),
            ("pilfer_result", stealResult ? 1 : 2),
            ("enemy_id", target.UserId),
            .. StarFacts(target),
            ("mine_coin", target.FinalSettlement),
            ("get_coin", int.CreateSaturating(getProfit)),
        ]);

    public static void SendStarryEvent_Battle(
        bool isStealBehavioral, bool isWon, StarryBasePlayerInfoModel target, long getProfit) => SendEvent(
        "Starry_2",
        [
            ("starry_id", StarryRecord.Id),
            ("room_id_new", StarryRecord.RoomId),
            ("fight_type", isStealBehavioral ? 2 : 1),
            ("fight_result", isWon ? 1 : 2),
            ("enemy_id", target.UserId),
            .. StarFacts(target),
            ("mine_coin", target.FinalSettlement),
            ("get_coin", int.CreateSaturating(getProfit)),
        ]);

    public static void SendStarryEvent_TurnOnShield(StarryBasePlayerInfoModel own) => SendEvent(
        "Starry_3",
        [
            ("starry_id", StarryRecord.Id),
            ("room_id_new", StarryRecord.RoomId),
            ("shield", 1),
            .. StarFacts(own),
            ("mine_num", own.FinalSettlement),
        ]);

    public static void SendStarryEvent_EndOccupy(eEndOccupyType endOccupyType, StarryBasePlayerInfoModel own) => SendEvent(
        "Starry_4",
        [
            ("starry_id", StarryRecord.Id),
            ("room_id_new", StarryRecord.RoomId),
            ("end_type", (int)endOccupyType),
            .. StarFacts(own),
            ("remain_time", own.SecondsLeft),
            ("mine_coin", own.FinalSettlement),
        ]);

    public static void SendStarryEvent_End(StarryBasePlayerInfoModel own) => SendEvent(
        "Starry_5",
        ("starry_id", StarryRecord.Id),
        ("room_id_new", StarryRecord.RoomId),
        ("pilfer_num", own.StolenDatas.Count),
        ("pilfer_fight_num", own.StolenDatas.Count(theft => theft.Result != eStarryBaseResultType.Battle_Victory)),
        ("fight_num", own.SeizeDatas.Count),
        ("win_num", own.SeizeDatas.Count(seize => seize.Result == eStarryBaseResultType.Battle_Fail)),
        ("mine_coin", own.Score),
        ("rank", own.Rank));

    public static void SendStarryEvent_Enter() => SendEvent("Starry_6", ("starry_id", StarryRecord.Id));

    private static (string Key, object? Value)[] StarFacts(StarryBasePlayerInfoModel holder) =>
        [("star_id", holder.Star?.ID ?? holder.StarID), ("star_type", holder.Star?.Type ?? -1), ("hold_time", holder.OccupyTime)];
}
