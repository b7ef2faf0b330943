/*
 * Gives a saved RTSTimeBound the form that TimeBoundAggregator works with. It keeps no copy: reads
 * and writes go straight to the record, so a change by Reset or Prolong is in the saved data at
 * once.
 */
namespace Game.Modes.Stronghold;

/// <summary>A saved value that counts for a while, both ends included. Times are local milliseconds.</summary>
public sealed class TimeBoundValue(RTSTimeBound record)
{
    public TimeBoundValue(long validFrom, long validUntil, Number value, string name)
        : this(new RTSTimeBound { Name = name }) => Reset(validFrom, validUntil, value);

    public RTSTimeBound Record => record;

    public string name => record.Name;

    public long ValidFrom => record.ValidFrom;

    public long ValidUntil => record.ValidTo;

    /// <summary>
    /// The setter writes into the number that the record already holds, and sets both forms.
    /// </summary>
    public Number Value
    {
        get => new(record.Value);
        set => (record.Value.OdValue, record.Value.IntValue) = (value.odValue.ToRTSOperationData(), value.intValue);
    }

    public void Reset(long validFrom, long validUntil, Number value) =>
        (record.ValidFrom, record.ValidTo, Value) = (validFrom, validUntil, value);

    public void Prolong(long additionalTime) => record.ValidTo += additionalTime;
}
