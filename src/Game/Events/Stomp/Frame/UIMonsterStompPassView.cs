using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The pass of the monster stomp.</summary>
public sealed class UIMonsterStompPassView : PurchaseEventPassView
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;
}
