/*
 * Reports joining, finishing and claiming in the skyline trial, with the skyline Id of the day on
 * which the event is sent, even if the run began the day before.
 */
using Game.Modes.DestroyBuilding;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SentDBDailyBossJoinEvent() => SendEvent("DailyBossJoin", ("Id", SkyLineInfo.Today.Id));

    public static void SentDBDailyBossEndEvent(int level) => SendEvent("DailyBossEnd", ("Id", SkyLineInfo.Today.Id), ("level", level));

    public static void SentDBDailyBossRewardEvent(int level) =>
        SendEvent("DailyBossReward", ("Id", SkyLineInfo.Today.Id), ("level", level));
}
