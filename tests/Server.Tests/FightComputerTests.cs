/*
 * Checks computed fights over 100 seeds: power decides how often the attacker wins, a seed repeats
 * its fight, and the steps of a report add up to its result.
 */
using Newtonsoft.Json;
using Server.Fights;

namespace Server.Tests;

public sealed class FightComputerTests
{
    public static PlayerInfo Team(double capacity, params int[] heroes)
    {
        var team = new PlayerInfo { RoleIds = [.. heroes], FightData = capacity.Big() };
        team.CheckNull();
        return HeroPowers.Rate(team);
    }

    [Theory]
    [InlineData(1e6, 1e6, 35, 65)]
    [InlineData(2e6, 1e6, 90, 100)]
    [InlineData(1e3, 1e200, 0, 0)]
    public void PowerDecidesAndEveryReportAddsUp(double attacker, double defender, int fewestWins, int mostWins)
    {
        var reports = Enumerable.Range(0, 100).Select(Fight).ToList();

        Assert.InRange(reports.Count(report => report.Success), fewestWins, mostWins);
        Assert.Equal(JsonConvert.SerializeObject(reports[7]), JsonConvert.SerializeObject(Fight(7)));
        Assert.All(reports, report =>
        {
            var steps = report.Report;
            Assert.Equal((report.Success, !report.Success), (report.Remain1 > 0, report.Remain2 > 0));
            // Each side starts with three heroes, and a step is flagged for each one lost: a
            // winner with 2 left has 1 such step, the loser has 3.
            Assert.Equal(3 - report.Remain1, steps.Count(step => step.ChangeMonster1));
            Assert.Equal(3 - report.Remain2, steps.Count(step => step.ChangeMonster2));
            // Blood changes are shares of a whole, so those of the losing side add up to 1, apart
            // from rounding.
            Assert.Equal(1, steps.Sum(step => report.Success ? step.BloodChange2 : step.BloodChange1), precision: 9);
        });

        StoryReport Fight(int seed) => FightComputer.Fight(Team(attacker, 100, 101, 107), Team(defender, 107, 101, 100), seed);
    }
}
