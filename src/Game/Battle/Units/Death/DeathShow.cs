/*
 * Turns the collected items of a dying unit into effects, sounds, coins and movement. Play copies
 * the list and the single items into one array, hands each to Perform, and returns the time kept
 * in DyingData. The class holds no state of its own, so whatever fills the unit's DyingData must
 * run before Play.
 */
namespace Game.Battle;

/// <summary>Plays what a unit has collected in its <see cref="DyingData"/>.</summary>
public static class DeathShow
{
    private const float FlightDistance = 7;
    private const float FlightHeight = 5;
    private const float SecondsPerTurn = 0.8f;

    /// <summary>Starts every item and answers how many seconds the show lasts.</summary>
    public static float Play(BaseSprite unit)
    {
        // The copy keeps the loop intact if playing an item adds to the collections; such a late
        // item is not played.
        PerformanceData[] items = [.. unit.DyingData.Data, .. unit.DyingData.SingleData.Values];
        foreach (var item in items)
        {
            Perform(unit, item);
        }

        // Effects, sounds and drops add no time of their own to this.
        return unit.DyingData.Seconds;
    }

    private static void Perform(BaseSprite unit, PerformanceData item)
    {
        // TimeWaitting has no case, as it only carries the length that Play returns.
        switch (item.Type)
        {
            case PerformanceEnum.Effect:
                EffectManager.GetInstance().AddToWorld(item.StringParameter_1, item.Position);
                break;
            case PerformanceEnum.FollowingEffect:
                unit.AddEffect(item.StringParameter_1, item.StringParameter_2);
                break;
            case PerformanceEnum.Sound:
                Battlefield.PlaySound(item.StringParameter_1, unit.go.Position);
                break;
            case PerformanceEnum.Drop:
                DropGold(OperationData.Create(item.FloatParameter, item.IntParameter), item.Position);
                break;
            case PerformanceEnum.Animation:
                unit.graphic.PlayDefeat(item.StringParameter_1);
                break;
            case PerformanceEnum.JumpingOffBuilding:
                Jump(unit, item.FloatParameter);
                break;
            case PerformanceEnum.FlyByStriking:
                Fly(unit, direction: item.BoolParameter ? 1 : -1, item.FloatParameter);
                break;
        }
    }

    // Head first, out of the window.
    private static void Jump(BaseSprite unit, float streetY)
    {
        // JumpSeconds is also the wait that CreateJumpingOffBuilding records, so the show lasts at
        // least until the landing.
        unit.go.TweenPosition(unit.go.Position with { Y = streetY }, DyingData.JumpSeconds);
        unit.graphic.Motion?.TurnOver();
    }

    private static void Fly(BaseSprite unit, int direction, float seconds)
    {
        unit.go.TweenArc(unit.go.Position + new Vector2(direction * FlightDistance, 0), FlightHeight, seconds);
        unit.graphic.Motion?.Spin(SecondsPerTurn, clockwise: direction > 0);
    }

    private static void DropGold(OperationData amount, Vector2 position)
    {
        var currency = GameConstants.CURRENCY_TYPE_ACTIVITY_THEME_GOLD;
        // With a theme running, the amount goes unchanged to the theme's currency. Otherwise it is
        // multiplied by the gain property, or by one while NonCombatProperty is null.
        if (!Battlefield.IsThemeRunning)
        {
            currency = GameConstants.CURRENCY_TYPE_GOLD;
            amount *= PropertyManager.GetInstance().NonCombatProperty?[GameConstants.NON_COMBAT_ATTRIBUTE_GOLD_COIN_GAIN_KILL_MONSTER]
                ?? OperationData.One;
        }

        if (amount.GreaterThanZero)
        {
            CoinProxy.GetInstance().AddCoinWithAnimation_OD(currency, amount, position, false, CurrencyObtainPass.击杀怪物);
        }
    }
}
