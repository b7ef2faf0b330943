using Scheduler;

namespace Game.Core;

/// <summary>Timers that end with their owner. Dispose the returned timer to stop it earlier.</summary>
public static class ScopeTimers
{
    private const long OneSecond = 1000;

    /// <summary>Runs <paramref name="action"/> once after the delay.</summary>
    public static Entry After(this Scope owner, long milliseconds, Action action, TimeType clock = TimeType.LocalTimeIngorePause) =>
        Start(owner, milliseconds, 0, 1, (_, _) => action(), clock, action);

    /// <summary>Runs <paramref name="action"/> at the end of every period, but not for each of a long row of missed ones.</summary>
    public static Entry Every(this Scope owner, long milliseconds, Action action, TimeType clock = TimeType.LocalTimeIngorePause)
    {
        var timer = Start(owner, milliseconds, milliseconds, 0, (_, _) => action(), clock, action);
        timer.SkipsWhenLate = true;
        return timer;
    }

    public static Entry EverySecond(this Scope owner, Action action, TimeType clock = TimeType.LocalTimeIngorePause) =>
        owner.Every(TimeHelper.MillisecondsPerSecond, action, clock);

    /// <summary>Reports the seconds left: <paramref name="seconds"/> on the next frame, then one less each second down to 0.</summary>
    public static Entry CountDown(this Scope owner, long seconds, Action<int> onTick, TimeType clock = TimeType.LocalTimeIngorePause)
    {
        var ticks = (int)Math.Clamp(seconds + 1, 1, int.MaxValue);
        return Start(owner, 0, OneSecond, ticks, (_, left) => onTick(left), clock, onTick);
    }

    private static Entry Start(Scope owner, long delay, long period, int count, Callback callback, TimeType clock, Delegate named) =>
        Scheduler.Scheduler.GetInstance().Add(delay, period, count, callback, null, clock, named.Method.Name, owner);
}
