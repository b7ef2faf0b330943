/*
 * Refills stamina up to the free limit at each logic step, then posts either that it is full or
 * the seconds to the next point.
 */
namespace Game.Modes.Fishing;

/// <summary>Gives fishing stamina back over time, and tells at each step how long the next point takes.</summary>
public static class FishPhysicalAutoIncrease
{
    private const int Stamina = GameConstants.CURRENCY_TYPE_FISH_PHYSICAL;
    private const int IntervalRow = 57;

    [GameStep(GamePhase.Logic, 4)]
    public static void Update()
    {
        var wallet = CoinProxy.GetInstance();
        // Max keeps the interval at 1 or more, because it is the divisor of the remainder below.
        var (interval, stamp) = (Math.Max(1, BaseConfig.Int(IntervalRow)), wallet.GetCoinAutoRecoveryTimeStamp(Stamina));
        var room = CurrencyHelper.GetFreeUpperLimit(Stamina) - wallet.GetNumber(Stamina);
        if (room <= 0)
        {
            MSG_COIN_AUTO_RECOVERY_FULL.Post(Stamina);
            return;
        }

        var grown = Refill.Grown(stamp, interval, room);
        if (grown > 0)
        {
            wallet.SetCoinAutoRecoveryTimeStamp(Stamina, TimeHelper.GetTimeStamp());
            wallet.Gain(Stamina, grown, CurrencyObtainPass.钓鱼_时间恢复);
        }

        // With an interval of 300 and 120 seconds waited, 300 - 120 % 300 posts 180. An exact
        // multiple posts the full interval, not 0.
        MSG_COIN_AUTO_RECOVERY_CD.Post(Stamina, (int)(interval - (Refill.Waited(stamp, interval) % interval)));
    }
}
