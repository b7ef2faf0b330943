namespace Game.Meta;

/// <summary>A ware with its price in each kind of shop. A condition is a hero and the star that it must have reached.</summary>
[Table("activity_newshopware")]
public sealed record PVPWareInfo(
    string Id,
    WareType wareType,
    [Field("WareItemID")] int wareId,
    int wareNum,
    int paymentType,
    int price,
    [Field("PaymentType2")] int paymentType1,
    [Field("Price2")] int price1,
    int paymentType3,
    int price3,
    int paymentType4,
    int price4,
    int paymentType5,
    int price5,
    int paymentType6,
    int price6,
    int limitTimes = 1,
    int[]? Condition = null)
{
    public DropResultItem Goods => wareType.Goods(wareId, wareNum);

    public (int Currency, int Price) CostIn(PVPActivityShopType kind) => kind switch
    {
        PVPActivityShopType.StarryBase => (paymentType, price),
        PVPActivityShopType.Manor => (paymentType1, price1),
        PVPActivityShopType.BlueDiamond => (paymentType3, price3),
        PVPActivityShopType.GachaRoleCard => (paymentType4, price4),
        PVPActivityShopType.Factionclash => (paymentType5, price5),
        PVPActivityShopType.UnionShop => (paymentType6, price6),
        _ => (0, 0),
    };
}
