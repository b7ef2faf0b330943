/*
 * Builds the analytics events of the starry base. The senders for single stars add StarFacts to
 * their own values and hand the list to SendStarryEvent, which puts the base and room ids in
 * front. Those ids come from the saved record at the moment of sending, so an event has to go out
 * while the record still describes the round it is about.
 */
using Game.Modes.StarryBase;

namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>
    /// The numbers themselves are sent as end_type, so they must stay as they are.
    /// </summary>
    public enum eEndOccupyType
    {
        ActiveEnd = 1,
        LostStarryBase = 2,
        SeizeSuccess = 3,
        ActiveEndAndOccupyNew = 4,
    }

    private static RTSStarryBaseData StarryRecord => StarryBaseProxy.GetInstance().Data;

    /// <summary>
    /// Success is sent as 1 and failure as 2, not 0. The profit is a long and is held to the int
    /// range, so 3,000,000,000 goes out as 2,147,483,647.
    /// </summary>
    public static void SendStarryEvent_Steal(
        bool stealResult, string targetPlayerUID, int starId, int occupyTime, int output, long getProfit) => SendStarryEvent(
        "Starry_1",
        [
            ("pilfer_result", stealResult ? 1 : 2),
            ("enemy_id", targetPlayerUID),
            .. StarFacts(starId, occupyTime),
            ("mine_coin", output),
            ("get_coin", int.CreateSaturating(getProfit)),
        ]);

    public static void SendStarryEvent_Battle(
        bool isStealBehavioral, bool battleResult, string targetPlayerUID, int starId, int occupyTime, int output, long getProfit) =>
        SendStarryEvent(
            "Starry_2",
            [
                ("fight_type", isStealBehavioral ? 2 : 1),
                ("fight_result", battleResult ? 1 : 2),
                ("enemy_id", targetPlayerUID),
                .. StarFacts(starId, occupyTime),
                ("mine_coin", output),
                ("get_coin", int.CreateSaturating(getProfit)),
            ]);

    public static void SendStarryEvent_TurnOnShield(int starId, int occupyTime, int output) => SendStarryEvent(
        "Starry_3",
        [
            ("shield", 1),
            .. StarFacts(starId, occupyTime),
            ("mine_num", output),
        ]);

    /// <summary>
    /// The time remaining is the star's longest occupation less the time held: 3600 and 1000 give
    /// 2600. A star without table data reports 0.
    /// </summary>
    public static void SendStarryEvent_EndOccupy(eEndOccupyType endOccupyType, int starId, int occupyTime, int output) => SendStarryEvent(
        "Starry_4",
        [
            ("end_type", (int)endOccupyType),
            .. StarFacts(starId, occupyTime),
            ("remain_time", StarryBaseSystem.GetInstance().GetStarTableData(starId) is { } kind ? kind.occupationTime_Max - occupyTime : 0),
            ("mine_coin", output),
        ]);

    /// <summary>
    /// Score and rank are read from the record rather than passed in, so call this before they are
    /// reset.
    /// </summary>
    public static void SendStarryEvent_End(int beenStolenTimes, int beenStolenSuccessTimes, int beenSeizeTimes, int battleFailedTimes) =>
        SendStarryEvent(
            "Starry_5",
            ("pilfer_num", beenStolenTimes),
            ("pilfer_fight_num", beenStolenSuccessTimes),
            ("fight_num", beenSeizeTimes),
            ("win_num", battleFailedTimes),
            ("mine_coin", StarryRecord.PlayerData.Score),
            ("rank", StarryRecord.PlayerData.Rank));

    /// <summary>
    /// Goes straight to SendEvent, so this event carries no room id.
    /// </summary>
    public static void SendStarryEvent_Enter() => SendEvent("Starry_6", ("starry_id", StarryRecord.Id));

    private static void SendStarryEvent(string name, params ReadOnlySpan<(string Key, object? Value)> facts) =>
        SendEvent(name, [("starry_id", StarryRecord.Id), ("room_id_new", StarryRecord.RoomId), .. facts]);

    /// <summary>
    /// A star missing from the table is sent with type -1, so the event still goes out.
    /// </summary>
    private static (string Key, object? Value)[] StarFacts(int starId, int occupyTime) =>
    [
        ("star_id", starId),
        ("star_type", StarryBaseSystem.GetInstance().GetStarTableData(starId)?.type ?? -1),
        ("hold_time", occupyTime),
    ];
}
