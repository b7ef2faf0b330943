using Game.Events.PurchaseEvents;

namespace Game.Events.Sheep;

/// <summary>The roulette of the sheep event.</summary>
public sealed class UIPurchaseEventSheepRouletteView : PurchaseEventRouletteView
{
    protected override PurchaseEvent Event => SheepEvent.Current;
}
