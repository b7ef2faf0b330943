/*
 * Supplies the board's base class with a row and a score for people and robots alike. Both kinds
 * of player pass through Row, with the count taken from Anglers, and that count is the score.
 */
using Server.Ranks;
using Server.Robots;
using Server.Saves;

namespace Server.Fishing;

/// <summary>Everybody who has caught something, by the entries of their fish book.</summary>
[Service]
public sealed class FishBoard(RobotRoster robots, SaveStore saves, SavedScores scores)
    : SavedBoard<FishRankRow>(robots, saves, scores, "fish")
{
    protected override FishRankRow? OfPerson(PvpPlayerInfoModel player, SaveBundle save) => Row(player, Anglers.KindsOf(save));

    protected override FishRankRow? OfRobot(Robot robot, double worldDays) =>
        Row(robot.Profile(worldDays), Anglers.KindsOf(robot, worldDays));

    protected override double ScoreOf(FishRankRow row) => row.Count;

    /// <summary>
    /// Null stands for a player with no kinds, who gets no row.
    /// </summary>
    private static FishRankRow? Row(PvpPlayerInfoModel player, int kinds) => kinds > 0 ? new(player, kinds) : null;
}
