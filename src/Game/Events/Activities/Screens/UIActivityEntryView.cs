/// <summary>The main screen's button to the list of activities.</summary>
public sealed class UIActivityEntryView : EntranceEntry
{
    protected override bool HasRedpoint => ActivitySystem.GetInstance().ActivityBundles.Values
        .Any(static bundle => bundle.activityInfo.activityType != ActivityType.WEEKLY && ActivityScreens.HasRedpoint(bundle));
}
