namespace Game.Modes.Fishing;

/// <summary>Draws the guest's orders and pays for the meals.</summary>
public static class FishRestaurantSystem
{
    private const int PlatesWithoutOdds = 2;

    public static int RefreshOrderPrice => FishBaseConfig.Int(FishParameter.MenuRefreshPrice);

    private static FishRestaurantProxy Store => FishRestaurantProxy.GetInstance();

    /// <summary>Empty plates for the pending order, which is drawn if there is none.</summary>
    public static List<FishPlate> CheckOrder()
    {
        var order = Store.Data.OrderFishTypeList;
        for (var left = order.Count() == 0 ? GetOrderFishNumber() : 0; left > 0; left--)
        {
            order.Add((int)DrawPlate());
        }

        return [.. order.Select(group => new FishPlate((FishingGroup)group))];
    }

    public static bool RefreshOrder()
    {
        if (!CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, RefreshOrderPrice, CurrencyObtainPass.钓鱼_餐厅))
        {
            return false;
        }

        Store.Data.OrderFishTypeList.Clear();
        FishRestaurantProxy.RefreshOrderTimes++;
        BIEventHelper.SendFishRefreshOrder(FishRestaurantProxy.RefreshOrderTimes, RefreshOrderPrice);
        return true;
    }

    /// <summary>Lays the most valuable fish on each empty plate.</summary>
    public static void AutoLoad(List<FishPlate> plates)
    {
        foreach (var plate in plates)
        {
            plate.Fish ??= SelectMostExpensiveFish(plate.Group, plates);
        }
    }

    /// <summary>The best fish of a kind that lies on no plate.</summary>
    public static RTSFishData? SelectMostExpensiveFish(FishingGroup group, List<FishPlate> except) =>
        Store.GetFishDataList(group).Where(fish => !IsPlated(except, fish)).MaxBy(fish => fish.Read().Pearls);

    public static bool IsPlated(List<FishPlate> plates, RTSFishData fish) => plates.Exists(plate => ReferenceEquals(plate.Fish, fish));

    /// <summary>The angler's bonus is applied once, to the sum.</summary>
    public static int GetPearlNumber(List<FishPlate> plates) =>
        FishingAttributeFormula.GetAdjustPrice(plates.Sum(plate => plate.Fish?.Read().Pearls ?? 0));

    /// <summary>What one fish is worth to this angler.</summary>
    public static int GetPearlNumber_Final(CaughtFish fish) => FishingAttributeFormula.GetAdjustPrice(fish.Pearls);

    /// <summary>Serves the meal and returns the pearls that it has earned.</summary>
    public static int Feeding(List<FishPlate> plates)
    {
        var pearls = GetPearlNumber(plates.FindAll(plate => plate.Fish != null && Store.RemoveFishFromRestaurantStore(plate.Fish)));
        Store.Data.OrderFishTypeList.Clear();
        CoinProxy.GetInstance().Gain(GameConstants.CURRENCY_TYPE_FISH_PEARL, pearls, CurrencyObtainPass.钓鱼_餐厅);
        MSG_FISHING_SELL_ITEM.Post(plates.Find(plate => plate.Fish != null)?.Fish!.Id ?? 0, GameConstants.CURRENCY_TYPE_FISH_PEARL, pearls);
        FishProxy.GetInstance().Data.FeedingTimes++;
        FishRestaurantProxy.RefreshOrderTimes = 0;
        BIEventHelper.SendFishRestaurantEvent(plates, pearls);
        return pearls;
    }

    private static int GetOrderFishNumber()
    {
        var casts = FishPondProxy.GetInstance().GetAllFishingTimes();
        return Rows<FishOrderRow>.All.LastOrDefault(row => row.Fish_min <= casts) is { } odds
            ? DrawPlateCount([odds.Fish1, odds.Fish2, odds.Fish3, odds.Fish4]) : 1;
    }

    private static int DrawPlateCount(int[] weights)
    {
        var roll = Math.Max(1, Rng.Range(0, weights.Sum() + 1));
        return WeightedDraw.IndexAt(weights, weight => weight, roll) is >= 0 and var index ? index + 1 : PlatesWithoutOdds;
    }

    // The guest leans to what the larder is full of, and to what it has not had for a while.
    private static FishingGroup DrawPlate()
    {
        var groups = FishingConstant.FishingBagGroups;
        int[] weights = [.. groups.Select(group => FishBaseConfig.Int(FishParameter.PlateWeights, (int)group)
            + Store.GetFishDataList(group).Count() + Store.GetNonTriggeredTimes(group))];
        var drawn = groups[WeightedDraw.IndexAt(weights, weight => weight, Rng.Range(0, weights.Sum() + 1))];
        foreach (var group in groups.Where(group => group != drawn))
        {
            Store.AddNonTriggeredTimes(group);
        }

        Store.ClearNonTriggeredTimes(drawn);
        return drawn;
    }
}
