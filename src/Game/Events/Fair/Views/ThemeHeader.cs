namespace Game.Events.Fair;

/// <summary>The head of a theme's pages: its own ground, a hero, and the time that its present phase has left.</summary>
public static class ThemeHeader
{
    public static void Show(this EventHeader header, ScheduledTheme theme, string titleKey, string wordsKey, int roleID)
    {
        Func<long> secondsLeft = () => theme.GetActivityStateRemainingTime();
        header.ShowPicture(theme.Row.battlePassBG);
        header.Show(titleKey, wordsKey, roleID, secondsLeft() > 0 ? secondsLeft : null);
        header.TimeLeft.CountDown(
            secondsLeft,
            TimeHelper.GeneralTimeFormat_3Parts,
            theme.GetActivityState() == ActivityState.CD ? "周期活动结束文本1" : "周期活动结算时见1",
            onEnd: () => header.Show(theme, titleKey, wordsKey, roleID));
    }
}
