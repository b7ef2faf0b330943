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

    public static void SendStarryEvent_Steal(bool isWon, StarryBasePlayerInfoModel holder, long profit) => SendStarEvent(
        "Starry_1", holder, ("pilfer_result", isWon ? 1 : 2), ("enemy_id", holder.UserId), ("mine_coin", holder.FinalSettlement),
            ("get_coin", profit));

    public static void SendStarryEvent_Battle(bool isTheft, bool isWon, StarryBasePlayerInfoModel holder, long profit) => SendStarEvent(
        "Starry_2",
        holder,
        ("fight_type", isTheft ? 2 : 1),
        ("fight_result", isWon ? 1 : 2),
        ("enemy_id", holder.UserId),
        ("mine_coin", holder.FinalSettlement),
        ("get_coin", profit));

    public static void SendStarryEvent_TurnOnShield(StarryBasePlayerInfoModel own) =>
        SendStarEvent("Starry_3", own, ("shield", 1), ("mine_num", own.FinalSettlement));

    public static void SendStarryEvent_EndOccupy(eEndOccupyType how, StarryBasePlayerInfoModel own) =>
        SendStarEvent("Starry_4", own, ("end_type", (int)how), ("remain_time", own.SecondsLeft), ("mine_coin", own.FinalSettlement));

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

    private static void SendStarEvent(string name, StarryBasePlayerInfoModel holder, params (string, object)[] facts) => SendEvent(
        name,
        [
            ("starry_id", StarryRecord.Id),
            ("room_id_new", StarryRecord.RoomId),
            ("star_id", holder.Star?.ID ?? 0),
            ("star_type", holder.Star?.Type ?? 0),
            ("hold_time", holder.OccupyTime),
            .. facts,
        ]);
}
