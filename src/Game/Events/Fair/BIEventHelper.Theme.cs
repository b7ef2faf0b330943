using Game.Events.Fair;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void AF_EnterThemeActivity(int themeID) => SendEvent("af_enter_theme_activity", ("id", $"{themeID}"));

    public static void SendActivityThemeEvent_Common(eActivityThemeCommonEventType eventType)
    {
        if (ActivityThemeProxy.Run is not { ThemeID: > 0 } run)
        {
            return;
        }

        var roles = SystemsManager_ActivityTheme.GetInstance().roleSystem;
        SendEvent(
            "Event",
            ("event_type", (int)eventType),
            ("event_id", run.ThemeID),
            ("event_lv", run.GetLevelNumber()),
            ("event_freerolelv", roles.GetRole_Level_Exp(run.BasicRoleID).Level),
            ("event_payrolelv", roles.GetRole_Level_Exp(run.SpecialRoleID).Level),
            ("event_study", run.SummonData.TotalTimes),
            ("event_task", run.CurrentTaskID - 1),
            ("event_paynum", run.AddUpPay));
    }

    public static void SendActivityThemeEvent_Rank(RTSActivityThemeItemData run, int timeType, float rank) => SendEvent(
        "Event", ("event_id", run.ThemeID), ("event_rank_type", timeType), ("event_rank_ranking", rank), ("event_paynum", run.AddUpPay));
}
