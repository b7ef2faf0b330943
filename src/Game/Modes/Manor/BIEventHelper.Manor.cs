/*
 * Reports what happens in the manor to analytics through SendEvent. The simple events send one
 * value or a pair joined by an ampersand, while those about money, fights and purchases go through
 * SendWithManorState, which puts the period, the purse and the average output in front of their
 * own pairs. That state is read at the moment of the call, so whether an event is sent before or
 * after a payment decides which balance it reports.
 */
using Game.Modes.Manor;

namespace Game.Core;

public static partial class BIEventHelper
{
    public const int ManorVipAtLogin = -1;
    public const int ManorVipOpened = 1;
    public const int ManorVipCollected = 2;
    public const int ManorBattleWon = 1;
    public const int ManorBattleLost = 2;
    public const int ManorBattleGivenUp = 3;

    // Analytics knows this value as a shorter number than the seconds left.
    private static readonly object NoManorVip = -1;

    /// <summary>
    /// Looked up anew at each use, so that events follow a change of period.
    /// </summary>
    private static ManorProxy.Helper ManorPeriod => ManorProxy.CurrentStorageHelper;

    public static void SendManorJoinEvent() => SendEvent("ManorJoin", ("Manor_id", ManorPeriod.ActivityID));

    public static void SendManorRollDiceEvent() => SendEvent("Manor", ("Manor_step", ManorPurse.Dice));

    public static void SendManorGuardEvent(int position, int roleID) => SendEvent("Manor", ("Manor_send", $"{position}&{roleID}"));

    /// <summary>
    /// The result is one of the ManorBattle constants: a lost battle at level 4 is sent as
    /// "4&amp;2".
    /// </summary>
    public static void SendManorBattleEvent(int level, int result) => SendEvent("Manor", ("Manor_battle", $"{level}&{result}"));

    public static void SendManorBuildingEvent(int id, int level) => SendEvent("Manor", ("Manor_putup", $"{id}&{level}"));

    /// <summary>
    /// Coins go out at full size here, whereas SendWithManorState limits them to the range of an
    /// int.
    /// </summary>
    public static void SendManorEvent(RTSManorItem square, int dicePoints) => SendEvent(
        "ManorEvent",
        ("Manor_id", ManorPeriod.ActivityID),
        ("Manor_HoldMoney", ManorPurse.Coins),
        ("Manor_HoldDice", int.CreateSaturating(ManorPurse.Dice)),
        ("Manor_OutputEff", ManorHelper.GetAverageArriveOutput()),
        ("Manor_PlotID", square.ConfigID),
        ("Manor_PlotType", square.ConfigType),
        ("Manor_DiceNum", dicePoints));

    /// <summary>
    /// Only the size of the amount is sent, so -50 and 50 both arrive as 50 and the pass has to
    /// tell income from loss. Amounts beyond the range of an int are sent as 2147483647.
    /// </summary>
    public static void SendManorMoneyEvent(int output, BIEventEnum.eManorCoinObtainPass pass, long amount) => SendWithManorState(
        "ManorMoney", output, ("Manor_MoneyType", (int)pass), ("Manor_MoneyNum", int.CreateSaturating(Math.Abs(amount))));

    /// <summary>
    /// Takes the average output as it stands now; a caller that holds its own figure uses the other
    /// overload.
    /// </summary>
    public static void SendManorMoneyEvent(BIEventEnum.eManorCoinObtainPass pass, long amount) =>
        SendManorMoneyEvent(ManorHelper.GetAverageArriveOutput(), pass, amount);

    public static void SendManorPVPEvent(bool isWon) =>
        SendWithManorState("ManorPVP", ManorHelper.GetAverageArriveOutput(), ("Manor_Result", isWon ? 1 : 2));

    public static void SendManorBankEvent(int output, int cardsLeft, int prize) =>
        SendWithManorState("ManorBank", output, ("Manor_RemainTime", cardsLeft), ("Manor_RewardLv", $"{prize}"));

    public static void SendManorPrisonEvent(int rolls) =>
        SendWithManorState("ManorJail", ManorHelper.GetAverageArriveOutput(), ("Manor_Prison", rolls));

    public static void SendManorBuyEvent(BIEventEnum.eManorBoughtPackageType type) =>
        SendWithManorState("ManorBuy", ManorHelper.GetAverageArriveOutput(), ("Manor_Buy", (int)type));

    /// <summary>Expects the period that has ended to be the current one.</summary>
    public static void SendManorEndEvent(RTSManor period) => SendWithManorState(
        "ManorEnd",
        period.AverageOutput,
        ("Manor_EndRank", period.Ranking),
        ("Manor_EndPass", period.IsVip ? 1 : 0),
        ("Manor_EndOffer", period.BoughtSmallPackageCount),
        ("Manor_EndBiggerOffer", period.BoughtBigPackageCount));

    /// <summary>
    /// NoManorVip is an object, so both branches meet as object and the -1 stays an int.
    /// </summary>
    public static void SendManorVipEvent(int type) => SendEvent(
        "ManorMember",
        ("manor_member_time", VipManorProxy.IsRunning ? SecondsLeft(GlobalBuffType.ManorVip) : NoManorVip),
        ("manor_member_triggers", type));

    public static void AF_EnterManorOrStarryBase(string id) => SendEvent("af_enter_manor_starry", ("id", id));

    /// <summary>
    /// The output is a parameter because SendManorEndEvent reports that of the ended period, while
    /// the id and the purse still come from the current one.
    /// </summary>
    private static void SendWithManorState(string name, int output, params ReadOnlySpan<(string Key, object? Value)> pairs) => SendEvent(
        name,
        [
            ("Manor_id", ManorPeriod.ActivityID),
            ("Manor_HoldMoney", int.CreateSaturating(ManorPurse.Coins)),
            ("Manor_HoldDice", int.CreateSaturating(ManorPurse.Dice)),
            ("Manor_OutputEff", output),
            .. pairs,
        ]);
}
