/*
 * Builds the alchemy shop's wares from a saved seed, sells them and restocks. RandomWare without a
 * refresh replays the saved seed and so returns the same list; with one, it first has Restock
 * choose a new seed and clear the sold marks. BuyWare takes the price before it grants the ware,
 * then marks the slot in Data.BuyCount, which IsSoldout reads. UpdateTime also calls Restock when
 * a day begins.
 */
using static Game.Config.GameConstants;

namespace Game.Growth;

// The shop. Only a seed is saved, so the order of the draws below must never change.
public sealed partial class AlchemySystem
{
    public const int ShopSlots = 12;

    private const int ReserveChanceConfig = 40;
    private const int FirstReserveSlot = 4;
    private const int ReserveSlots = 4;

    public int RefreshCount => Data.RefreshCount;

    /// <summary>The free redraws of a day.</summary>
    public int __REFRESH_TIME__ => IsVip ? _VipAddRefreshCount : 0;

    public bool CanRefreshShop_VIP => RefreshCount < __REFRESH_TIME__;

    /// <summary>
    /// A slot beyond the end of the saved list counts as sold out, so an unfilled list offers
    /// nothing.
    /// </summary>
    public bool IsSoldout(int index) => index >= Data.BuyCount.Count() || Data.BuyCount[index] > 0;

    public string GetShopTime() => TimeHelper.GetHaveHourTimeFormat(int.CreateSaturating(Math.Max(0, Data.RefreshTimestamp - Now)));

    /// <summary>Today's wares. A redraw that no video paid for counts against the VIP's free ones.</summary>
    public List<AlchemyWareInfo> RandomWare(bool refresh, bool ad)
    {
        if (refresh)
        {
            Restock();
            Data.RefreshCount += ad ? 0 : 1;
        }

        return DrawWares(new Random(Data.RefreshSeed));
    }

    public void RefreshWareByAds() => RandomWare(refresh: true, ad: true);

    public bool BuyWare(int index, AlchemyWareInfo ware)
    {
        if (!Wallet.TrySpend(CURRENCY_TYPE_ALCHEMY, ware.price, Pass))
        {
            return false;
        }

        DropSystemHelper.GrantByID(ware.id, ware.nums, Pass);
        if (index < Data.BuyCount.Count())
        {
            Data.BuyCount[index] = 1;
        }

        BIEventHelper.SendEvent("Alchemy", ("alchemy_shop", $"{ware.id},{ware.nums}"));
        return true;
    }

    private static List<AlchemyWareInfo> DrawWares(Random random)
    {
        var wares = new List<AlchemyWareInfo>();
        var reserveSlot = -1;
        foreach (var (slot, shelf) in Rows<AlchemyShelveInfo>.All.OrderBy(shelf => shelf.ID).Take(ShopSlots).Index())
        {
            if (slot == FirstReserveSlot)
            {
                var usesReserve = random.Next(100) <= BaseConfig.Int(ReserveChanceConfig);
                // Drawn even when the reserve goes unused, so that later shelves get the same
                // numbers either way. The pick is 4 to 7: a draw of 2 makes slot 6 the reserve
                // one.
                var pick = FirstReserveSlot + random.Next(ReserveSlots);
                reserveSlot = usesReserve ? pick : -1;
            }

            wares.Add(shelf.Draw(random, reserve: slot == reserveSlot));
        }

        return wares;
    }

    private void Restock()
    {
        // Keeps the low 16 bits of the ticks, so the seed is 0 to 65535.
        Data.RefreshSeed = (int)(DeviceClock.Now.Ticks & ushort.MaxValue);
        Data.BuyCount = [.. new int[ShopSlots]];
    }
}
