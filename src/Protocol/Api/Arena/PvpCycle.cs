namespace Protocol;

/// <summary>A repeating open phase and the pause after it. All times are in seconds.</summary>
public readonly record struct PvpCycle(long Start, long Open, long Pause)
{
    private long Length => Math.Max(1, Open + Pause);

    /// <summary>Whether it pauses at that moment, and how long it is until that changes.</summary>
    public (bool IsClosed, long Seconds) At(long now)
    {
        var phase = Phase(now);
        return phase <= Open ? (false, Open - phase) : (true, Length - phase);
    }

    /// <summary>How far that moment is from the end of the open phase, before or after.</summary>
    public long SecondsFromEnd(long now) => Math.Abs(Open - Phase(now));

    /// <summary>The first end of an open phase that is later than the moment.</summary>
    public long EndAfter(long moment) => moment + Open - Phase(moment) + (Phase(moment) < Open ? 0 : Length);

    private long Phase(long moment) => (((moment - Start) % Length) + Length) % Length;
}
