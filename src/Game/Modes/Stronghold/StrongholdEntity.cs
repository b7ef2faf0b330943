/*
 * Joins a saved altar record with its table row, the hero posted on it and an accumulator for its
 * coins. The row and the level give the basic output, the hero's level and element scale output
 * and capacity, and ad bounds change speed and capacity for a while. Coins grow only through
 * SetCurrentTime. SetTroop and SetLevel also renew the figures that the accumulator holds.
 */
namespace Game.Modes.Stronghold;

/// <summary>A live altar. It yields only with a hero on it, and most with one of its own element who has the level it asks for.</summary>
public sealed class StrongholdEntity
{
    public const int MaxLevel = 100;

    private const int LowLevelFactorRow = 48;
    private const int WholePricesBelow = 1000;
    private const string AdBound = "ad";

    private readonly RTSStrongholdEntity _record;
    private readonly TimeBasedAccumulator _coin;

    public StrongholdEntity(RTSStrongholdEntity record)
    {
        (_record, Row, troop) = (record, Rows<AltarRow>.Get(record.Id), new StrongholdTroop(record.Troop));
        // GetBasic is passed as a function, so output follows the present level and hero; the
        // capacity is passed as a number, which SetLevel has to renew.
        _coin = new TimeBasedAccumulator(record.Coin, GetBasic, OutputBasic * Row.MaxTime, Row.OutputTime);
        ChangeElement();
    }

    public AltarRow Row { get; }

    public StrongholdTroop troop { get; private set; }

    public int id => _record.Id;

    public int level => _record.Level;

    public int troopId => _record.Troop;

    public bool unlocked { get => _record.Unlocked; set => _record.Unlocked = value; }

    private static long Now => TimeHelper.GetTimeStamp(true);

    private OperationData OutputBasic => OperationData.Create(Row.YieldArg2, Row.YieldArg2_power)
        + (OperationData.Create(Row.YieldArg1, Row.YieldArg1_power) * (float)level);

    public bool HaveTroop() => troop.HaveTroop();

    public bool HaveBuff() => HaveTroop() && troop.level >= Row.LvRequire;

    public bool HaveDebuff() => HaveTroop() && troop.level < Row.LvRequire;

    public bool HaveBuff_E() => HaveTroop() && troop.element == Row.CollectionId;

    public bool HaveDebuff_E() => HaveTroop() && troop.element != Row.CollectionId;

    /// <summary>What a step yields before the factor of the hero's element.</summary>
    public Number GetBasic() => !unlocked || troopId <= 0 ? 0
        : OutputBasic * (HaveDebuff() ? BaseConfig.Float(LowLevelFactorRow) : 1);

    public OperationData GetDeltaValue() => _coin.Yield;

    /// <summary>The seconds of a step.</summary>
    public float GetDeltaTime() => _coin.deltaTime.GetValue(Now).odValue.ToFloat() / TimeHelper.MillisecondsPerSecond;

    /// <summary>
    /// GetBasic over OutputBasic leaves 0 while locked or without a hero, else the low level factor
    /// or 1. Output shrinks alike, so an unboosted store fills in MaxTime steps: with 10 a step, a
    /// MaxTime of 8, a level factor of 0.5 and an element factor of 1, it holds 40 and gains 5 a
    /// step.
    /// </summary>
    public OperationData GetCapacity() =>
        _coin.maxValue.GetValue(Now).odValue * (GetBasic().odValue / OutputBasic) * troop.GetMultiplier(Row.CollectionId);

    public OperationData GetCoinValue() => _coin.GetValue().Round();

    /// <summary>Also true without a hero, when there is no room at all.</summary>
    public bool IsFull() => _coin.IsFull(GetCapacity());

    public float GetProgress(long currentTimestamp) => _coin.GetProgress(currentTimestamp);

    public OperationData Collect() => _coin.Collect();

    public void SetCurrentTime(long timestamp)
    {
        // A stored moment ahead of the clock would stop the output, since only time past it
        // counts, so it is moved to now first. The check takes seconds, the record has
        // milliseconds.
        if (WrongClock.HoldsUp(_record.Coin.OutputTimestamp / TimeHelper.MillisecondsPerSecond))
        {
            _coin.GoOnFrom(timestamp);
        }

        _coin.SetCurrentTime(timestamp, GetCapacity());
    }

    /// <summary>
    /// The stored coins stay, even above a smaller new capacity, and the step under way will be
    /// paid at the new hero's yield.
    /// </summary>
    public void SetTroop(int roleID)
    {
        (_record.Troop, troop) = (roleID, new StrongholdTroop(roleID));
        ChangeElement();
    }

    public void SetLevel(int value)
    {
        _record.Level = value;
        // The default capacity is not saved, so it follows the level here, before the message
        // tells of the new one.
        _coin.maxValue.defaultValue = OutputBasic * Row.MaxTime;
        MSG_STRONGHOLD_LEVELUP.Post(id);
    }

    /// <summary>Beyond any purse at the highest level.</summary>
    public OperationData GetLevelUpPrice()
    {
        if (level >= MaxLevel)
        {
            return new OperationData(1, int.MaxValue);
        }

        // Each level multiplies the price by e to the power of CostArg2: with 0.1, by about 1.105.
        var price = OperationData.Create(Row.CostArg1, Row.CostArg1_power) * MathF.Exp(Row.CostArg2 * level);
        // A price of 999.7 becomes 999; from 1000 on the fraction stays.
        return price < WholePricesBelow ? (long)MathF.Truncate(price.ToFloat()) : price;
    }

    public void ExpediteAd(long timestamp) => Prolong(_coin.deltaTime, StrongholdBoost.Expedite, timestamp);

    public void ExpandCapacityAd(long timestamp) => Prolong(_coin.maxValue, StrongholdBoost.Capacity, timestamp);

    public long GetExpediteLeftTime(long currentTimestamp) => _coin.deltaTime.GetLeftTime(AdBound, currentTimestamp);

    public long GetExpandCapacityLeftTime(long currentTimestamp) => _coin.maxValue.GetLeftTime(AdBound, currentTimestamp);

    /// <summary>
    /// The boost's factor counts only when the altar has no ad bound in its list; an existing one
    /// keeps its own.
    /// </summary>
    private static void Prolong(TimeBoundAggregator bounds, StrongholdBoost boost, long timestamp) =>
        bounds.Prolong(AdBound, timestamp, boost.Seconds * TimeHelper.MillisecondsPerSecond, boost.Factor);

    /// <summary>
    /// Yield asks for the multiplier at time 0, so a bound from 0 to 0 counts there, and its name
    /// spares it from RemoveBefore.
    /// </summary>
    private void ChangeElement() =>
        _coin.multiplier.SetBound(TimeBoundAggregator.Element, validFrom: 0, validUntil: 0, troop.GetMultiplier(Row.CollectionId));
}
