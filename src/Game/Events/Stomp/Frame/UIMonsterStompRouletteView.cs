using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The roulette of the monster stomp.</summary>
public sealed class UIMonsterStompRouletteView : PurchaseEventRouletteView
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;
}
