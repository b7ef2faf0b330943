namespace Game.Modes.Dungeons;

/// <summary>The rules of the endless dungeon's shop. Its wares are drawn anew at the first look after each period.</summary>
public static class EndlessDungeonShopSystem
{
    private const int PeriodRow = 354;
    private const int Token = GameConstants.CURRENCY_TYPE_ZOMBIE_VENOM;
    private const CurrencyObtainPass Reason = CurrencyObtainPass.无尽地牢商店;

    public static long SecondsLeft => WrongClock.HoldsUp(Data.LastRefreshTimeStamp)
        ? 0
        : Data.LastRefreshTimeStamp + ((long)BaseConfig.Int(PeriodRow) * TimeHelper.SecondsPerDay) - TimeHelper.GetTimeStamp();

    private static RTSEndlessDungeonShopData Data => EndlessDungeonShopProxy.GetInstance().Data;

    public static bool Redpoint() => Rows<EndlessDungeonShopTableData>.All.Any(static ware => ware.HasVideoLeft);

    public static EndlessDungeonShopTableData WareOf(RTSEndlessDungeonShopItemData slot) =>
        Rows<EndlessDungeonShopTableData>.Get(slot.GoodsID);

    /// <summary>The slots in the order of the shop, after drawing whatever is due or has left the table.</summary>
    public static List<RTSEndlessDungeonShopItemData> GetSlotGoods()
    {
        if (SecondsLeft <= 0)
        {
            Data.SlotDatas.Clear();
            Data.LastRefreshTimeStamp = TimeHelper.GetTimeStamp();
        }

        var shelves = Rows<EndlessDungeonShopTableData>.All.GroupBy(ware => ware.ShelfID);
        return [.. shelves.Select(shelf => SlotOf(shelf.Key, [.. shelf])).OrderBy(slot => WareOf(slot).Sort)];
    }

    public static void PurchaseOneGoods(RTSEndlessDungeonShopItemData slot, Action onPurchased)
    {
        var ware = WareOf(slot);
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

                CountSale(slot, count);
                onPurchased();
            },
        });
    }

    public static void WatchAD(RTSEndlessDungeonShopItemData slot, Action onPurchased)
    {
        var ware = WareOf(slot);
        if (slot.RemainingTimes == 0 || !ware.HasVideoLeft)
        {
            return;
        }

        UIVideoPopupModel.Offer(ware.AdID, Localization.Format("广告二次确认key04"), () =>
        {
            UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(ware.Item, Reason));
            CountSale(slot, 1);
            onPurchased();
        });
    }

    private static RTSEndlessDungeonShopItemData SlotOf(int shelfID, List<EndlessDungeonShopTableData> wares)
    {
        if (!Data.SlotDatas.TryGetValue(shelfID, out var slot) || !wares.Exists(ware => ware.ID == slot.GoodsID))
        {
            var drawn = WeightedDraw.Pick(wares, ware => ware.Weights);
            slot = new RTSEndlessDungeonShopItemData { SlotIndex = shelfID, GoodsID = drawn.ID, RemainingTimes = drawn.QuotaNum };
            Data.SlotDatas.Modify(shelfID, slot);
        }

        return slot;
    }

    private static void CountSale(RTSEndlessDungeonShopItemData slot, int count)
    {
        for (var i = 0; i < count; i++)
        {
            slot.RemainingTimes -= slot.RemainingTimes > 0 ? 1 : 0;
            BIEventHelper.SendEndlessDungeonShopEvent(BIEventHelper.eZombieShopStep.BuyGoods, slot.GoodsID);
        }
    }
}
