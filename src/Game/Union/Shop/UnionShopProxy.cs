using Game.Events.Sprint;

namespace Game.Union;

/// <summary>Keeps what stands on the shelves of the union's shop today, and what has been bought of it.</summary>
public sealed class UnionShopProxy : ArchiveStore<UnionShopProxy, RTSUnionShopData>
{
    /// <summary>Puts the next ware on each shelf whose last one has been bought. The wares are those of the sprints' shop.</summary>
    [GameStep(GamePhase.StartUp, 35, 1)]
    public void Init()
    {
        foreach (var shelf in Rows<SprintShelvesInfo>.All.OrderBy(shelf => shelf.ShelvesNum))
        {
            if (!Data.RandomWareIds.TryGetValue(shelf.ShelvesNum, out var ware))
            {
                Data.RandomWareIds.Add(shelf.ShelvesNum, shelf.WareIDs[0]);
            }
            else if (shelf.Type == SprintShelvesInfo.Ladder && Data.WareIds.Contains(ware) && ware != shelf.WareIDs[^1])
            {
                Data.RandomWareIds[shelf.ShelvesNum] = shelf.WareIDs[Array.IndexOf(shelf.WareIDs, ware) + 1];
            }
        }
    }

    public PVPShop OpenShop() =>
        new("UNION_SHOP_ID", PVPActivityShopType.UnionShop, Data.ShopData) { UnionID = UnionProxy.GetInstance().ReportedID };
}
