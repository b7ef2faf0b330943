using System.Globalization;
using static Game.Meta.PVPShelvesInfo;

namespace Game.Meta;

/// <summary>
/// The rules of a currency shop over a record that its feature owns. It has no state and no timer of its own: it renews the wares
/// whenever it is asked after the end of their day or week, so any number of them may be made.
/// </summary>
public sealed class PVPShop
{
    public PVPShop(string activityId, PVPActivityShopType activityType, RTSPVPShopData data)
    {
        (this.activityId, this.activityType, this.data) = (activityId, activityType, data);
        Shelves = PVPShopConfig.GetShelvesInfos(activityType);
        Pad(data.RandomWareIds);
        Pad(data.BuyWareCount);
        CheckTimeRefresh();
    }

    public string activityId { get; }

    public PVPActivityShopType activityType { get; }

    public RTSPVPShopData data { get; }

    public IReadOnlyList<PVPShelvesInfo> Shelves { get; }

    /// <summary>The union that analytics name for a purchase in the union's shop.</summary>
    public string UnionID { get; init; } = "0";

    public int RefreshCount => data.RefreshCount;

    public int FreeRefreshesLeft => Math.Max(0, PVPShopConfig.ShopRefreshFreeCount - data.RefreshCount);

    public int RefreshPrice =>
        WareShelf.RefreshPrice(data.RefreshCount, PVPShopConfig.ShopRefreshFreeCount, PVPShopConfig.ShopRefreshRiseCost);

    /// <summary>0 for a shop that the calendar never renews.</summary>
    public long SecondsToRenewal => activityType switch
    {
        PVPActivityShopType.Factionclash => 0,
        PVPActivityShopType.GachaRoleCard => TimeHelper.GetTimeStamp_WeekZero() + TimeHelper.SecondsPerWeek - TimeHelper.GetTimeStamp(),
        _ => 1 + ((TimeHelper.SecondsToNewDay - 1) % RenewalSeconds),
    };

    private static int RenewalSeconds => PVPShopConfig.ShopRefreshHours * TimeHelper.SecondsPerHour;

    public static int GetRandomSeed() => (int)(TimeHelper.GetCurrentDateTime().Ticks & ushort.MaxValue);

    /// <summary>False for a hero that the player has already.</summary>
    public static bool CanBuy(string wareId) => Rows<PVPWareInfo>.Find(wareId) is { } ware && ware.wareType.CanBuy(ware.wareId);

    public static bool CheckCondition(string wareId) => Rows<PVPWareInfo>.Find(wareId) is { } ware
        && (ware.Condition is not [var role, var star]
            || RoleProxy.GetInstance().OwnsWithStar(role, star));

    /// <summary>Renews the wares if their time is up, and says whether it did.</summary>
    public bool CheckTimeRefresh()
    {
        var isDue = activityType switch
        {
            PVPActivityShopType.Factionclash => false,
            PVPActivityShopType.GachaRoleCard => data.RefreshDay < TimeHelper.GetDayStamp(TimeHelper.GetTimeStamp_WeekZero())
                || WrongClock.HoldsUp(data.RefreshDay * TimeHelper.SecondsPerDay),
            _ => TimeProxy.GetInstance().IsDue(data.RefreshDay)
                || data.RefreshTimestamp < TimeHelper.GetTimeStamp() + SecondsToRenewal - RenewalSeconds,
        };
        if (isDue)
        {
            ResetData_PassDay();
            MSG_STARRY_BASE_PVP_SHOP_REFRESH.Post(activityType);
        }

        return isDue;
    }

    public void ResetData_PassDay()
    {
        Redraw();
        (data.RefreshCount, data.RefreshDay) = (0, TimeHelper.Today);
    }

    /// <summary>The ware ids by shelf index, drawn anew on request.</summary>
    public string[] RandomWare(bool refresh)
    {
        CheckTimeRefresh();
        if (refresh)
        {
            Redraw();
        }
        else
        {
            // New shelves are empty, and an update may have taken a ware away.
            Draw(index => WareAt(index) == null);
        }

        return [.. data.RandomWareIds.Take(Shelves.Count).Select(id => id.ToString(CultureInfo.InvariantCulture))];
    }

    public List<PvpWareShopItem> RandomWare_New(bool refresh) =>
        [.. RandomWare(refresh).Zip(Shelves, (id, shelf) => new PvpWareShopItem(id, shelf))];

    /// <summary>Takes the price of a refresh; the caller then asks for <c>RandomWare(true)</c>.</summary>
    public bool RefreshWare()
    {
        var price = RefreshPrice;
        if (!TrySpend(PVPShopConfig.ShopRefreshCoinType, price))
        {
            return false;
        }

        BIEventHelper.SendEvent("Activity", ("activity_shop_refresh", $"{price}"));
        return true;
    }

    /// <summary>How often the ware of a shelf can be bought between two refreshes.</summary>
    public int LimitOf(int index) => Shelves[index].refreshType switch
    {
        RefreshType.Cooldown => WareAt(index)?.limitTimes ?? 0,
        RefreshType.Activity when activityType == PVPActivityShopType.Factionclash => WareAt(index)?.limitTimes ?? 0,
        _ => 1,
    };

    /// <summary>How often the ware that stands on the shelf has been bought; one of a sequence makes way at the next refresh.</summary>
    public int BoughtOf(int index) => Shelves[index].refreshType == RefreshType.Sequence
        ? Math.Max(0, data.BuyWareCount[index] - Array.LastIndexOf(Shelves[index].wareIds, WareAt(index)?.Id))
        : data.BuyWareCount[index];

    public bool IsSoldOut(int index) => BoughtOf(index) >= LimitOf(index);

    /// <summary>Whether a shelf that offers its wares in turn has none left that the player could ever buy.</summary>
    public bool HasRunDry(int index) =>
        Shelves[index].refreshType == RefreshType.Sequence && !Array.Exists(Shelves[index].wareIds, CanBuy);

    /// <summary>Sells the ware that stands on the shelf; false when it is another, sold out or too dear.</summary>
    public bool BuyWare(int index, string wareId)
    {
        if (WareAt(index) is not { } ware || ware.Id != wareId || IsSoldOut(index) || !CanBuy(wareId))
        {
            return false;
        }

        var (currency, price) = ware.CostIn(activityType);
        if (!TrySpend(currency, price))
        {
            return false;
        }

        data.BuyWareCount[index]++;
        var pass = ware.wareType == WareType.SPECIAL_PRODUCT ? CurrencyObtainPass.阵营活动 : CurrencyObtainPass.活动_商店;
        var goods = DropSystem.GetInstance().DropItem(ware.Goods, pass);
        if (ware.wareType != WareType.ROLE)
        {
            UICommonTools.ShowRewards(goods);
        }

        BIEventHelper.SendWareBoughtEvents(this, Shelves[index], ware);
        return true;
    }

    private static bool TrySpend(int currency, int price) =>
        price == 0 || CoinProxy.GetInstance().TrySpend(currency, price, CurrencyObtainPass.活动_商店);

    private static string DrawByWeight(PVPShelvesInfo shelf, Random dice)
    {
        var brewable = AlchemySystem.GetInstance().GetCouldMakeAlchemyIds();
        return WareShelf.Draw(shelf.wareIds, shelf.wareWeights, dice, id => CheckCondition(id)
            && (Rows<PVPWareInfo>.Get(id) is not { wareType: WareType.ROLEPiece } pieces || brewable.Contains(pieces.wareId)));
    }

    private PVPWareInfo? WareAt(int index) => Rows<PVPWareInfo>.Find(data.RandomWareIds[index]);

    private void Pad(KwdList<int> list)
    {
        while (list.Count() < Shelves.Count)
        {
            list.Add(0);
        }
    }

    private void Redraw()
    {
        (data.Seed, data.RefreshTimestamp) = (GetRandomSeed(), TimeHelper.GetTimeStamp());
        data.RefreshCount++;
        foreach (var (index, _) in Shelves.Index().Where(shelf => shelf.Item.refreshType != RefreshType.Sequence))
        {
            data.BuyWareCount[index] = 0;
        }

        Draw(_ => true);
    }

    private void Draw(Predicate<int> isWanted)
    {
        // The seed comes from the second, so two paid refreshes in one second would show the same wares without the count.
        var dice = new Random(data.Seed + data.RefreshCount);
        foreach (var (index, shelf) in Shelves.Index().Where(shelf => isWanted(shelf.Index)))
        {
            Stock(index, shelf.refreshType == RefreshType.Sequence ? NextInSequence(index) : DrawByWeight(shelf, dice));
        }
    }

    private void Stock(int index, string wareId) => data.RandomWareIds[index] = int.Parse(wareId, CultureInfo.InvariantCulture);

    private string NextInSequence(int index)
    {
        var wares = Shelves[index].wareIds;

        // Heroes who were bought are owned, and a change of the table may have put new ones before the old place.
        var first = Array.TrueForAll(wares, id => Rows<PVPWareInfo>.Get(id).wareType == WareType.ROLE) ? 0 : data.BuyWareCount[index];
        var place = WareShelf.NextPlace(wares, first, id => CanBuy(id) && CheckCondition(id));
        data.BuyWareCount[index] = place;
        return wares[Math.Min(place, wares.Length - 1)];
    }
}
