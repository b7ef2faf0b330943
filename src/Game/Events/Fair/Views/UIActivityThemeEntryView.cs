namespace Game.Events.Fair;

/// <summary>The main screen's way to the themes, with the time left; it turns into a gift while a rank award waits.</summary>
public sealed class UIActivityThemeEntryView : EntranceEntry
{
    protected override bool HasRedpoint => Theme.IsUnvisitedToday || ThemeSouvenirs.ProgressRedpoint();

    protected override long SecondsLeft => Theme.GetActivityStateRemainingTime();

    protected override string CountDownKey => Theme.HasBegun(ActivityState.PLAY) ? "周期活动结束" : "周期活动开始";

    protected override Action? Award => ActivityThemeSystem.CheckAlreadyCloseButNotCollectEndAwardThemeIDs().Count > 0
        ? ActivityThemeRankSystem.SendClosedActivityEndAward
        : null;

    private static ScheduledTheme Theme => ActivityThemeTableDatas.Foremost;

    protected override void OnCreate() => MSG_ACTIVITY_THEME_STATE_REFRESH.Listen(Scope, Refresh);

    protected override void OnOpen()
    {
        if (GameControl.GetPreviousStateId() == GameConstants.GAME_STATE_ACTIVITY_THEME)
        {
            OpenScope.After(0, ActivityThemeRankSystem.SendClosedActivityEndAward);
        }
    }
}
