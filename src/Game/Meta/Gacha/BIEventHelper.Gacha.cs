/*
 * Reports the shop, the roulette and the card pulls as named events, each a list of key and value
 * pairs handed to SendEvent. Card balances that arrive as long are saturated, so one too large for
 * an int is sent as int.MaxValue instead of wrapping.
 */
namespace Game.Core;

public static partial class BIEventHelper
{
    public static void SendShopEvent(int summonPropType, int summonLv, int summonPrice, int summonTimes, int totleSummonTimes) => SendEvent(
        "Shop",
        ("shop_typeid", summonPropType),
        ("shop_lv", summonLv),
        ("shop_Price", summonPrice),
        ("shop_num", summonTimes),
        ("shop_summonnumber", totleSummonTimes));

    public static void SendRouletteMsg(int awardID, int awardNum) => SendEvent("Turntable", ("item_id", awardID), ("rewardnum", awardNum));

    public static void SendGachaJoin(string gachaID) => SendEvent("GachaJoin", ("GachaId", gachaID));

    /// <summary>
    /// Summon calls this for each reward after the whole batch is paid and granted, and works the
    /// balance and pull number back: ten pulls from 10 tickets report 9 held, then 8, down to 0.
    /// </summary>
    public static void SendGacha(int projectID, bool isTenFold, long ticketsHeld, DropResultItem reward, int pullNumber) => SendEvent(
        "Gacha",
        ("GachaId", $"{projectID}"),
        ("GachaType", isTenFold ? "2" : "1"),
        ("GachaCost", 1),
        ("GachaHold", int.CreateSaturating(ticketsHeld)),
        ("RewardType", reward.Type.ToString()),
        ("RewardId", $"{reward.ID}"),
        ("GachaTime", pullNumber));

    public static void SendGachaBule(int costBule, int buyNum) => SendEvent("GachaBuyTicket", ("CostGem", costBule), ("BuyNum", buyNum));

    public static void SendGachaPass(long gachaReamins) => SendEvent("GachaPass", ("GachaHold", int.CreateSaturating(gachaReamins)));
}
