/*
 * Checks that stopping a watch returns its measured time and resets it, so a second stop reports
 * zero.
 */
using Game.Debug;

namespace Game.Tests.Debug;

public sealed class ConsumeTimeTests : IDisposable
{
    private readonly TestGame _game = TestGame.Light();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AStoppedWatchReportsItsTimeAndBeginsAgain()
    {
        // Announced beforehand, because the second Stop below reports this text.
        _game.Expect("boot: 00:00:00");
        var watch = new ConsumeTimeStatistics("boot");
        watch.Start();
        Thread.Sleep(2);
        watch.Pause();

        Assert.True(TimeSpan.Parse(watch.Stop()) >= TimeSpan.FromMilliseconds(1));
        Assert.Equal("00:00:00", watch.Stop());
    }
}
