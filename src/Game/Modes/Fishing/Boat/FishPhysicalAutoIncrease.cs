namespace Game.Modes.Fishing;

/// <summary>Gives fishing stamina back over time.</summary>
public static class FishPhysicalAutoIncrease
{
    private const int Stamina = GameConstants.CURRENCY_TYPE_FISH_PHYSICAL;
    private const int IntervalRow = 57;

    [GameStep(GamePhase.Logic, 29, 1)]
    public static void Update()
    {
        var wallet = CoinProxy.GetInstance();
        var room = CurrencyHelper.GetFreeUpperLimit(Stamina) - wallet.GetNumber(Stamina);
        if (room <= 0)
        {
            return;
        }

        var now = TimeHelper.GetTimeStamp();
        var gain = Math.Min(room, (now - wallet.GetCoinAutoRecoveryTimeStamp(Stamina)) / Math.Max(1, BaseConfig.Int(IntervalRow)));
        if (gain > 0)
        {
            wallet.SetCoinAutoRecoveryTimeStamp(Stamina, now);
            wallet.Gain(Stamina, gain, CurrencyObtainPass.钓鱼_时间恢复);
        }
    }
}
