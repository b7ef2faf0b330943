namespace Game.Events.Sprint;

/// <summary>A sprint of the calendar. With <paramref name="RepeatDays"/> it comes round again after so many days, for ever.</summary>
/// <param name="StartTime">
/// A date and time in UTC or, for <see cref="SinceFirstPlay"/>, a number of days, a comma and a time of day.
/// </param>
/// <param name="PreviewTime">How many seconds ahead it is announced; 0 for always.</param>
/// <param name="TokenType"><see cref="BigNumber"/> for those that count in big numbers.</param>
[Table("sprint_time")]
public sealed record SprintTimeRow(
    int ID, int TimeType, SprintTimeProxy.ActivityType ActivityType, string StartTime, string EndTime, int RepeatDays, int PreviewTime,
    int TokenType, [Field("Tit_text")] string NameKey, [Field("Task_text")] string TaskNameKey, string BG, string Emblem, string Runner,
    string Sky)
{
    public const int SinceFirstPlay = 1;
    public const int ByDate = 2;
    public const int BigNumber = 2;

    public bool IsUnlocked => TimeType switch
    {
        SinceFirstPlay => SystemManagement.IsSystemOpen(SystemIds.SprintFirstKind),
        ByDate => SystemManagement.IsSystemOpen(SystemIds.SprintSecondKind),
        _ => true,
    };
}
