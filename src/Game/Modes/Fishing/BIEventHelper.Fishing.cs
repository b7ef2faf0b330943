/*
 * Builds the analytics events of fishing. The methods join their arguments with values read from
 * the live stores and pass them, directly or through one another, to SendEvent under an event
 * name. Balances, levels and counts are read at the moment of the call, so a caller that wants its
 * own change to show must make it first. Enums go out as their numbers, so renumbering one changes
 * the data.
 */
using Game.Modes.Fishing;
using static Game.Config.GameConstants;

namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendEnterFishPond(int fishPondID, BIEventEnum.eEnterFishPondType type) => SendEvent(
        "EnterFish",
        ("fish_level", fishPondID),
        ("enter_fish_type", (int)type),
        ("fish_energy", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_PHYSICAL)),
        ("fish_coin", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_SLIVER_COIN)),
        ("fish_pearl", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_PEARL)));

    public static void SendQuitFishSceneEvent(long enterTimeStamp) => SendEvent("QuitFIsh", ("enter_fish_time", enterTimeStamp));

    public static void SendFishDailyOrderTask(int fishDailyTaskID, TaskStatusEnum status, int taskStarNum) => SendEvent(
        "FishOrder", ("fishorder_id", fishDailyTaskID), ("fishorder_type", (int)status), ("fishorder_star", taskStarNum));

    /// <param name="trigger">-1 after the login, 1 when the card is looked at, 2 when a gift is collected.</param>
    public static void SendFishVipEvent(int trigger) => SendEvent(
        "FishMember",
        ("fish_member_trigglers", trigger),
        ("fish_member_time", SecondsLeft(GlobalBuffType.FishVip)));

    /// <summary>The package only counts for a purchase.</summary>
    public static void SendFishSop(BIEventEnum.eFishShopStep step, int packageID = -1) => SendEvent(
        "FishShop",
        [
            ("fishshop_step", (int)step),
            .. step == BIEventEnum.eFishShopStep.BuySomething ? [("fishshop_id", packageID)] : NoParameters,
        ]);

    public static void SendFishTackle(FishGearStep step, TackleType type) =>
        SendEvent("FishingGear", ("fishinggear_type", (int)step), ("fishinggear_id", (int)type));

    /// <summary>
    /// The count goes out as text, the cost as a number.
    /// </summary>
    public static void SendFishRefreshOrder(int refreshTimes, int cost) =>
        SendEvent("NewFishRefreshOrder", ("RefreshTimes", $"{refreshTimes}"), ("Cost", cost));

    /// <summary>
    /// Appends the aquarium level after the caller's own values, so callers need not pass it.
    /// </summary>
    public static void SendAquarium(string name, params ReadOnlySpan<(string Key, object? Value)> values) =>
        SendEvent(name, [.. values, ("aquarium_level", $"{FishbowlProxy.GetInstance().Data.Level}")]);

    /// <summary>
    /// Makes one parameter for each bag group, named by the group's number: five fish in a group
    /// numbered 3 give aquarium_fish_have3 with "5".
    /// </summary>
    public static void SendAquariumFish() => SendAquarium("AquariumFish", [.. FishingConstant.FishingBagGroups
        .Select(group => ($"aquarium_fish_have{(int)group}", $"{FishbowlProxy.GetInstance().GetFishByType(group).Count}"))]);

    /// <summary>
    /// Result is "3" when escape is null, "1" for an escape in the BreakFree phase and "2" for one
    /// in another phase. Pond and bait are the current ones, so this must be sent before either
    /// changes.
    /// </summary>
    public static void SendNewFish(CaughtFish fish, FishingPhase? escape) => SendEvent("NewFish",
        ("Fish_id", $"{fish.Id}"), ("Fish_type", $"{(int)fish.Item.Group}"),
        ("Coin", $"{FishRestaurantSystem.GetPearlNumber_Final(fish)}"),
        ("Ground", $"{FishPondProxy.GetInstance().CurrentFishPondID}"), ("Bait_id", $"{FishBaitProxy.GetInstance().CurrentFishBaitID}"),
        ("Result", escape == null ? "3" : escape == FishingPhase.BreakFree ? "1" : "2"));

    /// <summary>
    /// The coins are summed as long, so that a rich hold does not overflow an int. A bag group
    /// without a catch is still sent, with 0.
    /// </summary>
    public static void SendNewFishBack(List<CaughtFish> hold) => SendEvent("NewFishBack",
    [
        ("Hold_fish", hold.Count), ("Hold_Max", FishProxy.GetBoatLimitCount()),
        ("Coin", hold.Sum(fish => (long)FishRestaurantSystem.GetPearlNumber_Final(fish))),
        .. FishingConstant.FishingBagGroups.Select(group => ($"Get{(int)group}", (object?)hold.Count(fish => fish.Item.Group == group))),
    ]);

    /// <summary>
    /// Need1 to Need4 are sent however many plates there are. With two plates, indexes 2 and 3 lie
    /// past the end of the list, so Need3 and Need4 are "0"; a fifth plate would show in Need_num
    /// alone.
    /// </summary>
    public static void SendFishRestaurantEvent(List<FishPlate> plates, int pearlNumber) => SendEvent(
        "NewFishRestaurant",
        [
            ("Need_num", $"{plates.Count}"),
            .. Enumerable.Range(0, 4).Select(index => ($"Need{index + 1}", $"{(int?)plates.ElementAtOrDefault(index)?.Group ?? 0}")),
            ("Get_coin", pearlNumber),
            ("Hold_coin", CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_FISH_PEARL)),
            ("Total_time", $"{FishProxy.GetInstance().Data.FeedingTimes}"),
        ]);

    [GameStep(GamePhase.StartUp, 46, 2)]
    internal static void SendFishVipLogin() => SendFishVipEvent(-1);
}
