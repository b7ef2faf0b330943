using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The main-screen button of the monster stomp.</summary>
public sealed class UIMonsterStompEntryView : PurchaseEventEntry
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;

    protected override void OnTap() => MonsterStompEvent.Current.Join();
}
