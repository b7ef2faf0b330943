/*
 * Sends the analytics events of the themed activity: entering a theme, common milestones and rank
 * results. The common event flattens a run's saved progress into one parameter list, so it reports
 * the figures as they stand at the moment of the call. The overload without an ID takes the
 * current run's theme and passes it to the other.
 */
using Game.Events.Fair;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void AF_EnterThemeActivity(int themeID) => SendEvent("af_enter_theme_activity", ("id", $"{themeID}"));

    public static void SendActivityThemeEvent_Common(BIEventEnum.eActivityThemeCommonEventType eventType) =>
        SendActivityThemeEvent_Common(eventType, ActivityThemeProxy.CurrentStorageHelper.ThemeID);

    /// <summary>Nothing is sent for a theme that the player has no record of.</summary>
    public static void SendActivityThemeEvent_Common(BIEventEnum.eActivityThemeCommonEventType eventType, int themeID)
    {
        if (ActivityThemeProxy.GetInstance().GetStorageItemData(themeID) is not { } run)
        {
            return;
        }

        // The level parameter is left out when the catalogue has no level for the run's current
        // ID, so the list varies in length. The task goes out as one less than the current task
        // ID: 5 is sent as 4.
        SendEvent(
            "Event",
            [
                ("event_type", (int)eventType),
                ("event_id", themeID),
                .. LevelCatalogue.Find(run.CurrentEpisodeID) is { } level ? [("event_lv", level.levelHeadlineID)] : NoParameters,
                ("event_freerolelv", LevelOf(run, run.BasicRoleID)),
                ("event_payrolelv", LevelOf(run, run.SpecialRoleID)),
                ("event_study", run.SummonData.TotalTimes),
                ("event_task", run.CurrentTaskID - 1),
                ("event_paynum", run.AddUpPay),
            ]);
    }

    public static void SendActivityThemeEvent_Rank(RTSActivityThemeItemData run, int timeType, float rank) => SendEvent(
        "Event", ("event_id", run.ThemeID), ("event_rank_type", timeType), ("event_rank_ranking", rank), ("event_paynum", run.AddUpPay));

    /// <summary>
    /// A hero missing from the run does not throw here; the lookup passes the dictionary's default
    /// value on instead.
    /// </summary>
    private static int LevelOf(RTSActivityThemeItemData run, int roleID) => RoleTableDatas.GetInstance()
        .GetRole_Level_Exp(run.RoleData.DataDic.GetValueOrDefault(roleID), isMainLevelRoleID: true).Level;
}
