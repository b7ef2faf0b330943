namespace Game.Meta;

/// <summary>The seasons and their tasks, looked at every second.</summary>
public abstract partial class SeasonPassSystem<TSelf, TModel, TInfo, TData>
{
    private const TaskModuleEnum Module = TaskModuleEnum.BattlePassTask;
    private const int DailyTasks = 3;
    private const int WeeklyTasks = 2;

    private bool _isStarted;
    private long _lookedInMinute;

    /// <summary>Whether the pass still follows its calendar.</summary>
    protected virtual bool IsFollowing => true;

    private static AllTaskProxy Tasks => AllTaskProxy.GetInstance();

    public override void ChangeUser() => (CurPassBundle, _isStarted, _lookedInMinute) = (null, false, 0);

    /// <summary>Ends and begins seasons as the calendar says.</summary>
    internal void HandlePass()
    {
        var now = TimeHelper.GetTimeStamp();
        if (CurPassBundle is { } last && !IsOn(last.PassInfo, last.CloseTimestamp, now))
        {
            StateChanged.Post(PassId, PassState.CLOSE);
            (CurPassBundle, _lookedInMinute) = (null, 0);
            ReleaseTasks(now);

            // A clock that is set to and fro ends no season for good.
            if (last.LeftTime == 0 && Resume(now) == null)
            {
                OnClosed();
            }
        }

        // Seasons begin with a minute.
        if (CurPassBundle == null && IsFollowing && _lookedInMinute != now / TimeHelper.SecondsPerMinute)
        {
            _lookedInMinute = now / TimeHelper.SecondsPerMinute;
            Look(now);
        }

        if (CurPassBundle != null)
        {
            HandleTask(CurPassBundle.PassData);
        }
    }

    protected void Start()
    {
        if (_isStarted)
        {
            return;
        }

        _isStarted = true;
        HandlePass();
        SingletonManager.UserScope.EverySecond(HandlePass);
    }

    protected virtual void OnStarted()
    {
    }

    /// <summary>Runs when a season is over, and when the calendar holds none.</summary>
    protected virtual void OnClosed()
    {
    }

    private void Look(long now)
    {
        ReleaseTasks(now);
        CurPassBundle = Resume(now) ?? Begin(now);
        if (CurPassBundle == null)
        {
            OnClosed();
            return;
        }

        StateChanged.Post(PassId, PassState.START);
        OnStarted();
    }

    private void ReleaseTasks(long now)
    {
        foreach (var (_, data) in Data.PassDatas.Where(entry => !IsOn(Rows<TInfo>.Find(entry.Key), entry.Value.closeTimestamp, now)))
        {
            data.taskIds.ForEach(id => Tasks.DeactivateTask(Module, id));
            data.taskIds.Clear();

            // A clock put right may bring the season back.
            (data.dayTaskTimestamp, data.weekTaskTimestamp) = (0, 0);
        }
    }

    // A close further off than a season is long was set by a wrong clock.
    private static bool IsOn(SeasonInfo? info, long close, long now) =>
        info != null && close > now && !WrongClock.HasMade(close - info.Length());

    // A stored season runs to its close even if the clock is set back before its start.
    private PassBundle? Resume(long now) =>
        Data.PassDatas.Values().FirstOrDefault(data => IsOn(Rows<TInfo>.Find(data.passId), data.closeTimestamp, now)) is { } data
            ? BundleOf(Rows<TInfo>.Get(data.passId), data, data.closeTimestamp)
            : null;

    private PassBundle? Begin(long now)
    {
        // The count begins later than today if the clock was ahead on that day, or is behind now. A clock that goes on is right.
        if (WrongClock.HasMade(Data.SystemTimestamp) && TimeProxy.GetInstance().HasGoneOn)
        {
            Data.SystemTimestamp = TimeHelper.GetTimeStamp_Zero();
        }

        var origin = Math.Min(Data.SystemTimestamp, TimeHelper.GetTimeStamp_Zero());
        if (PassConfig.GetPass<TInfo>(origin, now) is not { } info)
        {
            return null;
        }

        // The record of an earlier run stays until now, since a clock that was wrong may come back to it.
        var (start, close) = info.RunAt(origin, now)!.Value;
        if (!Data.PassDatas.TryGetValue(info.Id, out var data) || data.closeTimestamp < close)
        {
            Data.PassDatas[info.Id] = data = new TData { passId = info.Id, startTimestamp = start, closeTimestamp = close };
            data.MakeRoom(info.PointInfo.Count);
        }
        else if (origin == Data.SystemTimestamp)
        {
            (data.startTimestamp, data.closeTimestamp) = (start, close);
        }

        return BundleOf(info, data, close);
    }

    private PassBundle BundleOf(TInfo info, TData data, long close) => new(info, data, close, reason, Data.SetDirty);

    /// <summary>Draws new daily and weekly tasks when theirs are due.</summary>
    private void HandleTask(SeasonData data)
    {
        if (TimeProxy.GetInstance().IsDue(data.dayTaskTimestamp, TimeHelper.SecondsPerDay))
        {
            data.dayTaskTimestamp = TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerDay;
            Redraw(data, isWeekly: false, DailyTasks);
        }

        if (TimeProxy.GetInstance().IsDue(data.weekTaskTimestamp, TimeHelper.SecondsPerWeek))
        {
            data.weekTaskTimestamp = TimeHelper.GetTimeStamp_Zero() + TimeHelper.SecondsPerWeek;
            Redraw(data, isWeekly: true, WeeklyTasks);
        }
    }

    private void Redraw(SeasonData data, bool isWeekly, int count)
    {
        var over = data.taskIds.Where(id => PassBundle.TaskOf(id) is not { } task || PassBundle.IsWeekly(task) == isWeekly).ToList();
        over.ForEach(id => Tasks.DeactivateTask(Module, id));
        data.taskIds.RemoveAll(over.Contains);

        // The passes share one task module, so a task that another pass offers is left to it.
        var pool = TaskSystem.GetInstance().data.Of(Module).Cast<PassTaskTableData>()
            .Where(task => PassBundle.IsWeekly(task) == isWeekly && !Tasks.CheckTaskHasBeenActivated(Module, task.taskID))
            .Where(task => task.systemId < 0 || SystemManagement.IsSystemOpen($"{task.systemId}"))
            .ToList();
        for (var drawn = 0; drawn < count && pool.Count > 0; drawn++)
        {
            var task = Rng.Pick(pool);
            pool.RemoveAll(other => other == task || other.taskID == task.exclusive);
            data.taskIds.Add(task.taskID);
            Tasks.ActivateTask(Module, task.taskID);
        }

        Data.SetDirty();
    }
}
