namespace Game.Events.Activities;

/// <summary>The kind of party whose rules are told.</summary>
public sealed class UIActivityCrazyPartyHelperModel(ActivityType activityType) : UIModel
{
    public ActivityType activityType { get; } = activityType;
}
