using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The hub of the sheep event.</summary>
public sealed class UIPurchaseEventSheepMainView : PurchaseEventMainView
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
