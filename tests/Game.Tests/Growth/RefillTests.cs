/*
 * Pins how a refill counts whole intervals from a time stamp.
 */
namespace Game.Tests;

public sealed class RefillTests : StageTest
{
    /// <summary>
    /// After 130 seconds two intervals of 60 are due. A stamp an hour ahead waits one full
    /// interval; one thirty days ahead yields one at once.
    /// </summary>
    [Theory]
    [InlineData(59, 5, 0, 1)]
    [InlineData(130, 5, 2, 0)]
    [InlineData(6000, 5, 5, 0)]
    [InlineData(6000, 0, 0, 0)]
    [InlineData(-3600, 5, 0, 60)]
    [InlineData(-30 * TimeHelper.SecondsPerDay, 5, 1, 0)]
    public void GrowsByWholeIntervalsUpToTheCapAndOutlivesAWrongClock(long secondsAgo, long room, long grown, long secondsToNext)
    {
        var stamp = TimeHelper.GetTimeStamp() - secondsAgo;

        Assert.Equal((grown, secondsToNext), (Refill.Grown(stamp, interval: 60, room), Refill.SecondsToNext(stamp, interval: 60)));
    }
}
