namespace Game.Modes.Manor;

/// <summary>Gains and fines on the board. An outcome that a pop-up is still to reveal is owed until then.</summary>
public static class ManorPurse
{
    public const CurrencyObtainPass Pass = CurrencyObtainPass.庄园;

    public static long Dice => Wallet.GetNumber(GameConstants.CURRENCY_TYPE_MANOR_DICE);

    public static long Coins => Wallet.GetNumber(GameConstants.CURRENCY_TYPE_MANOR_COIN);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>Adds the amount or, below 0, takes at most what is held; returns the change.</summary>
    public static DropResultItem Pay(int currency, long amount)
    {
        var change = Math.Max(amount, -Wallet.GetNumber(currency));
        if (change != 0)
        {
            if (currency == GameConstants.CURRENCY_TYPE_MANOR_DICE)
            {
                ManorDiceAutoIncrease.BeforeChange();
            }

            var operation = change > 0 ? MonitorOperation.Plus : MonitorOperation.Minus;
            Wallet.OperateCoin(currency, Math.Abs(change), operation, isLimit: false, Pass);
        }

        return new DropResultItem(DropContentItemType.Currency, currency, change);
    }

    /// <summary>Pays what the period owes; gains fly from the point, if there is one.</summary>
    public static List<DropResultItem> PayOwed(Vector2? from = null)
    {
        var changes = ManorProxy.CurrentStorageHelper.TakeOwed().ConvertAll(debt => Pay(debt.Key, debt.Value));
        if (from is { } point)
        {
            DropPerformer.PlayCurrencyPerformance(changes.Where(change => change.Count > 0), point);
        }

        return changes;
    }
}
