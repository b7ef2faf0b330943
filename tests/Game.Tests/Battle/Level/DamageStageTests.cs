/*
 * Tests how damage is turned into award stages, first as plain arithmetic on
 * RocketInstanceAwardData, then through the shared RocketInstanceAwardCalculate. The tracker needs
 * a light game around it and takes its stages from a raid or from the tables when ResetTable is
 * called, so damage is added after that.
 */
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class DamageStageTests
{
    /// <summary>
    /// The fill is what remains of the bar now being emptied. With bars at 100, 300 and 600, a
    /// damage of 150 is in the second one: (300 - 150) / (300 - 100) = 0.75. At exactly 300 that
    /// bar is empty but still the current one.
    /// </summary>
    [Theory]
    [InlineData("100 300 600", 0, 1, 1)]
    [InlineData("100 300 600", 150, 2, 0.75)]
    [InlineData("100 300 600", 300, 2, 0)]
    [InlineData("100 300 600", 700, 3, 0)]
    [InlineData("0 0 600", 0, 1, 0)]
    [InlineData("", 50, 0, 0.001)]
    public void DamageFillsTheBarsInOrder(string bars, long damage, int boxes, double fill)
    {
        var stages = bars.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select((hp, id) => new RocketInstanceAwardTableData(id, long.Parse(hp)));
        // The 99 is a leftover that must be cleared before the ids are filled in.
        List<int> reached = [99];
        var result = new RocketInstanceAwardData(stages).Mate(damage, reached);

        Assert.Equal(Enumerable.Range(0, boxes), reached);
        Assert.Equal(boxes, result.Boxes);
        Assert.Equal(fill, result.Fill, 4);
    }

    [Fact]
    public void ARaidHearsOnlyOfTheStageNowFoughtAndNothingCountsBetweenFights()
    {
        using var game = TestGame.Light();
        var tracker = RocketInstanceAwardCalculate.GetInstance();
        var stages = Enumerable.Range(1, 4).Select(id => new RocketInstanceAwardTableData(id, id * 100L) { bossSize = id / 10f });
        tracker.Raid = new DamageRun(LEVEL_TYPE_BlocWar, 0, new RelayTeam([])) { Boss = (stages, 0, SystemEnum.BlocWar) };
        // This damage comes before the reset and the 500 below comes after Finish. Neither may
        // count, so the total stays at 7500.
        tracker.AddTotleDamage(500L);
        tracker.ResetTable(LEVEL_TYPE_BlocWar);

        Assert.Equal((true, 0.3f), tracker.AddTotleDamage(7500L));
        Assert.Equal(3, tracker.Raid.Stage?.id);
        Assert.Equal((7500, 0.5f), ((long)tracker.totleDamage, MathF.Round(tracker.currentHpBarProgressValue, 2)));

        tracker.Finish();
        tracker.AddTotleDamage(500L);
        tracker.Update();
        Assert.Equal((7500, 4), ((long)tracker.totleDamage, tracker.awardBoxCount));
    }

    [Fact]
    public void TheShownDamageArrivesOnTheWeekdaysOwnStages()
    {
        // This day is a Sunday, which the tables hold as type 7.
        using var game = TestGame.Light(new DateTimeOffset(2027, 3, 28, 12, 0, 0, TimeSpan.Zero));
        var tracker = RocketInstanceAwardCalculate.GetInstance();
        tracker.ResetTable(LEVEL_TYPE_DESTROYBUILDING);
        var stages = tracker.tableDatas.GetTableDataList();
        // Just past the fifth stage, so the sixth is reached as well. The shown damage only climbs
        // with Update, hence the 600 frames before the awards are read.
        tracker.AddTotleDamage(stages[4].hp * 1.000001f);
        for (var frame = 0; frame < 600; frame++)
        {
            tracker.Update();
        }

        Assert.All(stages, stage => Assert.Equal(7, stage.typeId));
        Assert.Equal(stages.Take(6).Select(stage => stage.id), tracker.awardIDList);
    }
}
