namespace Game.Meta;

/// <summary>A ware of the activity shops.</summary>
[Table("activity_shopware")]
public sealed record WareInfo(string Id, WareType wareType, [Field("WareItemID")] int wareId, int wareNum, int paymentType, int price)
{
    public DropResultItem Goods => wareType.Goods(wareId, wareNum);

    /// <summary>False for a hero that the player has already.</summary>
    public bool CanBuy => wareType.CanBuy(wareId);
}
