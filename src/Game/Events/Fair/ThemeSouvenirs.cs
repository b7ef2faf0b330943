/*
 * Works out the state of each gift from two saved lists: the ids of the themes taken part in and
 * the types already collected. HasVisited turns ids into types through the schedule, and the red
 * point, the profile text and Collect build on it.
 */
namespace Game.Events.Fair;

/// <summary>The gift on the map for having taken part in a theme, once for each theme type.</summary>
public static class ThemeSouvenirs
{
    private const int AwardConfig = 399;

    public static int Currency => BaseConfig.Int(AwardConfig);

    public static int Amount => BaseConfig.Int(AwardConfig, 2);

    private static ActivityThemeProxy Store => ActivityThemeProxy.GetInstance();

    /// <summary>
    /// Ids of 0 or less are skipped before a ScheduledTheme is made of them. Several themes of one
    /// type give a single gift.
    /// </summary>
    public static bool HasVisited(int themeType) =>
        Store.ParticipatedInThemeIDList.Any(id => id > 0 && new ScheduledTheme(id).Row.type == themeType);

    public static bool IsWaiting(int themeType) => HasVisited(themeType) && !Store.AlreadyCollectedAwardThemeTypeList.Contains(themeType);

    public static bool ProgressRedpoint() => Rows<ActivityThemeTableData_Open>.All.Exists(static row => IsWaiting(row.type));

    [ProfileFact(6, "设置统计文字106", "icon-ft-party")]
    public static string Describe()
    {
        var themes = Rows<ActivityThemeTableData_Open>.All;
        // Counts table rows by type: with 2 of 5 visited the text is "2/5".
        return $"{themes.Count(static theme => HasVisited(theme.type))}/{themes.Count}";
    }

    /// <summary>
    /// Counts the list's entries by theme id, unlike Describe, which goes by type.
    /// </summary>
    [GameStep(GamePhase.StartUp, 43, 2)]
    public static void ShowToOthers() =>
        PlayerSnapshotProxy.GetInstance().Data.ActivityThemeNum = Store.ParticipatedInThemeIDList.Count();

    public static void Collect(int themeType, Vector2 flyFrom)
    {
        if (IsWaiting(themeType))
        {
            // The type is noted before the coins are paid, so a second call finds nothing waiting.
            Store.AlreadyCollectedAwardThemeTypeList.Add(themeType);
            CoinProxy.GetInstance().AddCoinWithAnimation_OD(Currency, Amount, flyFrom, true, ActivityThemeSystem.Reason);
        }
    }
}
