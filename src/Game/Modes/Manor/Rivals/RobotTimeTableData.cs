namespace Game.Modes.Manor;

/// <summary>The points that the robots of a type gain so many seconds into the period.</summary>
[Table("manor_rank_robot_time")]
public sealed record RobotTimeTableData(int ID, int RobotTypeID, int Time, int GrowthPoints);
