/*
 * Looks the event up again on each read; any type other than Sheep leads to the monster stomp.
 */
using Game.Events.Sheep;
using Game.Events.Stomp;

namespace Game.Events.PurchaseEvents;

/// <summary>Which purchase event the invitation is to.</summary>
public sealed class UIMonsterStompPopUpModel(ActivityTimeProxy.ActivityType activityType) : UIModel
{
    public PurchaseEvent Event => activityType == ActivityTimeProxy.ActivityType.Sheep ? SheepEvent.Current : MonsterStompEvent.Current;
}
