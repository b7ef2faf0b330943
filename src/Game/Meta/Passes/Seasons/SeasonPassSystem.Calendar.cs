/*
 * Checks every second whether the season in CurPassBundle still runs, ends it if not, and has
 * HandleTask renew the tasks of the one that does. Without a season it looks once in each new
 * minute, and at once after an end: a stored record that is still open is resumed first, and only
 * then is a run counted from the origin begun. Start sets this going once, and ChangeUser resets
 * the state so that Start works again for the next user.
 */
namespace Game.Meta;

/// <summary>Which season runs, looked at every second.</summary>
public abstract partial class SeasonPassSystem<TSelf, TModel, TInfo, TData>
{
    private bool _isStarted;
    private long _lookedInMinute;

    /// <summary>Whether the pass still follows its calendar.</summary>
    protected virtual bool IsFollowing => true;

    public override void ChangeUser() => (CurPassBundle, _isStarted, _lookedInMinute) = (null, false, 0);

    /// <summary>Ends and begins seasons as the calendar says.</summary>
    internal void HandlePass()
    {
        var now = TimeHelper.GetTimeStamp();
        if (CurPassBundle is { } last && !SeasonClock.IsOn(last.PassInfo, last.CloseTimestamp, now))
        {
            End(last, now);
        }

        // Seasons begin with a minute.
        if (CurPassBundle == null && IsFollowing && _lookedInMinute != now / TimeHelper.SecondsPerMinute)
        {
            // With now at 125 the minute is 2, so if no season is found the next look comes at
            // 180.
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

    private static bool IsOn(TData data, long now) => SeasonClock.IsOn(Rows<TInfo>.Find(data.passId), data.closeTimestamp, now);

    private void End(PassBundle season, long now)
    {
        // PassId reads CurPassBundle, so the closing is posted before the bundle is dropped; later
        // it would carry an empty id. Zeroing the minute then lets HandlePass look for a successor
        // in the same call.
        StateChanged.Post(PassId, PassState.CLOSE);
        (CurPassBundle, _lookedInMinute) = (null, 0);
        ReleaseTasks(now);
        if (season.LeftTime == 0 && Resume(now) == null)
        {
            OnClosed();
        }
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

    private PassBundle? Resume(long now) => Data.PassDatas.Values().FirstOrDefault(data => IsOn(data, now)) is { } data
        ? BundleOf(Rows<TInfo>.Get(data.passId), data, data.closeTimestamp)
        : null;

    private PassBundle? Begin(long now)
    {
        var origin = SeasonClock.OriginOf(Data);
        if (PassConfig.GetPass<TInfo>(origin, now) is not { } info)
        {
            return null;
        }

        var run = info.RunAt(origin, now)!.Value;
        if (SeasonClock.FindRecord(Data, info, origin, run) is not { } data)
        {
            // A new run replaces the record of an earlier run under the same id, so purchases and
            // claims start afresh.
            Data.PassDatas[info.Id] = data = new TData { passId = info.Id, startTimestamp = run.Start, closeTimestamp = run.Close };
            data.MakeRoom(info.PointInfo.Count);
        }

        // The bundle closes with the run, even where FindRecord left the record a later close of
        // its own.
        return BundleOf(info, data, run.Close);
    }

    private PassBundle BundleOf(TInfo info, TData data, long close) => new(info, data, close, reason, Data.SetDirty);
}
