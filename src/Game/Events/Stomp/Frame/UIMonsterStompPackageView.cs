using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The chain offers of the monster stomp.</summary>
public sealed class UIMonsterStompPackageView : PurchaseEventPackageView
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;
}
