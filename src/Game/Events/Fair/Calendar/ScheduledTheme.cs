using System.Collections.Concurrent;
using static Game.Meta.ActivityState;

namespace Game.Events.Fair;

/// <summary>A theme on the player's own calendar. The table's rows come round for ever, and the ids count on from 1.</summary>
public readonly record struct ScheduledTheme(int ID)
{
    private static readonly ConcurrentDictionary<int, string> VisitKeys = [];

    public ActivityThemeTableData_Open Row => Round[(ID - 1) % Round.Count];

    /// <summary>The key of the mark that says whether the player has been inside today.</summary>
    public string VisitKey => VisitKeys.GetOrAdd(ID, static id => $"activity_theme_{id}");

    public bool IsUnvisitedToday => GetActivityState() == PLAY && SettingProxy.GetInstance().IsShowSystemEntranceRedpoint(VisitKey);

    private static IReadOnlyList<ActivityThemeTableData_Open> Round => Rows<ActivityThemeTableData_Open>.All;

    public ActivityState GetActivityState() =>
        HasBegun(CLOSE) ? CLOSE : HasBegun(CD) ? CD : HasBegun(PLAY) ? PLAY : HasBegun(PRE) ? PRE : WAIT;

    /// <summary>To the start of play while that is ahead, else to the end of the present phase; -1 once closed.</summary>
    public long GetActivityStateRemainingTime() => GetActivityState() switch
    {
        WAIT or PRE => SecondsUntil(PLAY),
        PLAY => SecondsUntil(CD),
        CD => SecondsUntil(CLOSE),
        _ => -1,
    };

    public long StartOf(ActivityState phase)
    {
        var roundSeconds = Round[^1].Boundaries[^1] - Round[0].Boundaries[PLAY - PRE];
        return Row.Boundaries[phase - PRE] + ((ID - 1) / Round.Count * roundSeconds);
    }

    public long SecondsUntil(ActivityState phase) => StartOf(phase) - ActivityThemeTableDatas.Now;

    public bool HasBegun(ActivityState phase) => SecondsUntil(phase) <= 0;
}
