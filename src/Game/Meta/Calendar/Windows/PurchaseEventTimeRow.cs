namespace Game.Meta;

/// <summary>The first window of an event, in UTC, and the days after which it comes again.</summary>
[Table("purchase_event_time")]
public sealed record PurchaseEventTimeRow(
    int ID, ActivityTimeProxy.ActivityType ActivityType, string StartTime, string EndTime, int RepeatDays, string Parameter1, int RankID)
{
    public Recurrence Recurrence { get; } = new(TimeHelper.ParseDataTime(StartTime), RepeatDays);

    public long Seconds { get; } = TimeHelper.ParseDataTime(EndTime) - TimeHelper.ParseDataTime(StartTime);
}
