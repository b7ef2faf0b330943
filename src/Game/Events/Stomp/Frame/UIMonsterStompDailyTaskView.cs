using Game.Events.PurchaseEvents;

namespace Game.Events.Stomp;

/// <summary>The daily tasks of the monster stomp.</summary>
public sealed class UIMonsterStompDailyTaskView : PurchaseEventDailyTaskView
{
    protected override PurchaseEvent Event => MonsterStompEvent.Current;
}
