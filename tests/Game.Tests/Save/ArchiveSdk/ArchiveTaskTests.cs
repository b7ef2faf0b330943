/*
 * Checks KWDTimer and TaskQueue against a HeadlessHost whose frames last half a second. The timer
 * tests move the host's clock with Advance, Skip and Step and then compare what the callbacks have
 * recorded. The queue tests hand over work with RunAsync and look at the result after a single
 * Step, so they need the queued work to be finished when Step returns.
 */
namespace Game.Tests;

public sealed class ArchiveTaskTests : IDisposable
{
    private readonly HeadlessHost _host = new() { FrameSeconds = 0.5 };

    public void Dispose() => _host.Dispose();

    [Fact]
    public void ATimerCountsRealTimeButNotItsPauses()
    {
        // With Time.Scale at 0 only real time can drive the timer. It fires at 5, is paused from
        // 5.5 to 25.5 and fires 5 seconds after resuming, at 30.5. The skip then leads from 31 to
        // 43, and although more than two periods have passed since 30.5, it brings one call, not
        // two.
        var times = new List<double>();
        var timer = new KWDTimer(5, () => times.Add(Time.RealTime), isLoop: true, autoDestroyFollowScene: false);
        Time.Scale = 0;
        _host.Advance(5.5);
        timer.Pause();
        _host.Advance(20);
        timer.Resume();
        _host.Advance(5.5);
        _host.Skip(TimeSpan.FromSeconds(12));
        _host.Advance(1);
        timer.Remove();
        _host.Advance(10);

        Assert.Equal([5, 30.5, 43], times);
    }

    [Fact]
    public void ATimerOfTheSceneEndsWithItAndOneMadeByATimerStartsInTheNextFrame()
    {
        var calls = new List<string>();
        KWDTimer Once(string name, bool inScene, Action? then = null) => new(0, () =>
        {
            calls.Add(name);
            then?.Invoke();
        }, isLoop: false, inScene);
        Once("first", inScene: true, () => Once("second", inScene: true));
        _host.Step();
        // The second timer is created inside the first one's callback, and even with a delay of 0
        // it must not fire within the same step.
        Assert.Equal(["first"], calls);
        _host.Step(3);
        _ = new KWDTimer(2, () => calls.Add("never"), isLoop: true, autoDestroyFollowScene: true);
        _ = new KWDTimer(2, () => calls.Add("kept"), isLoop: false, autoDestroyFollowScene: false);
        _host.Step();

        // Destroying the node stands for the end of the scene: "never" dies with it, "kept" does
        // not, and a scene timer made afterwards must still work.
        Stage.Root.Find(KWDAutoDestroyTimerBehaviour.NodeName)!.Destroy();
        _host.Advance(10);
        Once("next scene", inScene: true);
        _host.Step(2);

        Assert.Equal(["first", "second", "kept", "next scene"], calls);
    }

    [Fact]
    public void ASerialQueueKeepsTheOrderAndOutlivesAFailure()
    {
        var (queue, seen) = (TaskQueue.CreateSerialQueue(), new List<int>());
        // The sleep lets the later tasks pile up behind it, and the exception must not stop the
        // worker that still has 100 numbers to add.
        queue.RunAsync(() => Thread.Sleep(20));
        queue.RunAsync(() => throw new InvalidOperationException());
        foreach (var number in Enumerable.Range(0, 100))
        {
            queue.RunAsync(() => seen.Add(number));
        }

        _host.Step();

        Assert.Equal(Enumerable.Range(0, 100), seen);
    }

    [Fact]
    public void AQueueHasNoMoreWorkersThanItWasGiven()
    {
        var (running, most) = (0, 0);
        var queue = new TaskQueue(2);
        for (var i = 0; i < 8; i++)
        {
            queue.RunAsync(() =>
            {
                most = Math.Max(most, Interlocked.Increment(ref running));
                Thread.Sleep(5);
                Interlocked.Decrement(ref running);
            });
        }

        _host.Step();

        Assert.InRange(most, 1, 2);
        // The tag alone decides which global queue comes back, so asking for 8 workers still
        // yields the existing one.
        Assert.Same(TaskQueue.GlobalSerialQueue, TaskQueue.CreateGlobalQueue("Global_Serial_Queue", 8));
        Assert.Equal("tag", Assert.Throws<ArgumentNullException>(() => TaskQueue.CreateGlobalQueue("", 1)).ParamName);
        Assert.Equal("max concurrent error", Assert.Throws<ArgumentOutOfRangeException>(() => new TaskQueue(0)).ParamName);
        Assert.NotNull(new TaskQueue(-3));
    }
}
