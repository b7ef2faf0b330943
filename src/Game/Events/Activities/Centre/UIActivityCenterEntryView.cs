namespace Game.Events.Activities;

/// <summary>The main screen's button to the activity centre, which a switch keeps hidden.</summary>
public sealed class UIActivityCenterEntryView : EntranceEntry
{
    protected override bool IsAvailable => GameConstants.RechargeActivityEnable && ActivityRechargeSystem.GetInstance().Offered().Count > 0;

    protected override bool HasRedpoint => ActivityRechargeSystem.GetInstance().IsExistRedpoint_All();
}
