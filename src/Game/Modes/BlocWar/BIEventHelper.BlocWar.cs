using Game.Modes.BlocWar;

namespace Game.Core;

public static partial class BIEventHelper
{
    private static RTSBlocWarData WarRecord => BlocWarProxy.GetInstance().Data;

    public static void SendBlocWarTap() => SendBlocWarEvent("FactionclashTap", ("FactionclashTap", "1"));

    public static void SendBlocWarOffer(int packageID) => SendBlocWarEvent("FactionclashOffer", ("OfferId", packageID));

    public static void SendBlocWarDonation(int type, int exp, long given) =>
        SendBlocWarEvent("FactionclashUpdate", ("UpdateType", type), ("Exp", exp), ("CostExp", given));

    public static void SendBlocWarBattleResult(UIBlocWarResultModel fight, int level) => SendBlocWarEvent(
        "FactionclashFight",
        ("WinLv", level),
        ("BattleTime", WarRecord.DayBattleTimes),
        ("RoleNum", fight.Team.Count),
        ("BestRoleNum", fight.Team.Count(BlocWarBattle.IsFavoured)),
        ("GetCoin", fight.Team.Count),
        ("GetExp", fight.Score),
        ("GetToken", fight.Score),
        ("damageLog", fight.Damage.Log));

    public static void SendBlocWarRecover(int costType, bool recoverBest) => SendBlocWarEvent(
        "FactionclashRecover",
        ("CostType", costType),
        ("RecoverTime", WarRecord.DayRecoveredTimes),
        ("GemRecoverTime", BlocWarEntries.RecoverBuyLimitDay - WarRecord.BuyHpTimes),
        ("HoldMedicine", CoinProxy.GetInstance().GetNumber(GameConstants.CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN)),
        ("recoverBest", recoverBest));

    public static void SendBlocWarResult(int faction) => SendEvent(
        "FactionclashEnd",
        ("FactionclashID", $"{WarRecord.Id}"),
        ("FactionclashCamp", faction),
        ("Personalrank", WarRecord.Rank),
        ("FactionclashRank", WarRecord.ResultGroupRank));

    private static void SendBlocWarEvent(string name, params (string, object)[] facts) =>
        SendEvent(name, [("FactionclashID", $"{WarRecord.Id}"), ("FactionclashCamp", WarRecord.GroupID), .. facts]);
}
