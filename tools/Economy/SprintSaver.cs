using Game.Events.Sprint;
using static Game.Config.GameConstants;
using ActivityType = Game.Events.Sprint.SprintTimeProxy.ActivityType;

namespace Economy;

/// <summary>Sprints are announced, so a sensible player keeps what they count until they run.</summary>
public sealed class SprintSaver
{
    private static readonly int Kinds = Enum.GetValues<ActivityType>().Count(type => type != ActivityType.None);

    private readonly HashSet<ActivityType> _won = [];

    /// <summary>That each kind of sprint has been run to its last task at least once.</summary>
    public Promise Promise => new("kinds of sprint run to the last task", _won.Count, Kinds, Kinds);

    private static IEnumerable<RTSSprintData> Running => SprintProxy.GetInstance().CurrentDataDic.Values;

    public static bool IsAwaited(ActivityType type) => !Running.Any(sprint => sprint.Type == type)
        && SprintTimeProxy.GetPreviewActivity().Any(run => run.activityType == type);

    public static bool IsCounted(SummonKind kind) => Running.Any(sprint => sprint.Type == kind.PropType switch
    {
        PROP_TYPE_EQUIPMENT => ActivityType.Equipment,
        PROP_TYPE_SKILL => ActivityType.Skill,
        PROP_TYPE_PARTNER => ActivityType.Partner,
        _ => ActivityType.None,
    });

    public void Note() => _won.UnionWith(Running
        .Where(sprint => sprint.GetTaskStatus(SprintTaskData.Instance.Of(sprint.Type)[^1]) != TaskStatusEnum.Processing)
        .Select(sprint => sprint.Type));
}
