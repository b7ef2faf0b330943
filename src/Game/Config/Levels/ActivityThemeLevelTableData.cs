/*
 * Extends a catalogue level with the theme type of its activity.
 */
namespace Game.Config;

public sealed class ActivityThemeLevelTableData : LevelTableData
{
    public int ThemeType;
}
