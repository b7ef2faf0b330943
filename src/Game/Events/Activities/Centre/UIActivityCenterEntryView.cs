namespace Game.Events.Activities;

/// <summary>The main screen's button to the activity centre, which a switch keeps hidden.</summary>
public sealed class UIActivityCenterEntryView : EntranceEntry
{
    protected override bool IsAvailable => GameConstants.RechargeActivityEnable && ActivityRechargeSystem.Bundle != null;

    protected override bool HasRedpoint => ActivityRechargeSystem.GetInstance().HasRedpoint;

    protected override void OnTap()
    {
        if (ActivityRechargeSystem.Bundle is { } bundle)
        {
            OpenView(new UIActivityModel(bundle));
        }
    }
}
