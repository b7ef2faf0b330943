namespace Game.Modes.Stronghold;

/// <summary>A factor or length in two forms that are reckoned side by side: big, which the accrual reads, and whole.</summary>
public readonly record struct Number(OperationData odValue, int intValue = 0)
{
    public Number(RTSNumber record)
        : this(OperationData.ReadRTSOperationData(record.OdValue), record.IntValue)
    {
    }

    public static implicit operator Number(int value) => new((long)value, value);

    public static implicit operator Number(float value) => new(value);

    public static implicit operator Number(OperationData value) => new(value);

    public static Number operator *(Number a, Number b) => new(a.odValue * b.odValue, a.intValue * b.intValue);

    /// <summary>A whole divisor of 0 counts as 1, since most factors have only the big form.</summary>
    public static Number operator /(Number a, Number b) => new(a.odValue / b.odValue, a.intValue / (b.intValue == 0 ? 1 : b.intValue));
}
