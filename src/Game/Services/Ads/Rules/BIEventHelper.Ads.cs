/*
 * Turns the stages of a rewarded video, from the entrance shown through the click to the result,
 * into named events with key and value pairs for SendEvent. Enums travel as their numbers.
 */
using static Game.Core.BIEventEnum;

namespace Game.Core;

// The events of the rewarded videos.
public static partial class BIEventHelper
{
    public static void SendShowAdEntranceMsg(int adID, bool adFree) =>
        SendEvent("RewardVideoEnterShow", ("ads_source_id", adID), ("ads_free", adFree ? 2 : 1));

    public static void SendClickAdEntranceMsg(int adID, eClickAdEntranceResult result) =>
        SendEvent("RewardVideoEnterClick", ("ads_source_id", adID), ("ads_click_result", (int)result));

    /// <summary>
    /// Without an adInfo its fields go out as null, but ecpm as 0. The reward status is 1 when
    /// earned and 2 when not, whereas ads_free above uses 2 for yes.
    /// </summary>
    public static void SendPlayAdResultMsg(
        int adID, ePlayAdResult result, AdInfo? adInfo, bool isSendAward, int ads_occupy_time) => SendEvent(
        "RewardVideoResult",
        ("ads_source_id", adID),
        ("ads_result", (int)result),
        ("AdUnitIdentifier", adInfo?.AdUnitIdentifier),
        ("AdFormat", adInfo?.AdFormat),
        ("NetworkName", adInfo?.NetworkName),
        ("NetworkPlacement", adInfo?.NetworkPlacement),
        ("Placement", adInfo?.Placement),
        ("CreativeIdentifier", adInfo?.CreativeIdentifier),
        ("Revenue", adInfo?.Revenue),
        ("RevenuePrecision", adInfo?.RevenuePrecision),
        ("DspName", adInfo?.DspName),
        ("ecpm", adInfo?.Revenue ?? 0),
        ("ads_reward_status", isSendAward ? 1 : 2),
        ("ads_occupy_time", ads_occupy_time));
}
