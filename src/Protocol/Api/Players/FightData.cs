namespace Protocol;

/// <summary>A big number in JSON form: mantissa and power of ten.</summary>
public sealed class FightData
{
    public double Number { get; set; }
    public long Power { get; set; }

    public bool IsZero => Number == 0;
}
