namespace Game.Events.Activities;

/// <summary>The main screen's button to the list of activities.</summary>
public sealed class UIActivityEntryView : EntranceEntry
{
    protected override bool HasRedpoint => ActivitySystem.GetInstance().Bundles
        .Exists(static bundle => bundle.activityInfo.activityType != ActivityType.WEEKLY && ActivityScreens.HasRedpoint(bundle));
}
