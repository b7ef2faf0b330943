namespace Game.Events.Sprint;

/// <summary>A ware of the sprint shop: the drop that it gives and its price.</summary>
[Table("sprint_shopware")]
public sealed record SprintWareInfo(int ID, int WareItemID, int PaymentType, int Price);
