public sealed class ActivityThemeLevelTableData : LevelTableData
{
    public int ThemeType;
}
