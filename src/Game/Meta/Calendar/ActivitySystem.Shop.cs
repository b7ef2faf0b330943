/*
 * Works out the offer of an activity's shop, takes payment for wares and refreshes, and renews the
 * shop on a timer. The offer itself is not stored: RandomWare builds it again from run.seed and
 * the counts. An entry of buyWareCount has two meanings, a sold mark for a drawn slot and the
 * place in the list for a sequence. A paid refresh takes two calls, RefreshWare for the payment
 * and then RandomWare with refresh set, which changes the seed.
 */
namespace Game.Meta;

/// <summary>The shop of an activity, whose offer follows from the stored seed and the counts of the slots.</summary>
public sealed partial class ActivitySystem
{
    private const CurrencyObtainPass ShopReason = CurrencyObtainPass.活动_商店;

    public static int GetRefreshPrice(ActivityBundle bundle) => WareShelf.RefreshPrice(
        bundle.activityData.refreshCount, ActivityConfig.SHOP_REFRESH_FREE_COUNT, ActivityConfig.SHOP_REFRESH_RISE_COST);

    /// <summary>The ware of every slot, blank for one without a shelf. A refresh draws new ones, but sequences keep their places.</summary>
    public string[] RandomWare(ActivityBundle bundle, bool refresh)
    {
        var (run, shelves) = (bundle.activityData, ShelvesInfo.Of(bundle.activityInfo.Id));
        if (refresh)
        {
            run.seed = NewSeed();
            run.refreshCount++;
            shelves.FindAll(shelf => !shelf.IsSequence).ForEach(shelf => run.buyWareCount[shelf.number] = 0);
            Data.SetDirty();
        }

        // The draws share this one generator, so their order counts: shelves come sorted by
        // number, and another order would change the offer under the same seed.
        var dice = new Random(run.seed);
        var wares = Enumerable.Repeat("", ActivityConfig.ShelfSlots).ToArray();
        foreach (var shelf in shelves)
        {
            wares[shelf.number] = shelf.IsSequence
                ? NextInSequence(shelf, run)
                : WareShelf.Draw(shelf.wareIds, shelf.wareWeights, dice);
        }

        return wares;
    }

    public bool CanBuy(string wareId) => Rows<WareInfo>.Find(wareId)?.CanBuy == true;

    /// <summary>Pays for one refresh of the shop.</summary>
    public bool RefreshWare(ActivityBundle bundle)
    {
        var price = GetRefreshPrice(bundle);
        if (price > 0 && !Wallet.TrySpend(ActivityConfig.SHOP_REFRESH_COIN_TYPE, price, ShopReason))
        {
            return false;
        }

        SendToBI(("activity_shop_refresh", $"{price}"));
        return true;
    }

    /// <summary>Sells what a slot offers.</summary>
    public bool BuyWare(ActivityBundle bundle, int index, string wareId)
    {
        // Payment comes last in the condition, so that an unbuyable or sold-out ware costs
        // nothing.
        if (Rows<WareInfo>.Find(wareId) is not { CanBuy: true } ware || IsSoldOut(bundle, index)
            || !Wallet.TrySpend(ware.paymentType, ware.price, ShopReason))
        {
            return false;
        }

        bundle.activityData.buyWareCount[index]++;
        Data.SetDirty();
        SendToBI(("activity_shop_id", $"{ware.wareId},{ware.wareNum}"));
        UICommonTools.ShowRewards(DropSystem.GetInstance().DropItem(ware.Goods, ShopReason));
        return true;
    }

    /// <summary>
    /// A slot without a shelf counts as sold out. A sequence of 3 wares is sold out at count 3, a
    /// drawn slot at 1.
    /// </summary>
    public bool IsSoldOut(ActivityBundle bundle, int index) =>
        ShelvesInfo.Of(bundle.activityInfo.Id).Find(shelf => shelf.number == index) is not { } shelf
        || bundle.activityData.buyWareCount[index] >= (shelf.IsSequence ? shelf.wareIds.Length : 1);

    private static int NewSeed() => Rng.Range(0, ushort.MaxValue + 1);

    private string NextInSequence(ShelvesInfo shelf, ActivityData run)
    {
        // By reference, so that wares passed over here also move the count in the run.
        ref var place = ref run.buyWareCount[shelf.number];
        place = WareShelf.NextPlace(shelf.wareIds, place, CanBuy);
        // Past the end the last ware stays on show: with 3 wares, place 3 gives index 2.
        return shelf.wareIds[Math.Min(place, shelf.wareIds.Length - 1)];
    }

    private void UpdateShop(ActivityBundle bundle, long now)
    {
        var run = bundle.activityData;
        run.seed = NewSeed();
        // Counted from now and not from the time that was due, so a long absence brings one
        // renewal instead of several.
        run.refreshTimestamp = now + ((long)ActivityConfig.SHOP_REFRESH_HOURS * Hour);
        // Sequences start over here too, unlike in a paid refresh.
        Array.Clear(run.buyWareCount);
        Data.SetDirty();
        MSG_ACTIVITY_REFRESH_SHOP.Post(bundle.PeriodId);
    }
}
