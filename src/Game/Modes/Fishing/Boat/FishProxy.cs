/*
 * Runs the boat's round trip on one archive record. Start empties the hold into the restaurant,
 * switches the pond and stamps departure and arrival; once no seconds are left the boat has
 * arrived, and AnnounceArrival posts this. At the pond AddFish fills the hold. GoHome resets the
 * voyage but does not unload; AddFishes2RestaurantStore does that, called by the unloading view or
 * by the next Start.
 */
using Game.Events.Activities;

namespace Game.Modes.Fishing;

/// <summary>The boat: at home by the restaurant, on its way, or at a pond with a hold to fill.</summary>
public sealed class FishProxy : ArchiveStore<FishProxy, RTSFishMainData>
{
    private const string SeenKey = "FishIcon";

    public bool InHome => Data.InHome;

    /// <summary>How long the voyage goes on. One that a wrong clock has begun is over.</summary>
    public long SecondsLeft => WrongClock.HasMade(Data.StartTime) ? 0 : Math.Max(0, Data.ArrivalTime - TimeHelper.GetTimeStamp());

    /// <summary>
    /// Also true at home, where ArrivalTime is 0; IsAtPond tells the two apart.
    /// </summary>
    public bool isArrived => SecondsLeft == 0;

    public bool IsAtPond => !InHome && isArrived;

    public bool BoatMax => Data.BoatList.Count() >= GetBoatLimitCount();

    public List<CaughtFish> Hold => [.. RTSFishData.Known(Data.BoatList).Select(fish => fish.Read())];

    public static bool IsArrivalSeen
    {
        get => StorageHelper.LoadInt(SeenKey) != 0;
        set => StorageHelper.SaveInt(SeenKey, value ? 1 : 0);
    }

    public static int GetBoatLimitCount() => UIHelper.FloatToInt(FishingAttributeManager.GetValue(FishingAttribute.BoatLimitCount));

    /// <summary>
    /// A speed of 0 becomes 1, because the travel time is divided by it.
    /// </summary>
    public static float GetBoatSpeed() => FishingAttributeManager.GetValue(FishingAttribute.BoatSpeed) is var speed and not 0 ? speed : 1;

    /// <summary>How long the way to a pond is, in words.</summary>
    public static string DescribeTravel(FishingLevelConfig pond) => Localization.Format("升级水族箱时间")
        + TimeHelper.GeneralTimeFormat_2Parts_prioritySecond(UIHelper.FloatToInt(TravelSeconds(pond)));

    public override void OnFinishedAfter() => RTSFishData.RepairLengths(Data.BoatList);

    public bool Start(FishingLevelConfig pond)
    {
        // InHome is tested first, so that the pond is not switched while the boat is out.
        if (!InHome || !FishPondSystem.SwitchFishPond(pond.ID))
        {
            return false;
        }

        AddFishes2RestaurantStore();
        // The travel time must be taken before the first-voyage flag is set below, since without
        // the flag it is 0. Later, a distance of 600 at speed 2 takes 300 seconds; a fraction is
        // cut off.
        var (now, travel) = (TimeHelper.GetTimeStamp(), (long)TravelSeconds(pond));
        (Data.InHome, Data.StartTime, Data.ArrivalTime, Data.FeedingTimes) = (false, now, now + travel, 0);
        IsArrivalSeen = false;
        Player.GetInstance().SetPlayerFlag(Player.PLAYER_FLAG_FISH_FIRST_POND, true);
        // Must follow the pond switch, because the bait is checked against the current pond.
        ExchangeToDefault();
        MSG_FISH_START.Post();
        BIEventHelper.SendEvent("NewFishGo", ("Ground", pond.ID), ("Time", travel));
        return true;
    }

    /// <summary>Tells of the arrival once; the fishing scene asks while the player is there to see it.</summary>
    public void AnnounceArrival()
    {
        // An ArrivalTime above 0 means that the arrival has not been told yet. It drops to 0 here,
        // so a second call does nothing, while SecondsLeft stays 0.
        if (Data.ArrivalTime > 0 && IsAtPond)
        {
            Data.ArrivalTime = 0;
            IsArrivalSeen = true;
            MSG_FISH_ARRIVED.Post();
        }
    }

    public long GetSkipCost() => FishBaseConfig.SkipCost(FishParameter.VoyageSkip, SecondsLeft);

    public bool SkipTime()
    {
        // Both are read before ArrivalTime changes; afterwards SecondsLeft is 0 and the event
        // would report no skipped time.
        var (cost, seconds) = (GetSkipCost(), SecondsLeft);
        // Arrival is tested before the payment, so a boat that is already there costs nothing.
        if (isArrived || !CoinProxy.GetInstance().TrySpend(GameConstants.CURRENCY_TYPE_BLUE_DIAMOND, cost, CurrencyObtainPass.钓鱼_跳过时间))
        {
            return false;
        }

        // Now, rather than 0: the voyage is over at once, yet the value is still above 0, as
        // AnnounceArrival requires.
        Data.ArrivalTime = TimeHelper.GetTimeStamp();
        AnnounceArrival();
        BIEventHelper.SendEvent("NewFishGoBuyTime", ("Cost", cost), ("Time", seconds));
        return true;
    }

    public void GoHome()
    {
        MSG_FISHING_AUTO_PLAY_SWITCH.Post(false);
        (Data.InHome, Data.ArrivalTime, Data.StartTime, Data.AreaID) = (true, 0, 0, 0);
        FishingItemHelper.StowOrSell();
        FishingResultProxy.GetInstance().ClearHook();
        MSG_FISH_BACK_RESTAURANT.Post();
    }

    /// <summary>
    /// Adds without asking for the limit; BoatMax is there for callers to check.
    /// </summary>
    public void AddFish(CaughtFish fish)
    {
        Data.BoatList.Add(RTSFishData.Of(fish));
        ActivityFishPartyProxy.GetInstance().AddFish((int)fish.Item.Group);
        MSG_FISH_ADD_BOAT.Post();
    }

    /// <summary>Takes a bait off the hook that does not belong to the current pond.</summary>
    public static void ExchangeToDefault()
    {
        if (!FishBaitProxy.GetInstance().Current.WorksIn(FishPondProxy.GetInstance().CurrentFishPondID))
        {
            FishBaitSystem.SwitchFishBait(FishBaitTableData.Default);
        }
    }

    public void AddFishes2RestaurantStore()
    {
        // Hold is a new list of fish already read, so it survives the clearing of BoatList and can
        // still be stored and reported.
        var hold = Hold;
        Data.BoatList.Clear();
        hold.ForEach(FishRestaurantProxy.GetInstance().Push2Store);
        if (hold.Count > 0)
        {
            BIEventHelper.SendNewFishBack(hold);
        }
    }

    // The very first voyage takes no time.
    private static float TravelSeconds(FishingLevelConfig pond) =>
        Player.GetInstance().GetPlayerFlag(Player.PLAYER_FLAG_FISH_FIRST_POND) ? pond.Distance / GetBoatSpeed() : 0;
}
