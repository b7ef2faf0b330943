using Server.Robots;

namespace Server.BlocWar;

/// <summary>What the robots have done in a war. It follows from the war's number and age.</summary>
internal static class BlocRobots
{
    private const int Enlisted = 90;
    private const double LeastDailyScore = 25;
    private const double DailyScoreForPace = 150;

    /// <summary>Dealt out in the order of their pace, the factions are so even that a person can tip the scales.</summary>
    public static IEnumerable<BlocFighter> In(BlocWarWindow war, IEnumerable<Robot> robots)
    {
        var luck = new Random(war.Id);
        var enlisted = robots.OrderBy(_ => luck.Next()).Take(Enlisted).OrderBy(robot => robot.Pace).ToList();
        foreach (var (index, robot) in enlisted.Index())
        {
            var score = (int)((LeastDailyScore + (DailyScoreForPace * robot.Pace)) * (0.75 + (luck.NextDouble() / 2)) * war.Days);
            var (strength, damage) = ((int)(score * luck.NextDouble() * 2 / BlocFighter.Attributes), score / BlocFighter.Attributes);
            var faction = ((index + war.Id) % BlocFighter.Factions) + 1;
            yield return new BlocFighter(robot.UserId, faction, score, [strength, damage, score - strength - damage]);
        }
    }
}
