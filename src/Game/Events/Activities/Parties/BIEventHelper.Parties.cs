/*
 * Turns what happens in the parties into named analytics events with key and value pairs, which
 * all go out through SendEvent. The callers decide when to report; nothing is checked or stored
 * here.
 */
using Game.Events.Activities;

namespace Game.Core;

// The events of the three parties.
public static partial class BIEventHelper
{
    public static void SendEnterCreazyParty(int id) => SendEvent("ActivityCookie", ("activity_id", id));

    public static void SendEnterCopyParty(int id) => SendEvent("ActivityCopy", ("activity_id", id));

    public static void SendEnterFishParty(int id) => SendEvent("ActivityFish", ("activity_id", id));

    /// <summary>
    /// The meaning of way depends on the caller: the dungeon party passes the level type, the
    /// cookie party an episode id or its mining number.
    /// </summary>
    public static void SendCrazyPartyGetCoin(ActivityBundle party, int currency, long count, int way) => SendEvent("EventGetcoin",
        ("EventId", party.PeriodId), ("EventType", party.activityInfo.Id), ("GetType", currency), ("GetNum", count), ("GetWay", way));

    /// <summary>
    /// HoldNum is read while sending, so a caller that charges first reports the balance after the
    /// purchase.
    /// </summary>
    public static void SendPartyEventBuy(ActivityCrazyPartyTableData package) => SendEvent("EventBuy", ("EventId", package.packageID),
        ("EventType", package.currencyType), ("CostNum", package.price),
        ("HoldNum", CoinProxy.GetInstance().GetNumber(package.currencyType)));

    public static void SendFishPartyReward(ActivityBundle party, ActivityRewardData reward) =>
        SendEvent("FishPartyBuy", ("EventId", party.PeriodId), ("ConfigID", reward.ID), ("CostNum", reward.NeedCount));
}
