/*
 * Checks how stored value grows in whole time steps up to a limit, and how temporary factors
 * change step and limit. The accumulator writes its progress into the shared _record, from which a
 * second aggregator can be loaded.
 */
using Game.Modes.Stronghold;

namespace Game.Tests;

public sealed class AccrualTests
{
    private const string Ad = "ad";

    private readonly RTSTimeAccumulator _record = new();
    private readonly TimeBasedAccumulator _coin;

    public AccrualTests() => _coin = new TimeBasedAccumulator(_record, () => 1f, defaultMaxValue: 10f, defaultDeltaTime: 60_000);

    /// <summary>
    /// At 150,000 two steps of 60,000 fit and the remaining 30,000 stays uncounted. At 6,000,001 a
    /// hundred steps fit but the limit keeps 10. The boost ends at 61,000, yet yields 5 instead of
    /// 3 by 180,000.
    /// </summary>
    [Theory]
    [InlineData(60_000, false, 0, 0)]
    [InlineData(150_000, false, 2, 120_000)]
    [InlineData(6_000_001, false, 10, 6_000_000)]
    [InlineData(200_000, true, 5, 180_000)]
    public void WholeStepsCountAndABoostThatEndsWhileTheGameIsClosedHoldsOn(long now, bool isBoosted, int stored, long countedUpTo)
    {
        if (isBoosted)
        {
            _coin.deltaTime.Prolong(Ad, 1000, 60_000, 2);
        }

        _coin.SetCurrentTime(now, 10f);

        Assert.Equal((stored, countedUpTo), ((int)_coin.Collect(), _record.OutputTimestamp));
        Assert.Equal((OperationData.Zero, 0), (_coin.GetValue(), _record.DeltaTime.TimeBounds.Count()));
    }

    [Fact]
    public void ABoundCountsUpToItsLastMomentAndKeepsItsValueWhenItIsLengthenedOrStartsAgain()
    {
        var bounds = _coin.maxValue;
        bounds.Prolong(Ad, 1000, 1000, 2);
        Assert.Equal([10, 20, 20, 10], new long[] { 999, 1000, 2000, 2001 }.Select(time => (int)bounds.GetValue(time).odValue));

        // Still running, so its end moves from 2000 to 3000. At 9000 it has expired and starts
        // afresh, and the factor stays 2 despite the 7.
        bounds.Prolong(Ad, 1500, 1000, 7);
        Assert.Equal((500, -500), (bounds.GetLeftTime(Ad, 2500), bounds.GetLeftTime(Ad, 3500)));
        bounds.Prolong(Ad, 9000, 1000, 7);
        Assert.Equal((10, 20), ((int)bounds.GetValue(2500).odValue, (int)bounds.GetValue(10_000).odValue));

        // The factor of a hero's element never runs out, and outlives a save.
        bounds.SetBound(TimeBoundAggregator.Element, 0, 0, 3);
        bounds.RemoveBefore(long.MaxValue);
        var loaded = new TimeBoundAggregator(_record.MaxValue, 10f, (value, factor) => value * factor);
        Assert.Equal((30, 0L), ((int)loaded.GetValue(0).odValue, loaded.GetLeftTime(Ad, 0)));
    }
}
