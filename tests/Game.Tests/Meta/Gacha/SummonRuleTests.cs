/*
 * Checks the rules behind summoning, without its screens: which qualities can be drawn, how
 * summons turn into levels and how video summons grow and rest. The game starts at a fixed time,
 * and the tests move the clock or the count of days themselves.
 */
using static Game.Config.GameConstants;
using static Game.Meta.SummonSystemTableDatas;

namespace Game.Tests;

public sealed class SummonRuleTests : IDisposable
{
    private const int Gear = PROP_TYPE_EQUIPMENT;

    private readonly TestGame _game = TestGame.Light(new DateTimeOffset(2027, 3, 27, 12, 0, 0, TimeSpan.Zero));

    private static SummonSystem Summons => SummonSystem.GetInstance();

    private static SummonProxy Store => SummonProxy.GetInstance();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("10,0,5", new[] { 1, 3 }, 1)]
    [InlineData("10,abc,5", new[] { 1, 3 }, 3)]
    [InlineData(",10,,5", new[] { 1, 2 }, 2)]
    [InlineData("0,0", new[] { -1 }, 1)]
    public void OnlyQualitiesWithAWeightAreDrawn(string weights, int[] drawn, int best)
    {
        TableDatas.LoadCsv(TableName, $"ID,ItemType,Level,Weight,Quality\n1,1,1,\"{weights}\",3");

        // 300 draws make it practically certain that each quality with a weight turns up. Empty
        // entries are dropped, so ",10,,5" gives qualities 1 and 2, and without any weight the
        // result is -1.
        Assert.Equal(drawn, Enumerable.Range(0, 300).Select(_ => Summons.GetRandomQuality(Gear)).Distinct().Order());
        Assert.Equal(best, Summons.GetCurrentSummonTableData(Gear)!.BestQuality);
    }

    [Theory]
    [InlineData(29, 1, 29)]
    [InlineData(95, 3, 5)]
    [InlineData(6000, 12, 60)]
    public void SummonsCarryOverThroughSeveralLevelsAndPileUpAtTheLast(int summons, int level, int rest)
    {
        Store.AddSummonTimes(Gear, summons);
        // One call climbs through all the levels that are paid for: 95 summons use up 90 for two
        // levels and keep 5.
        Summons.CheckSummonUpgrade();

        Assert.Equal((level, rest), Store.GetSummonLevelAndTimes(Gear));
    }

    [Fact]
    public void VideoSummonsGrowRestAndComeBackWithTheDay()
    {
        Store.AddSummonAdPlayTimes(Gear, 1);
        Assert.Equal((6, 7, true), (Summons.GetSummonAdTimes(Gear), Summons.GetNextSummonAdTimes(Gear), Summons.SummonAdInCD(Gear, out _)));

        _game.Skip(TimeSpan.FromSeconds(301));
        Assert.True(Summons.VideoSummonIsInteractable(Gear));
        // After 31 videos the growing number, 6 and then 7, has stopped at 15.
        Store.AddSummonAdPlayTimes(Gear, 30);
        Assert.Equal((true, "0/2", 15), (Summons.ReachUpperlimit_SummonAd(Gear, out var left), left, Summons.GetSummonAdTimes(Gear)));

        TimeProxy.GetInstance().AddPlayedDays();
        Assert.True(Summons.VideoSummonIsInteractable(Gear));
    }
}
