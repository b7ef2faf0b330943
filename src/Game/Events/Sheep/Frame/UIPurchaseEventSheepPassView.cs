using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The pass of the sheep event.</summary>
public sealed class UIPurchaseEventSheepPassView : PurchaseEventPassView
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
