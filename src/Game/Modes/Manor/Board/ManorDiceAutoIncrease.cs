namespace Game.Modes.Manor;

/// <summary>Gives dice back over time, up to a cap. Each die starts a whole new interval.</summary>
public static class ManorDiceAutoIncrease
{
    private const int Dice = GameConstants.CURRENCY_TYPE_MANOR_DICE;

    public static int MaxCount => (int)(ManorHelper.BuffValue(GlobalBuffType.ManorVip_Dice) ?? CurrencyHelper.GetFreeUpperLimit(Dice));

    /// <summary>In seconds.</summary>
    public static long OnceTime => Math.Max(1, (long)(BaseConfig.Float(ManorConfig.Dice, 2) * TimeHelper.SecondsPerHour));

    public static int IncrementOnceTime => BaseConfig.Int(ManorConfig.Dice, 3);

    public static long SecondsToNext => OnceTime - (Refill.Waited(Stamp, OnceTime) % OnceTime);

    private static long Stamp => Wallet.GetCoinAutoRecoveryTimeStamp(Dice);

    private static CoinProxy Wallet => CoinProxy.GetInstance();

    /// <summary>For a change of the dice that is about to come: whoever leaves the cap waits a whole interval.</summary>
    public static void BeforeChange()
    {
        if (ManorPurse.Dice >= MaxCount)
        {
            Wallet.SetCoinAutoRecoveryTimeStamp(Dice, TimeHelper.GetTimeStamp());
        }
    }

    [GameStep(GamePhase.Logic, 12)]
    public static void Update()
    {
        var room = MaxCount - ManorPurse.Dice;
        var grown = Refill.Grown(Stamp, OnceTime, room, IncrementOnceTime);

        // A full cup moves its stamp only now and then, since every move is saved.
        if (grown > 0 || (room <= 0 && Refill.Waited(Stamp, OnceTime) >= TimeHelper.SecondsPerMinute))
        {
            Wallet.SetCoinAutoRecoveryTimeStamp(Dice, TimeHelper.GetTimeStamp());
        }

        if (grown > 0)
        {
            Wallet.Gain(Dice, grown, CurrencyObtainPass.庄园转盘_自动回复);
        }
    }
}
