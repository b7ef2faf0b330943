using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The hub of the monster stomp.</summary>
public sealed class UIMonsterStompMainView : PurchaseEventMainView
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;
}
