/*
 * Keeps one drawn ware per shelf in the saved slots. GetSlotGoods redraws them all once
 * SecondsLeft has run out, while Init only brings the slots in line with the shelves of the table.
 * Wares are sold for tokens through PurchaseOneGoods or for a video through WatchAD; both end in
 * CountSale, which lowers the stock, and then call back so that the caller can refresh.
 */
namespace Game.Modes.Dungeons;

/// <summary>The rules of the endless dungeon's shop. Its wares are drawn anew at the first look after each period.</summary>
public static class EndlessDungeonShopSystem
{
    private const int PeriodRow = 354;
    private const int Token = GameConstants.CURRENCY_TYPE_ZOMBIE_VENOM;
    private const CurrencyObtainPass Reason = CurrencyObtainPass.无尽地牢商店;

    /// <summary>
    /// The period is set in days. With 2 days and 30 hours gone by, 172800 - 108000 = 64800 seconds
    /// are left. A timestamp that WrongClock objects to gives 0, which makes the next look redraw
    /// the shop.
    /// </summary>
    public static long SecondsLeft => WrongClock.HoldsUp(Data.LastRefreshTimeStamp)
        ? 0
        : Data.LastRefreshTimeStamp + ((long)BaseConfig.Int(PeriodRow) * TimeHelper.SecondsPerDay) - TimeHelper.GetTimeStamp();

    private static EndlessDungeonShopProxy Store => EndlessDungeonShopProxy.GetInstance();
    private static RTSEndlessDungeonShopData Data => Store.Data;
    private static IEnumerable<int> Shelves => Rows<EndlessDungeonShopTableData>.All.Select(ware => ware.ShelfID).Distinct();

    /// <summary>Clears slots whose shelf has left the table, and fills those of new shelves.</summary>
    [GameStep(GamePhase.StartUp, 13, 1)]
    public static void Init()
    {
        // ToList finishes the query before anything is removed; otherwise the keys would change
        // while they are being read.
        foreach (var gone in Data.SlotDatas.Keys().Except(Shelves).ToList())
        {
            Data.SlotDatas.Remove(gone);
        }

        foreach (var shelf in Shelves.Where(shelf => !Data.SlotDatas.ContainsKey(shelf)))
        {
            Store.SetItemData(shelf, GetRandomGoods(shelf));
        }
    }

    public static bool Redpoint() => Rows<EndlessDungeonShopTableData>.All.Any(static ware => ware.HasVideoLeft);

    public static EndlessDungeonShopTableData WareOf(RTSEndlessDungeonShopItemData slot) =>
        Rows<EndlessDungeonShopTableData>.Get(slot.GoodsID);

    /// <summary>The slots in the order of the shop, drawn anew if that is due. One whose ware has left the table is not shown.</summary>
    public static List<RTSEndlessDungeonShopItemData> GetSlotGoods()
    {
        if (SecondsLeft <= 0)
        {
            RefreshSlotGoods();
        }

        // Slots without a ware are dropped before the sorting, because the sort key needs the
        // ware's row.
        return [.. Data.SlotDatas.Values().Where(slot => Rows<EndlessDungeonShopTableData>.Find(slot.GoodsID) != null)
            .OrderBy(slot => WareOf(slot).Sort)];
    }

    public static void PurchaseOneGoods(RTSEndlessDungeonShopItemData slot, Action onPurchased)
    {
        var ware = WareOf(slot);
        // Only exactly 0 is sold out, as a negative number stands for no limit.
        if (slot.RemainingTimes == 0)
        {
            return;
        }

        var name = UICommonTools.GetItemName(ware.Item);
        UIManager.GetInstance().Open<UIBuyInBulkView>(new UIBuyInBulkModel(Token, ware.Price, -1, slot.RemainingTimes, name, Reason)
        {
            dropResult = new DropResult([ware.Item]),
            onPurchasedCallback = (isPaid, count, _) =>
            {
                if (!isPaid)
                {
                    UILackView.Show(Token);
                    return;
                }

                // The stock is lowered before the callback, so that a refresh started by it shows
                // the new number.
                CountSale(slot, count);
                onPurchased();
            },
        });
    }

    public static void WatchAD(RTSEndlessDungeonShopItemData slot, Action onPurchased)
    {
        var ware = WareOf(slot);
        // A video ware has two limits, the slot's stock and the day's allowance of its video, and
        // either one ends the sale.
        if (slot.RemainingTimes == 0 || !ware.HasVideoLeft)
        {
            return;
        }

        UIVideoPopupModel.Offer(ware.AdID, Localization.Format("广告二次确认key04"), () =>
        {
            // The item is granted here, whereas PurchaseOneGoods hands its drop to the buying
            // window.
            UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(ware.Item, Reason));
            CountSale(slot, 1);
            onPurchased();
        });
    }

    private static void RefreshSlotGoods()
    {
        // Once the slots are empty, Init finds every shelf missing and draws a ware for each. The
        // new timestamp then starts the next period.
        Data.SlotDatas.Clear();
        Init();
        Data.LastRefreshTimeStamp = TimeHelper.GetTimeStamp();
    }

    /// <summary>
    /// The shelf comes from the same table, so there is at least one ware to pick from.
    /// </summary>
    private static EndlessDungeonShopTableData GetRandomGoods(int shelf) =>
        WeightedDraw.Pick([.. Rows<EndlessDungeonShopTableData>.All.Where(ware => ware.ShelfID == shelf)], ware => ware.Weights);

    // A ware of a day that is over takes nothing from the one that lies in its place now.
    private static void CountSale(RTSEndlessDungeonShopItemData slot, int count)
    {
        var isOnSale = Data.SlotDatas.GetValueOrDefault(slot.SlotIndex) == slot;
        for (var i = 0; i < count; i++)
        {
            // BuyGoodsOnce_slot takes one piece at a time and refuses at 0 or below, so an
            // unlimited ware keeps its negative number. The event is sent for each piece either
            // way.
            _ = isOnSale && Store.BuyGoodsOnce_slot(slot.SlotIndex);
            BIEventHelper.SendEndlessDungeonShopEvent(BIEventHelper.eZombieShopStep.BuyGoods, slot.GoodsID);
        }
    }
}
