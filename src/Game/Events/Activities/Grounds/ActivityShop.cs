namespace Game.Events.Activities;

/// <summary>The shop of one run of an activity. Its offer follows from the stored seed and the counts of the slots.</summary>
public sealed class ActivityShop(ActivityBundle bundle)
{
    private const CurrencyObtainPass Reason = CurrencyObtainPass.活动_商店;

    public IReadOnlyList<ShelvesInfo> Shelves { get; } = ShelvesInfo.Of(bundle.activityInfo.Id);

    public int RefreshPrice =>
        WareShelf.RefreshPrice(Run.refreshCount, ActivityConfig.SHOP_REFRESH_FREE_COUNT, ActivityConfig.SHOP_REFRESH_RISE_COST);

    private ActivityData Run => bundle.activityData;

    /// <summary>The ware of every shelf.</summary>
    public List<WareInfo> RandomWare()
    {
        var dice = new Random(Run.seed);
        return [.. Shelves.Select(shelf =>
            Rows<WareInfo>.Get(shelf.IsSequence ? NextInSequence(shelf) : WareShelf.Draw(shelf.wareIds, shelf.wareWeights, dice)))];
    }

    public bool IsSoldOut(ShelvesInfo shelf) => Run.buyWareCount[shelf.number] >= (shelf.IsSequence ? shelf.wareIds.Length : 1);

    /// <summary>Pays for new wares and draws them; a sequence keeps its place.</summary>
    public bool RefreshWare()
    {
        var price = RefreshPrice;
        if (price > 0 && !CoinProxy.GetInstance().TrySpend(ActivityConfig.SHOP_REFRESH_COIN_TYPE, price, Reason))
        {
            return false;
        }

        Run.seed = Rng.Range(0, ushort.MaxValue + 1);
        Run.refreshCount++;
        foreach (var shelf in Shelves.Where(shelf => !shelf.IsSequence))
        {
            Run.buyWareCount[shelf.number] = 0;
        }

        Save("activity_shop_refresh", $"{price}");
        return true;
    }

    /// <summary>Sells the ware at a place of <see cref="Shelves"/>; null when it is sold out or too dear.</summary>
    public DropResult? BuyWare(int index)
    {
        var ware = RandomWare()[index];
        if (IsSoldOut(Shelves[index]) || !ware.CanBuy || !CoinProxy.GetInstance().TrySpend(ware.paymentType, ware.price, Reason))
        {
            return null;
        }

        Run.buyWareCount[Shelves[index].number]++;
        Save("activity_shop_id", $"{ware.wareId},{ware.wareNum}");
        return DropSystem.GetInstance().DropItem(ware.Goods, Reason);
    }

    private static void Save(string parameter, string value)
    {
        ActivitySystem.GetInstance().Data.SetDirty();
        BIEventHelper.SendEvent("Activity", (parameter, value));
    }

    private string NextInSequence(ShelvesInfo shelf)
    {
        ref var place = ref Run.buyWareCount[shelf.number];
        place = WareShelf.NextPlace(shelf.wareIds, place, id => Rows<WareInfo>.Get(id).CanBuy);
        return shelf.wareIds[Math.Min(place, shelf.wareIds.Length - 1)];
    }
}
