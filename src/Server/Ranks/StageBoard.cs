using Server.Robots;
using Server.Saves;
using Server.Tables;

namespace Server.Ranks;

/// <summary>Everybody in this world by the farthest main level reached.</summary>
[Service]
public sealed class StageBoard(RobotRoster robots, SaveStore saves, SavedScores scores)
    : SavedBoard<StageRankRow>(robots, saves, scores, "stage")
{
    private const string MainLevelType = "1";

    private static readonly int[] MainLevels =
        [.. GameTables.Read("level").Where(row => row["Type"] == MainLevelType).Select(row => int.Parse(row["ID"])).Order()];

    /// <summary>The first level for somebody without a save.</summary>
    public int StageOf(long userId) => Of(userId)?.StageId ?? MainLevels[0];

    protected override StageRankRow OfPerson(PvpPlayerInfoModel player, SaveBundle save)
    {
        var reached = SavedModule.Of(save, "r_t_s_level_data")["MaxEpisodeIDOfMainType"].Int;
        return new(player, MainLevels.Contains(reached) ? reached : MainLevels[0]);
    }

    protected override StageRankRow OfRobot(Robot robot, double worldDays) =>
        new(robot.Profile(worldDays), MainLevels[Math.Min(robot.MainLevel(worldDays), MainLevels.Length) - 1]);

    protected override double ScoreOf(StageRankRow row) => row.StageId;
}
