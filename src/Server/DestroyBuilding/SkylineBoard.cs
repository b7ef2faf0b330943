/*
 * Turns saves and robots into the rows of one weekday's board, ranked by the magnitude of their
 * damage. People count with the highest damage in their save, robots with a figure computed from
 * their progress.
 */
using Server.Fights;
using Server.Ranks;
using Server.Robots;
using Server.Saves;

namespace Server.DestroyBuilding;

/// <summary>Everybody who has had a go at one weekday's skyline.</summary>
public sealed class SkylineBoard(RobotRoster robots, SaveStore saves, SavedScores scores, int weekday)
    : SavedBoard<SkylineRankRow>(robots, saves, scores, $"skyline-{weekday}")
{
    private const int FirstRobotLevel = 30;
    private const double FirstRobotDamage = 4e9;
    private const double GrowthForEachLevel = 1.1;

    protected override SkylineRankRow? OfPerson(PvpPlayerInfoModel player, SaveBundle save)
    {
        var record = SavedModule.Of(save, "r_t_s_destroy_building")["DestroyBuildingDatas"].Entry(weekday);
        var damage = new FightData { Number = record["highestDamage"]["Number"].Number, Power = record["highestDamage"]["Power"].Int };
        return damage.Number > 0 ? new SkylineRankRow(player, damage, record["day"].Int) : null;
    }

    protected override SkylineRankRow? OfRobot(Robot robot, double worldDays)
    {
        var levels = robot.Strides(worldDays) - FirstRobotLevel;
        // Ten levels above the first give 4e9 * 1.1^10, about 1.04e10, times a factor from 1 up to
        // 2. The seed is fixed by robot and weekday, so that factor stays the same between calls
        // and damage changes only with the strides.
        var damage = FirstRobotDamage * Math.Pow(GrowthForEachLevel, levels) * (1 + new Random(robot.Taste + weekday).NextDouble());
        return levels < 0 ? null : new SkylineRankRow(robot.Profile(worldDays), damage.Big(), long.MaxValue);
    }

    protected override long SeasonOf(SkylineRankRow row) => row.Day;

    protected override double ScoreOf(SkylineRankRow row) => RankRow.Magnitude(row.Damage);
}
