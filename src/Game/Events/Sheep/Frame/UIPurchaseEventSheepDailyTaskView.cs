using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The daily tasks of the sheep event.</summary>
public sealed class UIPurchaseEventSheepDailyTaskView : PurchaseEventDailyTaskView
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
