namespace Game.Meta;

/// <summary>A slot of the calendar, which runs the activities of its library in turn. Preview, play and cool-down are in hours.</summary>
[Table("activity_cycle")]
public sealed record PeriodInfo(
    string Id,
    string location,
    [Field("SystemOpen")] string systemOpenId,
    PeriodType periodType,
    int trailer,
    int process,
    int cd,
    int times,
    string[] periodLibrary,
    string StartTime = "",
    string EndTime = "");
