/*
 * Derives the pickaxe cap and regrowth time from the player's non-combat attributes, and the stock
 * from the coin store. SecondsToNext combines that interval with the saved stamp.
 */
using static Game.Config.GameConstants;

namespace Game.Modes.Mining;

/// <summary>How many pickaxes grow back, and how fast.</summary>
public static class PickaxeHelper
{
    private const int IntervalRow = 23;

    public static long Count => CoinProxy.GetInstance().GetNumber(CURRENCY_TYPE_PICKAXE);

    public static long SecondsToNext => Refill.SecondsToNext(MiningProxy.GetInstance().Data.PickaxeStamp, GetOnceIncreaseTime());

    public static int GetMaxCount() => (int)Attribute(NON_COMBAT_ATTRIBUTE_UPPER_LIMIT_OF_PICKAXE);

    /// <summary>Seconds for one pickaxe; 0 when none grow back.</summary>
    public static int GetOnceIncreaseTime()
    {
        var speed = Attribute(NON_COMBAT_ATTRIBUTE_PICKAXE_GAIN_SPEED);
        // A speed of 0 must not reach the division. An interval of 600 at speed 1.5 gives 400;
        // fractions are cut off.
        return speed > 0 ? (int)(BaseConfig.Int(IntervalRow, 1) / speed) : 0;
    }

    private static double Attribute(int id) => (double)(Player.GetInstance().NonCombatProperty?[id] ?? OperationData.Zero);
}
