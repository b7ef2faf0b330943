namespace Game.Events.PurchaseEvents;

/// <summary>Which purchase event a view that serves both is about.</summary>
public sealed class UIPurchaseEventModel(PurchaseEvent shown) : UIModel
{
    public PurchaseEvent Event { get; } = shown;
}
