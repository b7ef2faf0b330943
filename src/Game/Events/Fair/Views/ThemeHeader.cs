namespace Game.Events.Fair;

/// <summary>The head of a theme's pages: its own ground, a hero, and the time that its present phase has left.</summary>
public static class ThemeHeader
{
    /// <param name="overKey">What is said once play is over, if it is something else.</param>
    public static void Show(
        this EventHeader header, ScheduledTheme theme, string titleKey, string wordsKey, int roleID, string? overKey = null)
    {
        Func<long> secondsLeft = () => theme.GetActivityStateRemainingTime();
        var isOver = theme.GetActivityState() == ActivityState.CD;
        header.ShowPicture(theme.Row.battlePassBG);
        header.Show(titleKey, isOver ? overKey ?? wordsKey : wordsKey, roleID, secondsLeft() > 0 ? secondsLeft : null);
        header.TimeLeft.CountDown(
            secondsLeft,
            TimeHelper.GeneralTimeFormat_3Parts,
            isOver ? "周期活动结束文本1" : "周期活动结算时见1",
            onEnd: () => header.Show(theme, titleKey, wordsKey, roleID, overKey));
    }
}
