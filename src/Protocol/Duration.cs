namespace Protocol;

/// <summary>Lengths of time in seconds, the unit of every stamp that the server keeps or sends.</summary>
public static class Duration
{
    public const int Hour = 3600;
    public const int Day = 24 * Hour;
}
