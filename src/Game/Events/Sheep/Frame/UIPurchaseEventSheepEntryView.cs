using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The main-screen button of the sheep event.</summary>
public sealed class UIPurchaseEventSheepEntryView : PurchaseEventEntry
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
