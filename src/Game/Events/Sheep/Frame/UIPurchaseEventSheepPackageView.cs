using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The chain offers of the sheep event.</summary>
public sealed class UIPurchaseEventSheepPackageView : PurchaseEventPackageView
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
