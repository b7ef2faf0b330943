namespace Scheduler;

/// <summary>One timer. Disposing it stops it at once, even in the middle of catching up.</summary>
public sealed class Entry : IDisposable, IWaitable
{
    private const int PeriodsLateBeforeSkipping = 10;
    private const float MillisecondsPerSecond = 1000;

    private readonly long _duration;
    private readonly long _longestWait;
    private readonly string _funcName;
    private Callback? _func;
    private object? _userdata;
    private float _delay;
    private int _count;

    internal Entry(int id, long delay, long duration, int count, Callback func, object? userdata, TimeType timeType, string funcName)
    {
        Id = id;
        Moment = delay;
        TimeType = timeType;
        _delay = delay / MillisecondsPerSecond;
        _duration = duration;
        _longestWait = Math.Max(delay, duration);
        _count = Math.Max(count, 0);
        _func = func;
        _userdata = userdata;
        _funcName = funcName;
    }

    public int Id { get; }

    public TimeType TimeType { get; }

    /// <summary>True once the timer was stopped or has used up its firings.</summary>
    public bool Removed { get; internal set; }

    /// <summary>The next due time on the server-time clock, in milliseconds.</summary>
    internal long Moment { get; set; }

    /// <summary>Whether a timer that is far behind leaves out the periods that it has missed.</summary>
    internal bool SkipsWhenLate { get; set; }

    internal Action? OnUpdate { get; set; }

    bool IWaitable.IsDone => _func == null;

    private bool RunsOnFrameTime => TimeType is TimeType.UpdateTimeIngorePause or TimeType.UpdateTimeConsiderPause;

    private bool ConsidersPause => TimeType is TimeType.LocalTimeConsiderPause or TimeType.UpdateTimeConsiderPause;

    public void Dispose()
    {
        Removed = true;
        _func = null;
        _userdata = null;
        OnUpdate = null;
    }

    internal void Invoke(int count) => _func?.Invoke(_userdata, count);

    /// <summary>Fires once for every period that is due.</summary>
    internal void Pump(long now, float deltaTime, bool paused)
    {
        while (_func != null)
        {
            OnUpdate?.Invoke();
            if ((paused && ConsidersPause) || !(RunsOnFrameTime ? AdvanceByFrame(deltaTime) : AdvanceTo(now)))
            {
                return;
            }

            Fire();
            if (_count == 0)
            {
                Removed = true;
                return;
            }

            // An endless timer that is always due would never let the frame end.
            if (_count < 0 && (RunsOnFrameTime ? _delay < deltaTime : _duration <= 0))
            {
                return;
            }
        }
    }

    private bool AdvanceByFrame(float deltaTime)
    {
        _delay -= deltaTime;
        if (_delay >= 0)
        {
            return false;
        }

        _delay = _duration / MillisecondsPerSecond;
        CountDown(1);
        return true;
    }

    private bool AdvanceTo(long now)
    {
        if (now < 1)
        {
            return false;
        }

        if (now < Moment)
        {
            // A clock that was set back must not silence the timer until it has caught up again.
            Moment = Math.Min(Moment, now + _longestWait);
            return false;
        }

        // A sleeping computer or the debug console moves the clock by days; replaying every missed second would freeze the game.
        var lateness = now - Moment;
        var skips = _duration > 0 && lateness > PeriodsLateBeforeSkipping * _duration && (SkipsWhenLate || GameConstants.DEBUG_MODEL);
        var periods = skips ? lateness / _duration : 1;
        Moment += periods * _duration;
        CountDown(periods);
        return true;
    }

    private void CountDown(long firings) => _count = _count > 0 ? (int)Math.Max(_count - firings, 0) : -1;

    private void Fire()
    {
        try
        {
            Invoke(_count);
        }
        catch (Exception error)
        {
            Log.Error($"Scheduler {_funcName} Exception: {error.Message}");
            Log.Exception(error, _funcName);
        }
    }
}
