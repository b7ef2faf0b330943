namespace Economy;

/// <summary>How far a mode is won, and how long the highest fight took that has no fixed length.</summary>
public readonly record struct Trial(int Won, int Of, double Seconds = 0)
{
    private const double NearTheTop = 0.9;

    public bool IsNearTheTop => Won >= Of * NearTheTop;

    public override string ToString() => $"{Won} of {Of}" + (Seconds > 0 ? $" in {Seconds:0} s" : "");
}
