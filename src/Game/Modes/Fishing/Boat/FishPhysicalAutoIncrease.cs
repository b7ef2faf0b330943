namespace Game.Modes.Fishing;

/// <summary>Gives fishing stamina back over time.</summary>
public static class FishPhysicalAutoIncrease
{
    private const int Stamina = GameConstants.CURRENCY_TYPE_FISH_PHYSICAL;
    private const int IntervalRow = 57;

    [GameStep(GamePhase.Logic, 4)]
    public static void Update()
    {
        var wallet = CoinProxy.GetInstance();
        var room = CurrencyHelper.GetFreeUpperLimit(Stamina) - wallet.GetNumber(Stamina);
        var grown = Refill.Grown(wallet.GetCoinAutoRecoveryTimeStamp(Stamina), BaseConfig.Int(IntervalRow), room);
        if (grown > 0)
        {
            wallet.SetCoinAutoRecoveryTimeStamp(Stamina, TimeHelper.GetTimeStamp());
            wallet.Gain(Stamina, grown, CurrencyObtainPass.钓鱼_时间恢复);
        }
    }
}
