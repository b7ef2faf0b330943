using System.Numerics;

namespace Game.Modes.Manor;

/// <summary>Gains and fines on the board. An outcome that a pop-up is still to reveal is owed until then.</summary>
public static class ManorPurse
{
    public const CurrencyObtainPass Pass = CurrencyObtainPass.庄园;

    /// <summary>Adds the amount or, below 0, takes at most what is held; returns the change.</summary>
    public static DropResultItem Pay(int currency, long amount)
    {
        var wallet = CoinProxy.GetInstance();
        var change = Math.Max(amount, -wallet.GetNumber(currency));
        if (change != 0)
        {
            var operation = change > 0 ? MonitorOperation.Plus : MonitorOperation.Minus;
            wallet.OperateCoin(currency, Math.Abs(change), operation, isLimit: false, Pass);
        }

        return new DropResultItem(DropContentItemType.Currency, currency, change);
    }

    public static void Owe(int currency, long amount) =>
        ManorProxy.Period.Owed[currency] = ManorProxy.Period.Owed.GetValueOrDefault(currency) + amount;

    /// <summary>Pays what is owed; gains fly from the point, if there is one.</summary>
    public static List<DropResultItem> Settle(Vector2? from = null)
    {
        var owed = ManorProxy.Period.Owed.ToList();
        ManorProxy.Period.Owed.Clear();
        var changes = owed.ConvertAll(debt => Pay(debt.Key, debt.Value));
        if (from is { } point)
        {
            DropPerformer.PlayCurrencyPerformance(changes.Where(change => change.Count > 0), point);
        }

        return changes;
    }
}
