namespace Game.Modes.Manor;

/// <summary>A competitor on the manor's leaderboard, with the bounds of what it adds to each stage of its curve.</summary>
[Table("manor_rank_robot")]
public sealed record RobotTableData(int ID, int RobotGroupID, int RobotTypeID, float Min, float Max);
