namespace Game.Events.Fair;

/// <summary>The levels of each theme type.</summary>
public static class ActivityThemeLevelHelper
{
    public static List<int> GetLevelIDsByThemeID(int themeType) =>
    [
        .. from level in LevelTableDataCenter.GetInstance().Levels.Values.OfType<ActivityThemeLevelTableData>()
           where level.ThemeType == themeType
           orderby level.levelID
           select level.levelID,
    ];

    public static int GetFirstLevelByThemeType(int themeType) => GetLevelIDsByThemeID(themeType).FirstOrDefault(LevelTableData.None);
}
