/*
 * Restarts the stored clock when stamina drops from its cap, and grants what has grown since in
 * Update. Both sides share PhysicalStamp, the time from which growth is counted.
 */
using static Game.Events.Sheep.SheepLevelSelectProxy;

namespace Game.Events.Sheep;

/// <summary>Gives stamina back over time; its clock starts when the stamina leaves its cap.</summary>
public static class SheepPhysicalAutoIncrease
{
    private const int PeriodConfig = 364;

    /// <summary>0 at the cap.</summary>
    public static long SecondsToNext => Missing > 0 ? Refill.SecondsToNext(Data.PhysicalStamp, BaseConfig.Int(PeriodConfig)) : 0;

    private static RTSSheepLevelSelect Data => SheepLevelSelectProxy.GetInstance().Data;

    private static long Missing => CurrencyHelper.GetMaxValue(Stamina) - CoinProxy.GetInstance().GetNumber(Stamina);

    [GameStep(GamePhase.StartUp, 39, 1)]
    public static void Init()
    {
        MSG_COIN_CHANGED.Listen(SingletonManager.UserScope, (currency, _, operation, change, _) =>
        {
            // If all that is missing is what was just spent, the stamina was at its cap before.
            // With a cap of 5, going from 5 to 4 restarts the clock; going from 4 to 3 leaves it
            // running.
            if (currency == Stamina && operation == MonitorOperation.Minus && Missing == Convert.ToInt64(change))
            {
                Data.PhysicalStamp = TimeHelper.GetTimeStamp();
            }
        });
    }

    [GameStep(GamePhase.Logic, 13)]
    public static void Update()
    {
        var grown = Refill.Grown(Data.PhysicalStamp, BaseConfig.Int(PeriodConfig), CurrencyHelper.GetMaxValue(Stamina));
        if (grown <= 0)
        {
            return;
        }

        // The clock moves on even if nothing is missing; the gain is then 0 and no coins are
        // added.
        Data.PhysicalStamp = TimeHelper.GetTimeStamp();
        if (Math.Min(grown, Missing) is > 0 and var gain)
        {
            CoinProxy.GetInstance().Gain(Stamina, gain, Reason);
        }
    }
}
