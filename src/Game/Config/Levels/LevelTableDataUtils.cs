/*
 * Builds the level catalogue from the ordinary level table and, where it exists, the themed one.
 * Both kinds of row go through LoadTableData, which fills the shared columns.
 */
using System.Globalization;

namespace Game.Config;

public static class LevelTableDataUtils
{
    public const string _TableData_Name = "level";
    public const string _TableData_Name_ActivityTheme = "activity_theme_level";

    /// <summary>The levels of both tables by id; a themed level replaces an ordinary one of the same id.</summary>
    public static Dictionary<int, LevelTableData> CreateTableDataMap()
    {
        var levels = new Dictionary<int, LevelTableData>();
        foreach (var row in TableDatas.GetRows(_TableData_Name))
        {
            var level = LoadTableData(row, new LevelTableData());
            // Assigning by index lets a later row with the same id win, where Add would throw.
            levels[level.levelID] = level;
        }

        // The themed table is optional, so its absence yields no rows. It must be read second for
        // its levels to take precedence.
        foreach (var row in TableDatas.HasTable(_TableData_Name_ActivityTheme) ? TableDatas.GetRows(_TableData_Name_ActivityTheme) : [])
        {
            // ThemeType is set here because LoadTableData knows only the base type; the object
            // stays an ActivityThemeLevelTableData inside the map.
            var level = LoadTableData(row, new ActivityThemeLevelTableData { ThemeType = row.Int("ThemeType") });
            levels[level.levelID] = level;
        }

        return levels;
    }

    private static LevelTableData LoadTableData(TableDatas.RowHandle row, LevelTableData data)
    {
        // An id that is not a whole number throws and ends the whole build.
        data.levelID = int.Parse(row.ID, CultureInfo.InvariantCulture);
        row.TryGetField("Type", out data.levelType);
        row.TryGetField("PreviousLevelID", out data.previousLevelID);
        row.TryGetField("NextLevelID", out data.nextLevelID);
        row.TryGetField("ShowID", out data.levelHeadlineID);
        data.levelResName = row.Text("LevelResName");
        data.levelTemplateName = row.Text("Template");
        data.levelName = row.Text("LevelName");
        row.TryGetField("TimeLimit", out data.timeLimit);
        row.TryGetField("TimeLimitOutcome", out data.timeLimitOutcome);
        data.levelNumberShowing = row.Text("LevelNumberShowing");
        row.TryGetField("DropID", out data.dropID);
        return data;
    }
}
