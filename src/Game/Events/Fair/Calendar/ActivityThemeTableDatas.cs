namespace Game.Events.Fair;

/// <summary>The calendar's answers about all themes.</summary>
public static class ActivityThemeTableDatas
{
    private const int ShownAtOnce = 4;

    /// <summary>Local time in seconds from the start of player day 0; the day of the first play is day 1.</summary>
    public static long Now =>
        ((TimeProxy.GetInstance().GetDaysFromFirstPlay() + 1L) * TimeHelper.SecondsPerDay) + TimeHelper.GetTotalSecondsOfToday();

    /// <summary>The earliest theme that has not closed: the running one, or else the next.</summary>
    public static ScheduledTheme Foremost
    {
        get
        {
            var theme = new ScheduledTheme(1);
            while (theme.HasBegun(ActivityState.CLOSE))
            {
                theme = new ScheduledTheme(theme.ID + 1);
            }

            return theme;
        }
    }

    /// <summary>The theme whose play began last, even if it has closed since; -1 before the first.</summary>
    public static int GetCurrentActivityThemeID() =>
        Foremost is var theme && theme.HasBegun(ActivityState.PLAY) ? theme.ID : theme.ID > 1 ? theme.ID - 1 : -1;

    /// <summary>The running theme and those after it.</summary>
    public static List<ScheduledTheme> GetAllActivityShow() => From(Foremost.ID, ShownAtOnce);

    /// <summary>One theme of each type: those that come round together with the running one.</summary>
    public static List<ScheduledTheme> GetRound()
    {
        var count = Rows<ActivityThemeTableData_Open>.All.Count;
        return From(Foremost.ID - ((Foremost.ID - 1) % count), count);
    }

    /// <summary>Every theme from the first to the last one shown.</summary>
    public static List<ScheduledTheme> GetAllActivityState() => From(1, Foremost.ID + ShownAtOnce - 1);

    private static List<ScheduledTheme> From(int firstID, int count) =>
        [.. Enumerable.Range(firstID, count).Select(id => new ScheduledTheme(id))];
}
