using System.Globalization;

namespace Game.Events.Sprint;

/// <summary>The sprint calendar. It keeps nothing: the id of a run tells its row and which repeat of that row it is.</summary>
public static class SprintTimeProxy
{
    public const int IdsPerRepeat = 100;

    /// <summary>What a sprint counts. The number picks the type's columns in the sprint tables.</summary>
    public enum ActivityType
    {
        None = 0,
        Equipment = 1,
        Partner = 2,
        Skill = 3,

        /// <summary>Relic dust spent.</summary>
        Remmant = 4,

        /// <summary>Trait points spent.</summary>
        Purchase = 5,

        /// <summary>The farthest main level won.</summary>
        Level = 6,

        /// <summary>Silver stars spent.</summary>
        Gem = 7,
    }

    /// <summary>The running or next run of every row, by start.</summary>
    public static IEnumerable<ActivityTimeData> Calendar =>
        Rows<SprintTimeRow>.All.Select(Upcoming).Where(run => run.endTime > Now).OrderBy(run => run.startTime);

    private static long Now => TimeProxy.GetInstance().EventTime;

    public static ActivityTimeData? GetActivityTimeData(int id) =>
        Rows<SprintTimeRow>.Find(id % IdsPerRepeat) is { } row ? Run(row, id / IdsPerRepeat) : null;

    public static List<ActivityTimeData> GetCurrentActivity() => [.. Calendar.Where(run => run.startTime <= Now)];

    /// <summary>What is announced now and has something to gain for the player.</summary>
    public static List<ActivityTimeData> GetPreviewActivity() => [.. Calendar.Where(run =>
        GetPreviewLeftTime(run.id) > 0 && run.Row.IsUnlocked && !SprintProxy.GetInstance().CanOpenActivity(run.activityType))];

    /// <summary>The next run to start, whether or not the player may take part.</summary>
    public static ActivityTimeData? GetNextActivityData() => Calendar.FirstOrDefault(run => run.startTime > Now);

    public static bool IsActivityInTime(int id) => GetActivityTimeData(id) is { } run && run.startTime <= Now && Now < run.endTime;

    public static bool IsActivityOverTime(int id) => GetActivityTimeData(id) is { } run && run.endTime <= Now;

    /// <summary>The seconds to the end, negative after it; -1 for an unknown sprint.</summary>
    public static long GetLeftTime(int id) => GetActivityTimeData(id) is { } run ? run.endTime - Now : -1;

    /// <summary>The seconds to the start; 0 unless the sprint is announced.</summary>
    public static long GetPreviewLeftTime(int id)
    {
        var run = GetActivityTimeData(id);
        return run != null && Now < run.startTime && (run.Row.PreviewTime <= 0 || run.startTime - run.Row.PreviewTime < Now)
            ? run.startTime - Now
            : 0;
    }

    public static string GetStart_EndTime(int id) => GetActivityTimeData(id) is { } run
        ? $"{TimeHelper.ConvertLong2DT(run.startTime):MM-dd}/{TimeHelper.ConvertLong2DT(run.endTime):MM-dd}"
        : "";

    /// <summary>Whether the score of a sprint is a big number.</summary>
    public static bool GetTokenType(int id) => Rows<SprintTimeRow>.Find(id % IdsPerRepeat) is { TokenType: SprintTimeRow.BigNumber };

    private static ActivityTimeData Upcoming(SprintTimeRow row)
    {
        var first = Run(row, 0);
        return first.endTime <= Now && row.RepeatDays > 0 ? Run(row, (int)((Now - first.endTime) / Period(row)) + 1) : first;
    }

    private static ActivityTimeData Run(SprintTimeRow row, int repeat)
    {
        var shift = repeat * Period(row);
        return new ActivityTimeData(row.ID + (repeat * IdsPerRepeat), row, Moment(row, row.StartTime) + shift,
            Moment(row, row.EndTime) + shift);
    }

    private static long Period(SprintTimeRow row) => (long)row.RepeatDays * TimeHelper.SecondsPerDay;

    private static long Moment(SprintTimeRow row, string cell) => row.TimeType == SprintTimeRow.SinceFirstPlay
        ? TimeHelper.ConvertDT2Long(TimeProxy.GetInstance().ZeroTime_FirstPlayDay
            + TimeSpan.Parse(cell.Replace(',', '.'), CultureInfo.InvariantCulture))
        : TimeHelper.ParseDataTime(cell);
}
