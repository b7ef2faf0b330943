namespace Game.Events.Fair;

/// <summary>How many levels a rival has passed from so many seconds of play on.</summary>
[Table("activity_theme_rankrobot_time")]
public sealed record ActivityThemeRankRobotTimeTableData(int id, int robotID, int time, int level);
