using System.Globalization;

namespace Game.Events.Sprint;

/// <summary>The sprint calendar. It keeps nothing: the id of a run tells its row and which repeat of that row it is.</summary>
public static class SprintTimeProxy
{
    public const int IdsPerRepeat = 100;

    /// <summary>The running or next run of every row, by start.</summary>
    public static IEnumerable<ActivityTimeData> Calendar =>
        Rows<SprintTimeRow>.All.Select(Upcoming).Where(run => !run.IsOver).OrderBy(run => run.startTime);

    public static ActivityTimeData? GetActivityTimeData(int id) =>
        Rows<SprintTimeRow>.Find(id % IdsPerRepeat) is { } row ? Run(row, id / IdsPerRepeat) : null;

    public static List<ActivityTimeData> GetCurrentActivity() => [.. Calendar.Where(run => run.IsInTime && IsOffered(run))];

    public static List<ActivityTimeData> GetPreviewActivity() => [.. Calendar.Where(run => run.IsInPreview && IsOffered(run))];

    /// <summary>Whether the player has nothing to gain in a type of sprint: its feature is closed, or they have reached its top.</summary>
    public static bool IsCompleted(SprintType type)
    {
        var systems = SystemsManager.GetInstance();
        return type switch
        {
            SprintType.Equipment => systems.PropGrowthSystem.HasAllPropAndMaxLevel(GameConstants.PROP_TYPE_EQUIPMENT),
            SprintType.Partner => systems.PropGrowthSystem.HasAllPropAndMaxLevel(GameConstants.PROP_TYPE_PARTNER),
            SprintType.Skill => systems.PropGrowthSystem.HasAllPropAndMaxLevel(GameConstants.PROP_TYPE_SKILL),
            SprintType.Remmant => systems.Remain.HasAllAndMaxLevel(),
            SprintType.Purchase => TraitProxy.GetInstance().HasAllAndMaxLevel(),
            SprintType.Level => LevelHelper.GetInstance().CurrentEpisodeIDOfMainType >= SprintTables.Tasks(type).Max(task => task.Task),
            SprintType.Gem => systems.socketGemSystem.HasAllAndMaxLevel(),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No such type of sprint."),
        };
    }

    private static bool IsOffered(ActivityTimeData run) => run.Row.IsUnlocked && !IsCompleted(run.activityType);

    private static ActivityTimeData Upcoming(SprintTimeRow row)
    {
        var first = Run(row, 0);
        return first.IsOver && row.RepeatDays > 0 ? Run(row, (int)(-first.LeftTime / Period(row)) + 1) : first;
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
