namespace Scheduler;

/// <summary>The timer service, pumped once a frame. Most callers use the shorthands of <see cref="ScopeTimers"/>.</summary>
public sealed class Scheduler : SingletonObject<Scheduler>, IChangeUser
{
    private readonly List<Entry> _entries = [];
    private readonly List<Entry> _lostRealtimeEntries = [];
    private readonly List<Entry> _updateEntries = [];
    private int _lastId;
    private bool _gamePause;
    private long _pauseStamp;
    private long _lastUpdate = TimeHelper.GetRealTimeStamp();

    /// <summary>Raised at the end of every <see cref="Update"/>.</summary>
    public event Action? OnUpdate;

    /// <summary>While set, the <see cref="TimeType.UpdateTimeConsiderPause"/> timers, which are those of the fight, stand still.</summary>
    public bool IsLevelPaused { get; set; }

    /// <summary>Calls back once after the delay and returns the timer's id, which is never 0.</summary>
    public int Schedule(long milliseconds, Action<object?> func, object? userdata, TimeType timeType, Scope? owner = null) =>
        Add(milliseconds, 0, 1, (data, _) => func(data), userdata, timeType, NameOf(func), owner).Id;

    /// <summary>
    /// Calls back after the delay and then every period, <paramref name="count"/> times, or without end when that is not positive.
    /// </summary>
    public int Schedule(
        long delayMilliseconds, long durationMilliseconds, int count, Callback func, object? userdata, TimeType timeType,
        Scope? owner = null) =>
        Add(delayMilliseconds, durationMilliseconds, count, func, userdata, timeType, NameOf(func), owner).Id;

    public void Unschedule(int id) => Find(id)?.Removed = true;

    /// <summary>A call that runs the timer's callback out of turn, with a count of -1.</summary>
    public Action GetFunc(int id)
    {
        var entry = Find(id);
        return () => entry?.Invoke(-1);
    }

    /// <summary>Sets a call that runs each time the timer is tested.</summary>
    public void SetOnUpdateFunc(int id, Action? onUpdate) => Find(id)?.OnUpdate = onUpdate;

    public void AddListeners() => GameNotifycation.GetInstance().AddEventListener(MSG_SYSTEM_PAUSE, OnGamePause);

    public void RemoveListeners() => GameNotifycation.GetInstance().RemoveEventListener(MSG_SYSTEM_PAUSE, OnGamePause);

    [GameStep(GamePhase.Frame, 1, 3)]
    public void Update()
    {
        var now = _lastUpdate = TimeHelper.GetRealTimeStamp();
        var deltaTime = Time.Delta;
        var anyFinished = false;
        _updateEntries.Clear();
        _updateEntries.AddRange(_entries);
        foreach (var entry in _updateEntries)
        {
            if (entry.Removed)
            {
                anyFinished = true;
                entry.Dispose();
                continue;
            }

            entry.Pump(now, deltaTime, _gamePause || (IsLevelPaused && entry.TimeType == TimeType.UpdateTimeConsiderPause));
        }

        if (anyFinished)
        {
            _entries.RemoveAll(static entry => entry is IWaitable { IsDone: true });
        }

        OnUpdate?.Invoke();
    }

    public void OnGamePause(bool pause)
    {
        if (pause == _gamePause)
        {
            return;
        }

        _gamePause = pause;
        if (pause)
        {
            // The game may only hear of it once the machine wakes up again.
            _pauseStamp = _lastUpdate;
            return;
        }

        var now = TimeHelper.GetRealTimeStamp();
        foreach (var entry in _entries.Where(static entry => entry.TimeType == TimeType.LocalTimeConsiderPause))
        {
            entry.Moment += now - _pauseStamp;
        }
    }

    /// <summary>Starts the <see cref="TimeType.RealTime"/> timers that were made while the clock was not valid.</summary>
    public void OnRealtimeInfoChanged(bool isValid, long curTime)
    {
        if (!isValid)
        {
            return;
        }

        _lostRealtimeEntries.ForEach(entry => entry.Moment += curTime);
        _entries.AddRange(_lostRealtimeEntries);
        _lostRealtimeEntries.Clear();
    }

    public void ChangeUser()
    {
        _entries.ForEach(static entry => entry.Dispose());
        _entries.Clear();
        OnUpdate = null;
        _gamePause = IsLevelPaused = false;
    }

    internal Entry Add(
        long delay, long duration, int count, Callback func, object? userdata, TimeType timeType, string funcName, Scope? owner)
    {
        var entry = new Entry(++_lastId, delay, duration, count, func, userdata, timeType, funcName);
        var start = timeType == TimeType.LocalTimeConsiderPause && _gamePause ? _pauseStamp : TimeHelper.GetRealTimeStamp();
        entry.Moment += start;
        (timeType == TimeType.RealTime && start <= 0 ? _lostRealtimeEntries : _entries).Add(entry);
        owner?.Add(entry);
        return entry;
    }

    private static string NameOf(Delegate func)
    {
        if (GameUtils.IsDelegateForAnonymousMethod(func))
        {
            Log.Error("Please do Not Use Anonymous Method When Using Scheduler");
        }

        return func.Method.Name;
    }

    private Entry? Find(int id) => _entries.Find(entry => entry.Id == id);
}
