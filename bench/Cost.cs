namespace Bench;

/// <summary>Time and garbage of one call.</summary>
public readonly record struct Cost(double Microseconds, double Bytes)
{
    public override string ToString() => $"{Microseconds:0.###} µs, {Bytes:0.#} bytes";
}
