namespace Game.Meta;

/// <summary>The UTC windows of the events that all players share. Every run of a row is a window with an id of its own.</summary>
public sealed class ActivityTimeProxy : SingletonObject<ActivityTimeProxy>
{
    /// <summary>A window's id is its row's id times this, plus the number of the run.</summary>
    public const int RunsPerRow = 10000;

    private const int BlocWarResultDaysConfig = 454;

    private readonly Dictionary<int, ActivityTimeData> _windows = [];

    public enum ActivityType
    {
        /// <summary>The monster stomp.</summary>
        Purchase = 1,
        RiReGame = 2,
        Sheep = 3,
        BlocWar = 4,

        // The table may hold these, but nothing asks for them.
        CRAZY_PARTY = 5,
        BattleDrop = 6,
        FishUp = 7,
    }

    private static long Now => TimeProxy.GetInstance().EventTime;

    public ActivityTimeData? GetActivityTimeData(int id) =>
        Rows<PurchaseEventTimeRow>.Find(id / RunsPerRow) is { } row ? Window(row, id % RunsPerRow) : null;

    public ActivityTimeData? GetActivityTimeData(ActivityType type, int id) =>
        GetActivityTimeData(id) is { } window && window.activityType == type ? window : null;

    public ActivityTimeData? GetCurrentActivity(ActivityType type, bool useCloseTime = false) =>
        Earliest(type, isNext: false, useCloseTime);

    public ActivityTimeData? GetNextActivityData(ActivityType type) => Earliest(type, isNext: true, useCloseTime: false);

    /// <summary>How many runs of the given kinds have started by now and did not end before a moment.</summary>
    public int CountRuns(long since, params ReadOnlySpan<ActivityType> types)
    {
        var count = 0;
        foreach (var row in Rows<PurchaseEventTimeRow>.All)
        {
            var run = types.Contains(row.ActivityType) ? row.Recurrence.RunAt(Now) : -1;
            for (; run >= 0 && Window(row, run) is var window && window.endTime >= since; run--)
            {
                count += window.startTime <= Now ? 1 : 0;
            }
        }

        return count;
    }

    public bool IsActivityInTime(int id, bool useCloseTime = false) =>
        GetActivityTimeData(id) is { } window && window.startTime < Now && window.IsInActTime(useCloseTime);

    /// <summary>
    /// The season of the player's day, counted from the first play; -1 after the last. Between two seasons it is the next, or with
    /// <paramref name="overReturnLast"/> the one before.
    /// </summary>
    public int GetCurrentPassID(bool overReturnLast)
    {
        var firstMidnight = TimeHelper.ConvertDT2Long(TimeProxy.GetInstance().ZeroTime_FirstPlayDay);
        var day = (TimeHelper.GetTimeStamp() - firstMidnight) / (double)TimeHelper.SecondsPerDay;
        var seasons = Rows<LatestPassInfo>.All;
        var season = overReturnLast
            ? seasons.Where(pass => pass.Start < day).MaxBy(pass => pass.Start)
            : seasons.Where(pass => day < pass.Close).MinBy(pass => pass.Close);
        return season == null || day > seasons.MaxBy(pass => pass.Start)!.Close ? -1 : UIHelper.ParseInt(season.Id);
    }

    private ActivityTimeData? Earliest(ActivityType type, bool isNext, bool useCloseTime)
    {
        ActivityTimeData? earliest = null;
        var rows = Rows<PurchaseEventTimeRow>.All;
        for (var i = 0; i < rows.Count; i++)
        {
            var run = rows[i].Recurrence.RunAt(Now);
            var window = Window(rows[i], isNext && rows[i].Recurrence.StartOf(run) < Now ? run + 1 : run);
            var fits = window.activityType == type && (isNext ? window.startTime >= Now : window.IsInActTime(useCloseTime));
            if (fits && (earliest == null || window.startTime < earliest.startTime))
            {
                earliest = window;
            }
        }

        return earliest;
    }

    private ActivityTimeData Window(PurchaseEventTimeRow row, int run)
    {
        var id = (row.ID * RunsPerRow) + run;
        if (!_windows.TryGetValue(id, out var window))
        {
            var start = row.Recurrence.StartOf(run);
            var resultDays = row.ActivityType == ActivityType.BlocWar ? BaseConfig.Float(BlocWarResultDaysConfig) : 0;
            var close = start + row.Seconds + (long)(resultDays * TimeHelper.SecondsPerDay);
            _windows[id] = window = new ActivityTimeData(id, row.ActivityType, start, start + row.Seconds, close, row.Parameter1,
                row.RankID);
        }

        return window;
    }

    /// <summary>One run of an event. Between its end and its close the results are shown.</summary>
    public sealed record ActivityTimeData(
        int id, ActivityType activityType, long startTime, long endTime, long closeTime, string Parameter1, int rankid)
    {
        public bool IsInActTime(bool useCloseTime = false) => startTime <= Now && GetLastTime(useCloseTime) > 0;

        public bool IsInEndCloseTime() => endTime <= Now && Now < closeTime;

        public long GetLastTime(bool useCloseTime = false, bool useUtc = true) =>
            (useCloseTime ? closeTime : endTime) - (useUtc ? Now : TimeHelper.GetTimeStamp());

        public int GetBlocWarParameter() => UIHelper.ParseInt(Parameter1);
    }
}
