/*
 * Runs the calendar of the table-driven activities, in which a period has at most one current run,
 * stored in Data.ActivityDatas and wrapped in a bundle in _bundles. Init drops expired runs, takes
 * each period through HandlePeriod and only then starts to listen. From there Update compares the
 * bundles with the clock every second, and Enter posts the changes of state. Entering CLOSE
 * removes the run and calls HandlePeriod again, which may start the next activity within the same
 * call. Shop and tickets work on the same bundles and the same Data.
 */
using static Game.Meta.ActivityState;

namespace Game.Meta;

/// <summary>The calendar of the table-driven activities. It reads the clock once a second and announces every change of state.</summary>
public sealed partial class ActivitySystem : ArchiveStore<ActivitySystem, RTSActivitySystemData>
{
    public const string Location_GamingActivity = "1";
    public const string Location_RechargeActivity = "2";

    private const int Hour = TimeHelper.SecondsPerHour;

    /// <summary>
    /// Keyed by period id, not by activity id. The bundle of a finished run stays here in CLOSE
    /// until another takes its key.
    /// </summary>
    private readonly OrderedDictionary<string, ActivityBundle> _bundles = [];

    public IReadOnlyDictionary<string, ActivityBundle> ActivityBundles => _bundles;

    /// <summary>The same in their order, for a search that must not allocate.</summary>
    public IReadOnlyList<ActivityBundle> Bundles => _bundles.Values;

    /// <summary>The period that a feature unlock opened last.</summary>
    public string TutorialPeriodId { get; set; } = "";

    /// <summary>The activity whose level is being played.</summary>
    public ActivityBundle? curActivityBundle { get; set; }

    public int CurLevelMode => curActivityBundle?.activityData.levelMode ?? 0;

    // After the stores of its activities, which must hear that a run has expired.
    [GameStep(GamePhase.StartUp, 14, 5)]
    public void Init()
    {
        var now = TimeHelper.GetTimeStamp();
        // ToList makes a copy first, since Remove deletes from the dictionary being searched.
        // Doing this before the loop below lets a freed period start its next activity at once.
        foreach (var (_, run) in Data.ActivityDatas.Where(run => IsExpired(run.Value, now)).ToList())
        {
            Remove(run);
        }

        foreach (var period in Rows<PeriodInfo>.All)
        {
            HandlePeriod(period, now);
        }

        BattleHooks.GetInstance().EventLevelMode = () => CurLevelMode;
        DropSystem.GetInstance().Logic.Register(DropContentConditionType.Activity, id => GetActivityState($"{id}") == PLAY);
        var scope = SingletonManager.UserScope;
        scope.EverySecond(Update);
        MSG_SYSTEM_OPEN.Listen(scope, (systemId, _) => OnSystemOpen(systemId));
        MSG_EPISODE_JUDGE.Listen(scope, (_, judgement) => OnEpisodeJudge(judgement));
        MSG_PAST_DAYS.Listen(scope, OnPastDays);
    }

    public ActivityBundle? GetActivityBundle(string activityId) =>
        _bundles.Values.FirstOrDefault(bundle => bundle.activityInfo.Id == activityId);

    public ActivityState GetActivityState(string activityId) => GetActivityBundle(activityId)?.activityState ?? CLOSE;

    public ActivityBundle? GetActivityBundle(ActivityType type) =>
        _bundles.Values.FirstOrDefault(bundle => bundle.activityInfo.activityType == type);

    /// <summary>
    /// Unlike the search by type alone, this passes over bundles in other states, which matters
    /// when two periods hold activities of one type.
    /// </summary>
    public ActivityBundle? GetPlayingActivityBundle(ActivityType type)
    {
        foreach (var (_, bundle) in _bundles)
        {
            if (bundle.activityState == PLAY && bundle.activityInfo.activityType == type)
            {
                return bundle;
            }
        }

        return null;
    }

    /// <summary>The running activity of a type, as the period that its products are for.</summary>
    public static long SalePeriodOf(ActivityType type) =>
        GetInstance().GetPlayingActivityBundle(type) is { LeftTime: > 0 } bundle ? bundle.activityData.playTimestamp : EventRun.Over;

    public string GetActivityIdForBI() =>
        string.Concat(_bundles.Values.Where(bundle => bundle.activityState == PLAY).Select(bundle => $"{bundle.activityInfo.Id}&"));

    /// <summary>True at the first look at a run.</summary>
    public bool OnShowInfo(ActivityBundle bundle)
    {
        if (bundle.activityData.showInfoCount > 0)
        {
            return false;
        }

        bundle.activityData.showInfoCount = 1;
        Data.SetDirty();
        return true;
    }

    public override void ChangeUser()
    {
        _bundles.Clear();
        (TutorialPeriodId, curActivityBundle) = ("", null);
    }

    /// <summary>Puts an activity into play out of turn, for looking at its screens.</summary>
    internal ActivityBundle StartNow(string activityId)
    {
        if (GetActivityBundle(activityId) is { IsOpen: true } running)
        {
            return running;
        }

        var period = Rows<PeriodInfo>.All.First(period => period.periodLibrary.Contains(activityId));
        var now = TimeHelper.GetTimeStamp();
        // Fresh progress replaces what the player had in this period, with this turn already
        // counted.
        Data.PeriodDatas[period.Id] = new PeriodData { Id = period.Id, times = 1, openTimestamp = now };
        // The copy leaves the table row untouched. Without a preview, a period that is not dated
        // begins its play at now.
        Start(period with { trailer = 0 }, Rows<ActivityInfo>.Get(activityId), now);
        return _bundles[period.Id];
    }

    /// <summary>
    /// A run whose activity has left the table counts as expired too. Permanent activities are
    /// spared the clock test, but not the end time.
    /// </summary>
    private static bool IsExpired(ActivityData run, long now) => run.endTimestamp <= now
        || Rows<ActivityInfo>.Find(run.Id) is not { } info || (!info.IsPermanent && WrongClock.HoldsUp(run.beginTimestamp));

    private static ActivityData NewRun(PeriodInfo period, ActivityInfo info, long now)
    {
        var isDated = period.periodType == PeriodType.DATE;
        // With trailer 24, process 72 and cd 24, an undated run plays from now + 86400, cools down
        // from now + 345600 and ends at now + 432000. A dated one takes start and cool-down from
        // its period, with the preview added to the start, and has no end that the clock could
        // reach. The casts to long keep large hour counts from overflowing.
        var play = (isDated ? TimeHelper.ParseDataTime(period.StartTime) : now) + ((long)period.trailer * Hour);
        var coolDown = isDated ? TimeHelper.ParseDataTime(period.EndTime) : play + ((long)period.process * Hour);
        return new ActivityData
        {
            Id = info.Id,
            periodId = period.Id,
            beginTimestamp = isDated ? 0 : now,
            playTimestamp = play,
            cdTimestamp = coolDown,
            endTimestamp = isDated ? long.MaxValue : coolDown + ((long)period.cd * Hour),
            seed = NewSeed(),
            refreshTimestamp = play + ((long)ActivityConfig.SHOP_REFRESH_HOURS * Hour),
        };
    }

    /// <summary>The next activity of the library that the player can take part in.</summary>
    private static ActivityInfo? TakeNext(PeriodInfo period, PeriodData progress)
    {
        // One lap at most, so an empty library gives null before the modulo could divide by zero.
        // The index also moves past skipped activities and is not wrapped itself: with 3 entries,
        // index 4 takes entry 1 and becomes 5.
        for (var tries = 0; tries < period.periodLibrary.Length; tries++)
        {
            var info = Rows<ActivityInfo>.Get(period.periodLibrary[progress.index++ % period.periodLibrary.Length]);
            if (info.Needs == "" || SystemManagement.IsSystemOpen(info.Needs))
            {
                return info;
            }
        }

        return null;
    }

    private void HandlePeriod(PeriodInfo period, long now)
    {
        if (!Data.PeriodDatas.TryGetValue(period.Id, out var progress))
        {
            Data.PeriodDatas[period.Id] = progress = new PeriodData { Id = period.Id };
        }

        // A period that has opened once stays open, even if its feature is locked again.
        if (progress.openTimestamp == 0 && !SystemManagement.IsSystemOpen(period.systemOpenId))
        {
            return;
        }

        progress.openTimestamp = progress.openTimestamp == 0 ? now : progress.openTimestamp;
        // The order of the cases counts: a stored run goes on, otherwise a free turn starts a new
        // one, and only then may the last run come back. TakeNext moves the index, so it is asked
        // only while turns are left.
        if (Data.ActivityDatas.TryGetValue(period.Id, out var run))
        {
            Place(period, new ActivityBundle(Rows<ActivityInfo>.Get(run.Id), run), now);
        }
        else if (progress.times < period.times && TakeNext(period, progress) is { } info)
        {
            progress.times++;
            Start(period, info, now);
        }
        else if (progress.lastRun is { } last && now >= last.playTimestamp && !IsExpired(last, now))
        {
            // Only a clock that was ahead has ended it.
            Data.ActivityDatas[period.Id] = last;
            // Place instead of Start, so that the run goes on with its counts and credit, and no
            // turn is used.
            Place(period, new ActivityBundle(Rows<ActivityInfo>.Get(last.Id), last), now);
        }

        Data.SetDirty();
    }

    private void Start(PeriodInfo period, ActivityInfo info, long now)
    {
        var run = Data.ActivityDatas[period.Id] = NewRun(period, info, now);
        if (GameConstants.CURRENCY_TYPE_LONG_COUNT_GROUP.Contains(info.creditId))
        {
            CoinProxy.GetInstance().ResetValue(info.creditId);
        }

        // Posted before Place, so that listeners are told to clear their data before they hear of
        // the new run's state.
        MSG_ACTIVITY_CLEAR_DATA.Post(info);
        Place(period, new ActivityBundle(info, run), now);
    }

    private void Place(PeriodInfo period, ActivityBundle bundle, long now)
    {
        bundle.activityData.location = period.location;
        // Must come before Enter: listeners can then find the bundle, and a CLOSE inside Enter may
        // already put the next one under this key.
        _bundles[period.Id] = bundle;
        Enter(bundle, bundle.StateAt(now), now);
    }

    private void Update()
    {
        var now = TimeHelper.GetTimeStamp();
        // By index, because Enter can put a new bundle at this place during the pass. The local
        // variable keeps the old one, which has then reached CLOSE, so its loop ends.
        for (var i = 0; i < _bundles.Count; i++)
        {
            // One state at a time, so that a computer that slept through a state still hears of it; never back with the clock.
            var bundle = _bundles.GetAt(i).Value;
            var state = WrongClock.HoldsUp(bundle.activityData.beginTimestamp) ? CLOSE : bundle.StateAt(now);
            // Relies on the values of ActivityState rising in the order in which a run goes
            // through them.
            while (bundle.activityState < state)
            {
                Enter(bundle, bundle.activityState + 1, now);
            }

            if (bundle.activityState == PLAY && now >= bundle.activityData.refreshTimestamp)
            {
                UpdateShop(bundle, now);
            }
        }
    }

    private void Enter(ActivityBundle bundle, ActivityState state, long now)
    {
        bundle.activityState = state;
        MSG_ACTIVITY_CHANGE_STATE.Post(bundle.PeriodId, state);
        switch (state)
        {
            case PLAY:
                // Also posted when a stored run that is in PLAY is placed at start-up, so
                // listeners can hear it more than once per run.
                MSG_ACTIVITY_START.Post(bundle, state);
                if (bundle.activityInfo.activityType == ActivityType.DAY7TASK)
                {
                    SevenDaysTaskSystem.GetInstance().OnSystemOpen(bundle.activityData.playTimestamp);
                }

                break;
            case CD:
                MSG_ACTIVITY_END.Post(bundle);
                break;
            case CLOSE:
                // Remove has to come first: HandlePeriod would otherwise find the ended run in the
                // data and place it again.
                Remove(bundle.activityData);
                HandlePeriod(Rows<PeriodInfo>.Get(bundle.PeriodId), now);
                break;
        }
    }

    // What a wrong clock has begun does not use up its turn, or an activity that comes only once would be lost.
    private void Remove(ActivityData run)
    {
        Data.ActivityDatas.Remove(run.periodId);
        if (!Data.PeriodDatas.TryGetValue(run.periodId, out var progress))
        {
            return;
        }

        if (WrongClock.HasBegun(run.beginTimestamp))
        {
            progress.times--;
        }
        else
        {
            progress.lastRun = run;
        }
    }

    private void OnSystemOpen(string systemId)
    {
        foreach (var period in Rows<PeriodInfo>.All.Where(period => period.systemOpenId == systemId && !_bundles.ContainsKey(period.Id)))
        {
            // The news of an open feature comes again and again, and a period whose turns are used up has not just opened.
            TutorialPeriodId = Data.PeriodDatas[period.Id].openTimestamp == 0 ? period.Id : TutorialPeriodId;
            // Has to follow the look at openTimestamp above, since this call sets it.
            HandlePeriod(period, TimeHelper.GetTimeStamp());
        }
    }

    private void OnEpisodeJudge(int judgement)
    {
        if (curActivityBundle != null && judgement == GameConstants.LEVEL_ARE_JUDGE_SUCCESS)
        {
            curActivityBundle.activityData.levelMode++;
            Data.SetDirty();
        }

        curActivityBundle = null;
    }

    private void OnPastDays(int days)
    {
        foreach (var run in _bundles.Values.Where(bundle => !bundle.activityInfo.IsPermanent).Select(bundle => bundle.activityData))
        {
            run.buyTicketCount = 0;
            // A day count below 1 counts as 1, and level 1 is the floor: level 5 after 2 days
            // becomes 3, level 2 after 4 days becomes 1.
            run.levelMode = Math.Max(1, run.levelMode - Math.Max(1, days));
        }

        Data.SetDirty();
    }
}
