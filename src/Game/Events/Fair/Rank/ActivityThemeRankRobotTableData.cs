namespace Game.Events.Fair;

/// <summary>A rival who holds a fixed place in the ranking.</summary>
[Table("activity_theme_rankrobot")]
public sealed record ActivityThemeRankRobotTableData(int id, [Field("ThemeType")] int robotType, int rank)
{
    public int GetLevelCountOfRobotPassed(long seconds) => Rows<ActivityThemeRankRobotTimeTableData>.All
        .Where(step => step.robotID == id && step.time <= seconds).MaxBy(step => step.time)?.level ?? 0;
}
