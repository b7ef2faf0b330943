using System.Globalization;

namespace Game.Core;

public static partial class BIEventHelper
{
    /// <summary><paramref name="amount"/> is negative for a spend.</summary>
    public static void SendCurrencyExchangeMsg(int type, MonitorOperation operation, long amount, CurrencyObtainPass pass)
    {
        if (IsReported(type, operation))
        {
            SendEvent("Currency", CurrencyFacts(type, operation, amount.ToString(CultureInfo.InvariantCulture), pass));
        }
    }

    public static void SendCurrencyExchangeMsgNew(int type, MonitorOperation operation, OperationData amount, CurrencyObtainPass pass)
    {
        if (IsReported(type, operation))
        {
            SendEvent("Currency",
            [
                .. CurrencyFacts(type, operation, amount.ToJson(), pass),
                ("currency_amount_log", amount.Log),
                ("currency_total_log", CoinProxy.GetInstance().GetCountLog(type)),
            ]);
        }
    }

    // Gold comes in several times a second.
    private static bool IsReported(int type, MonitorOperation operation) =>
        type != GameConstants.CURRENCY_TYPE_GOLD || operation == MonitorOperation.Minus;

    private static (string, object?)[] CurrencyFacts(int type, MonitorOperation operation, string amount, CurrencyObtainPass pass) =>
    [
        ("currency_type", type),
        ("currency_consume", operation == MonitorOperation.Minus ? 1 : 2),
        ("currency_amount", amount),
        ("currency_source", pass),
        ("currency_total", CoinProxy.GetInstance().GetCountStr(type, isForUI: false)),
    ];
}
