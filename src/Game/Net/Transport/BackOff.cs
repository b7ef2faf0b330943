namespace Game.Net;

/// <summary>How long to wait after failures in a row: a second at first, then twice as long each time.</summary>
public sealed class BackOff
{
    private const int LongestPower = 31;

    private int _failures;

    /// <summary>Counts one more failure and answers the seconds to wait.</summary>
    public long Fail() => 1L << Math.Min(_failures++, LongestPower);

    public void Reset() => _failures = 0;
}
