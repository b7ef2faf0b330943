/*
 * Picks a theme type's levels out of the catalogue by ascending ID, scanning it anew on each call.
 */
namespace Game.Events.Fair;

/// <summary>The levels of each theme type.</summary>
public sealed class ActivityThemeLevelHelper(LevelTableDataCenter catalogue)
{
    public List<int> GetLevelIDsByThemeID(int themeType) =>
    [
        .. from level in catalogue.Levels.Values.OfType<ActivityThemeLevelTableData>()
           where level.ThemeType == themeType
           orderby level.levelID
           select level.levelID,
    ];

    /// <summary>
    /// Depends on that ascending order: the lowest ID counts as first, and a type without levels
    /// gives LevelTableData.None.
    /// </summary>
    public int GetFirstLevelByThemeType(int themeType) => GetLevelIDsByThemeID(themeType).FirstOrDefault(LevelTableData.None);
}
