/*
 * Sells wares shelf by shelf and keeps two records in Data: RandomWareIds holds the ware that a
 * shelf now offers, WareIds the wares that count as bought. Init must run before an offer is read,
 * since it gives a new shelf its first ware. BuyWare checks the shelf, takes the price, moves a
 * ladder on and then hands out the drop.
 */
namespace Game.Events.Sprint;

/// <summary>The sprint shop, which outlasts the sprints. Its shelves are counted from 1.</summary>
public sealed class SprintShopProxy : ArchiveStore<SprintShopProxy, RTSSprintShopData>
{
    private const int BoughtFirst = -1;

    public static IReadOnlyList<SprintShelvesInfo> ShopList => [.. Rows<SprintShelvesInfo>.All.OrderBy(shelf => shelf.ShelvesNum)];

    [GameStep(GamePhase.StartUp, 30)]
    public void Init()
    {
        foreach (var shelf in ShopList)
        {
            var ware = Data.RandomWareIds.GetValueOrDefault(shelf.ShelvesNum, shelf.WareIDs[0]);
            if (ware == BoughtFirst)
            {
                ware = shelf.WareIDs[0];
                Data.WareIds.Add(ware);
            }

            Data.RandomWareIds[shelf.ShelvesNum] = ware;
            // A ladder whose offer is already bought takes one step. With wares [11, 12, 13], a
            // stored -1 becomes 11, counts as bought and leaves 12 on offer; a bought 13 moves on
            // only if the table now has a ware after it.
            if (shelf.Type == SprintShelvesInfo.Ladder && Data.WareIds.Contains(ware))
            {
                RefreshWareIds(shelf.ShelvesNum, ware);
            }
        }
    }

    public bool CanBuy(int wareId) =>
        Rows<SprintWareInfo>.Find(wareId) is { } ware && CoinProxy.GetInstance().CanAfford(ware.PaymentType, ware.Price);

    /// <summary>Sells the ware that a shelf offers.</summary>
    public bool BuyWare(int slot, int wareId)
    {
        var (ware, wallet) = (Rows<SprintWareInfo>.Get(wareId), CoinProxy.GetInstance());
        var balance = wallet.GetNumber(ware.PaymentType);
        // The shelf is asked first, so a sold-out one costs nothing.
        if (IsSoldOut(slot) || !wallet.TrySpend(ware.PaymentType, ware.Price, CurrencyObtainPass.活动_商店))
        {
            return false;
        }

        RefreshWareIds(slot, wareId);
        BIEventHelper.SendSprintShop(ware, balance);
        UICommonTools.ShowRewards(DropSystem.GetInstance().Drop(ware.WareItemID, CurrencyObtainPass.冲刺活动));
        return true;
    }

    /// <summary>
    /// A shelf of neither type counts as sold out; a slot without a shelf throws in ShelfAt.
    /// </summary>
    public bool IsSoldOut(int slot) => ShelfAt(slot) is var shelf && shelf.Type != SprintShelvesInfo.Endless
        && (shelf.Type != SprintShelvesInfo.Ladder || shelf.WareIDs.All(Data.WareIds.Contains));

    private static SprintShelvesInfo ShelfAt(int slot) => ShopList.First(shelf => shelf.ShelvesNum == slot);

    /// <summary>A ladder moves on from a ware that was bought, and stays on its last.</summary>
    private void RefreshWareIds(int slot, int wareId)
    {
        var shelf = ShelfAt(slot);
        if (shelf.Type != SprintShelvesInfo.Ladder)
        {
            return;
        }

        // With [11, 12, 13], both 12 and 13 lead to 13; a ware that is not on the shelf has index
        // -1 and leads to 11.
        Data.RandomWareIds[slot] = shelf.WareIDs[Math.Min(Array.IndexOf(shelf.WareIDs, wareId) + 1, shelf.WareIDs.Length - 1)];
        if (!Data.WareIds.Contains(wareId))
        {
            Data.WareIds.Add(wareId);
        }
    }
}
