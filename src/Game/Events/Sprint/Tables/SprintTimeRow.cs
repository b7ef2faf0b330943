namespace Game.Events.Sprint;

/// <summary>A sprint of the calendar. With <paramref name="RepeatDays"/> it comes round again after so many days, for ever.</summary>
/// <param name="StartTime">
/// A date and time in UTC or, for <see cref="SinceFirstPlay"/>, a number of days, a comma and a time of day.
/// </param>
/// <param name="PreviewTime">How many seconds ahead it is announced; 0 for always.</param>
[Table("sprint_time")]
public sealed record SprintTimeRow(
    int ID, int TimeType, SprintType ActivityType, string StartTime, string EndTime, int RepeatDays, int PreviewTime, int TokenType,
    [Field("Tit_text")] string NameKey, [Field("Task_text")] string TaskNameKey, string Emblem, string Runner, string Sky)
{
    public const int SinceFirstPlay = 1;
    public const int ByDate = 2;

    public bool IsUnlocked => TimeType switch
    {
        SinceFirstPlay => SystemManagement.IsSystemOpen(SystemIds.SprintFirstKind),
        ByDate => SystemManagement.IsSystemOpen(SystemIds.SprintSecondKind),
        _ => true,
    };
}
