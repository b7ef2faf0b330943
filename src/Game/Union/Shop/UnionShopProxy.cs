namespace Game.Union;

/// <summary>Keeps what stands on the shelves of the union's shop today, and what has been bought of it.</summary>
public sealed class UnionShopProxy : ArchiveStore<UnionShopProxy, RTSUnionShopData>
{
    public PVPShop OpenShop() =>
        new("UNION_SHOP_ID", PVPActivityShopType.UnionShop, Data.ShopData) { UnionID = UnionProxy.GetInstance().baseInfo.Id };
}
