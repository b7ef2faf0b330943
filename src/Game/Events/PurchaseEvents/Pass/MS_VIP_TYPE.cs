namespace Game.Events.PurchaseEvents;

/// <summary>The tracks of an event's pass: free, gold and luxury.</summary>
public enum MS_VIP_TYPE
{
    FREE_REWORD = 0,
    VIP1_REWORD = 1,
    VIP2_REWORD = 2,
}
