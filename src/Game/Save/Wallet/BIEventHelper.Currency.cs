/*
 * Reports wallet changes as "Currency" events, with one method for whole amounts and one for big
 * numbers. CoinProxy.OperateCoin calls them after a change succeeded, and both first ask
 * IsReported, which drops gains of gold but keeps its spends. The totals are read from CoinProxy
 * while sending, so the balance must already be updated by then.
 */
using System.Globalization;

namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary>
    /// Values of currency_consume; they differ from the numbers of MonitorOperation, so the enum
    /// can't be sent in their place.
    /// </summary>
    private const int Spent = 1;
    private const int Gained = 2;

    /// <summary><paramref name="count"/> is negative for a spend.</summary>
    public static void SendCurrencyExchangeMsg(int currencuType, MonitorOperation operation, long count, CurrencyObtainPass obtainPass)
    {
        if (IsReported(currencuType, operation))
        {
            SendEvent(
                "Currency",
                ("currency_type", currencuType),
                ("currency_consume", operation == MonitorOperation.Minus ? Spent : Gained),
                ("currency_amount", count.ToString(CultureInfo.InvariantCulture)),
                ("currency_source", obtainPass),
                ("currency_total", CoinProxy.GetInstance().GetCountStr(currencuType, isForUI: false)));
        }
    }

    /// <summary>
    /// Unlike the count of the other method, modifiedData arrives from OperateCoin without a sign
    /// for the direction; currency_consume alone tells a spend from a gain.
    /// </summary>
    public static void SendCurrencyExchangeMsgNew(
        int currencuType, MonitorOperation operation, OperationData modifiedData, CurrencyObtainPass obtainPass)
    {
        if (IsReported(currencuType, operation))
        {
            SendEvent(
                "Currency",
                ("currency_type", currencuType),
                ("currency_consume", operation == MonitorOperation.Minus ? Spent : Gained),
                ("currency_amount", modifiedData.ToJson()),
                ("currency_amount_log", modifiedData.Log),
                ("currency_source", obtainPass),
                ("currency_total", CoinProxy.GetInstance().GetCountStr(currencuType, isForUI: false)),
                ("currency_total_log", CoinProxy.GetInstance().GetCountLog(currencuType)));
        }
    }

    // Gold comes in several times a second.
    private static bool IsReported(int currencuType, MonitorOperation operation) =>
        currencuType != GameConstants.CURRENCY_TYPE_GOLD || operation == MonitorOperation.Minus;
}
