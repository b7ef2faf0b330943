/*
 * Tests the Scheduler and the Scope that owns timers, with time moved by hand. Pass advances the
 * clock and then calls Update once, so however much time goes by, the timers see it as a single
 * late frame. Record collects the count handed to each callback, which is the number of calls
 * still to come, or -1 for an endless timer. The cases cover catching up, pauses, ownership, a
 * change of user and failing callbacks.
 */
using Scheduler;

namespace Game.Tests;

public sealed class SchedulerTests : StageTest
{
    private readonly List<int> _counts = [];
    private readonly Scope _owner = new();

    public SchedulerTests()
    {
        // The base constructor has already run, so this replaces the debug setting made there.
        GameConstants.DEBUG_MODEL = false;
        Timers.AddListeners();
    }

    private static Scheduler.Scheduler Timers => Scheduler.Scheduler.GetInstance();

    /// <summary>
    /// The first call is due at once, so an endless timer two seconds late fires three times. With
    /// debug on, missed calls are counted but mostly not made: after 50 s, 51 of 100 are due and
    /// only the last two run, with 50 and 49 left. All 20 of the last row are due, and only the
    /// final one runs.
    /// </summary>
    [Theory]
    [InlineData(3, false, 50, new[] { 2, 1, 0 })]
    [InlineData(0, false, 2, new[] { -1, -1, -1 })]
    [InlineData(100, true, 50, new[] { 50, 49 })]
    [InlineData(20, true, 50, new[] { 0 })]
    public void ALateTimerCatchesUpInOneFrame(int count, bool debug, int secondsLate, int[] counts)
    {
        GameConstants.DEBUG_MODEL = debug;
        Timers.Schedule(0, 1000, count, Record, null, TimeType.LocalTimeIngorePause);
        Pass(secondsLate);
        Assert.Equal(counts, _counts);
    }

    [Theory]
    [InlineData(TimeType.LocalTimeIngorePause, false)]
    [InlineData(TimeType.RealTime, false)]
    [InlineData(TimeType.UpdateTimeIngorePause, false)]
    [InlineData(TimeType.LocalTimeConsiderPause, true)]
    [InlineData(TimeType.UpdateTimeConsiderPause, true)]
    public void APauseHoldsBackOnlyTheClocksThatConsiderIt(TimeType clock, bool heldBack)
    {
        // The waits add up to 0.55 s, past the 300 ms, but only 0.25 s of that lies outside the
        // pause. Clocks that consider the pause therefore fire only after the further 0.1 s, at
        // 0.35 s.
        _owner.After(300, () => Calls.Add("fired"), clock);
        Pass(0.2);
        MSG_SYSTEM_PAUSE.Post(true);
        Pass(0.3);
        MSG_SYSTEM_PAUSE.Post(false);
        Pass(0.05);
        Assert.Equal(heldBack, Calls.Count == 0);

        Pass(0.1);
        Assert.Single(Calls);
    }

    [Theory]
    [InlineData(TimeType.LocalTimeIngorePause)]
    [InlineData(TimeType.UpdateTimeIngorePause)]
    public void AnEndlessTimerWithoutPeriodFiresOnceAFrame(TimeType clock)
    {
        // A period of zero would make catching up endless, as the next call is due at the same
        // instant; one call a frame is the limit.
        Timers.Schedule(0, 0, 0, Record, null, clock);
        Pass(0.1);
        Pass(0.1);
        Assert.Equal([-1, -1], _counts);
    }

    [Fact]
    public void ACountDownRunsToZeroAndLeavesItsOwner()
    {
        _owner.CountDown(2, _counts.Add);
        Pass(10);
        // The count reached zero in the pass before, so this one must add nothing.
        Pass(1);
        Assert.Equal([2, 1, 0], _counts);
        Assert.Equal(0, _owner.Count);
    }

    [Fact]
    public void ARepeatingTimerDoesNotReplayANightOfSleep()
    {
        _owner.EverySecond(() => Calls.Add("tick"));
        // Eight hours hold 28,800 seconds, yet at most two ticks may come of them.
        Pass(8 * 3600);
        Assert.InRange(Calls.Count, 1, 2);
    }

    [Fact]
    public void TimersEndWithTheirOwnerTheirIdOrTheUser()
    {
        _owner.Every(1000, () =>
        {
            Calls.Add("owned");
            // The owner goes away inside its own callback. The timer is five seconds late at that
            // point, and the calls still due must be dropped.
            _owner.Dispose();
        });
        Timers.Unschedule(Timers.Schedule(0, 1000, 0, Record, null, TimeType.LocalTimeIngorePause));
        Pass(5);
        Timers.Schedule(0, 1000, 0, Record, null, TimeType.LocalTimeIngorePause);
        SingletonManager.ChangeUser();
        Pass(5);

        Assert.Single(Calls);
        Assert.Empty(_counts);
    }

    [Fact]
    public void AFailingCallbackKeepsItsScheduleAndStopsNoOther()
    {
        // Two calls are planned and both fail, giving two errors: a failure uses up its turn but
        // does not cancel the next, and the timer behind it still runs.
        Timers.Schedule(0, 1000, 2, Fail, null, TimeType.LocalTimeIngorePause);
        Timers.Schedule(0, 1000, 1, Record, null, TimeType.LocalTimeIngorePause);
        Pass(5);
        Assert.Equal(["Scheduler Fail Exception: broken", "Scheduler Fail Exception: broken"], Errors);
        Assert.Equal([0], _counts);
    }

    private static void Fail(object? userdata, int count) => throw new InvalidOperationException("broken");

    private void Record(object? userdata, int count) => _counts.Add(count);

    private void Pass(double seconds)
    {
        Host.Skip(TimeSpan.FromSeconds(seconds));
        Timers.Update();
    }
}
