using Game.Modes.Fishing;
using static Game.Config.GameConstants;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendFishing(string name, params IEnumerable<(string Key, object? Value)> values) =>
        BISystem.GetInstance().SendBIEvent(name, values.ToDictionary());

    public static void SendAquarium(string name, params IEnumerable<(string Key, object? Value)> values) =>
        SendFishing(name, [.. values, ("aquarium_level", $"{FishbowlProxy.GetInstance().Data.Level}")]);

    public static void SendAquariumFish() => SendAquarium("AquariumFish", FishingConstant.FishingBagGroups
        .Select(group => ($"aquarium_fish_have{(int)group}", (object?)$"{FishbowlProxy.GetInstance().GetFishByType(group).Count}")));

    public static void SendFishTackle(FishGearStep step, TackleType type) =>
        SendFishing("FishingGear", ("fishinggear_type", (int)step), ("fishinggear_id", (int)type));

    public static void SendFishVipEvent(bool isClaim) => SendFishing("FishMember", ("fish_member_trigglers", isClaim ? 2 : 1),
        ("fish_member_time", FishVipProxy.HasBuff ? FishVipProxy.SecondsLeft : -1));

    public static void SendFishOrder(FishDailyTaskTableData order, TaskStatusEnum status) => SendFishing("FishOrder",
        ("fishorder_id", order.taskID), ("fishorder_type", (int)status), ("fishorder_star", order.taskStarCount_quality));

    public static void SendEnterFishPond(bool isFromStreet) => SendFishing("EnterFish",
        ("fish_level", FishPondProxy.GetInstance().CurrentFishPondID), ("enter_fish_type", isFromStreet ? 1 : 2),
        ("fish_energy", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_PHYSICAL)),
        ("fish_coin", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_SLIVER_COIN)),
        ("fish_pearl", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_PEARL)));

    public static void SendNewFish(CaughtFish fish, FishingPhase? escape) => SendFishing("NewFish",
        ("Fish_id", $"{fish.Id}"), ("Fish_type", $"{(int)fish.Item.Group}"),
        ("Coin", $"{FishingAttributeFormula.GetAdjustPrice(fish.Pearls)}"),
        ("Ground", $"{FishPondProxy.GetInstance().CurrentFishPondID}"), ("Bait_id", $"{FishBaitProxy.GetInstance().CurrentFishBaitID}"),
        ("Result", escape == null ? "3" : escape == FishingPhase.BreakFree ? "1" : "2"));

    public static void SendNewFishBack(List<CaughtFish> hold) => SendFishing("NewFishBack",
    [
        ("Hold_fish", hold.Count), ("Hold_Max", FishProxy.GetBoatLimitCount()),
        ("Coin", hold.Sum(fish => (long)FishingAttributeFormula.GetAdjustPrice(fish.Pearls))),
        .. FishingConstant.FishingBagGroups.Select(group => ($"Get{(int)group}", (object?)hold.Count(fish => fish.Item.Group == group))),
    ]);

    public static void SendFishRestaurantEvent(List<FishPlate> plates, int pearls) => SendFishing("NewFishRestaurant",
    [
        ("Need_num", $"{plates.Count}"), ("Get_coin", pearls), ("Hold_coin", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_PEARL)),
        ("Total_time", $"{FishProxy.GetInstance().Data.FeedingTimes}"),
        .. Enumerable.Range(0, 4).Select(index => ($"Need{index + 1}", (object?)$"{(int?)plates.ElementAtOrDefault(index)?.Group ?? 0}")),
    ]);
}
