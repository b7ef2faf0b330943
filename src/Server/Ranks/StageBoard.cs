/*
 * Ranks everybody by the id of their farthest main level, read from the save for people and worked
 * out from the world's age for robots. The id itself is the score, so the order relies on ids that
 * rise with progress.
 */
using Server.Robots;
using Server.Saves;
using Server.Tables;

namespace Server.Ranks;

/// <summary>Everybody in this world by the farthest main level reached.</summary>
[Service]
public sealed class StageBoard(RobotRoster robots, SaveStore saves, SavedScores scores)
    : SavedBoard<StageRankRow>(robots, saves, scores, "stage")
{
    /// <summary>The first level for somebody without a save.</summary>
    public int StageOf(long userId) => Of(userId)?.StageId ?? MainLevels.Ids[0];

    protected override StageRankRow OfPerson(PvpPlayerInfoModel player, SaveBundle save)
    {
        // A value that is not in the level list counts as the first level, so a person always gets
        // a row.
        var reached = SavedModule.Of(save, "r_t_s_level_data")["MaxEpisodeIDOfMainType"].Int;
        return new(player, MainLevels.Ids.Contains(reached) ? reached : MainLevels.Ids[0]);
    }

    /// <summary>
    /// MainLevel counts from 1, the list from 0.
    /// </summary>
    protected override StageRankRow OfRobot(Robot robot, double worldDays) =>
        new(robot.Profile(worldDays), MainLevels.Ids[robot.MainLevel(worldDays) - 1]);

    protected override double ScoreOf(StageRankRow row) => row.StageId;
}
