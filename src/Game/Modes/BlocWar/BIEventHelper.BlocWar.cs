/*
 * Sends the statistics of the bloc war. Most events go through SendBlocWarEvent, which puts the
 * activity ID and the player's faction before their own facts; SendBlocWarResult calls SendEvent
 * itself, as its faction comes from the caller. Counters are read from War.Data at the moment of
 * sending, so a caller that wants its change included has to make it first.
 */
using Game.Modes.BlocWar;

namespace Game.Core;

public static partial class BIEventHelper
{
    private const int NoFaction = -1;

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    public static void SendBlocWarTap() => SendBlocWarEvent("FactionclashTap", ("FactionclashTap", "1"));

    public static void SendBlocWarOffer(int packageID) => SendBlocWarEvent("FactionclashOffer", ("OfferId", packageID));

    public static void SendBlocWarDonation(int type, int exp, long given) =>
        SendBlocWarEvent("FactionclashUpdate", ("UpdateType", type), ("Exp", exp), ("CostExp", given));

    /// <summary>
    /// One value may fill several facts: the number of roles is also the coins, and the score is
    /// both experience and tokens.
    /// </summary>
    public static void SendBlocWarBattleResult(RTSBlocWarReport fight) => SendBlocWarEvent(
        "FactionclashFight",
        ("WinLv", fight.Level),
        ("BattleTime", War.Data.DayBattleTimes),
        ("RoleNum", fight.RoleNum),
        ("BestRoleNum", fight.BestRoleNum),
        ("GetCoin", fight.RoleNum),
        ("GetExp", fight.Score),
        ("GetToken", fight.Score),
        ("damageLog", fight.DamageLog));

    /// <summary>
    /// GemRecoverTime is the daily limit less BuyHpTimes: a limit of 5 and a value of 2 send 3.
    /// </summary>
    public static void SendBlocWarRecover(int costType, bool recoverBest) => SendBlocWarEvent(
        "FactionclashRecover",
        ("CostType", costType),
        ("RecoverTime", War.Data.DayRecoveredTimes),
        ("GemRecoverTime", BlocWarProxy.RecoverBuyLimitDay - War.Data.BuyHpTimes),
        ("HoldMedicine", CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN)),
        ("recoverBest", recoverBest));

    public static void SendBlocWarResult(int faction) => SendEvent(
        "FactionclashEnd",
        ("FactionclashID", $"{War.ActivityID}"),
        ("FactionclashCamp", faction),
        ("Personalrank", War.Data.Rank),
        ("FactionclashRank", War.Data.ResultGroupRank));

    private static void SendBlocWarEvent(string name, params (string, object)[] facts)
    {
        // A GroupID of 0 or below goes out as -1.
        var faction = War.Data.GroupID > 0 ? War.Data.GroupID : NoFaction;
        SendEvent(name, [("FactionclashID", $"{War.ActivityID}"), ("FactionclashCamp", faction), .. facts]);
    }
}
