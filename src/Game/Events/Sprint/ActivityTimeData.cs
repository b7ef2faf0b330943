namespace Game.Events.Sprint;

/// <summary>One run of a sprint, with its times in UTC seconds.</summary>
public sealed record ActivityTimeData(int id, SprintTimeRow Row, long startTime, long endTime)
{
    public SprintTimeProxy.ActivityType activityType => Row.ActivityType;
}
