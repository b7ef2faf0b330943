namespace Engine;

/// <summary>A clock that moves only when told to; its wall time can be set without touching its stopwatch.</summary>
public sealed class ManualClock(DateTimeOffset start) : TimeProvider
{
    private long _wallTicks = start.UtcTicks;
    private long _stopwatchTicks;

    public DateTimeOffset UtcNow
    {
        get => new(Interlocked.Read(ref _wallTicks), TimeSpan.Zero);
        set => Interlocked.Exchange(ref _wallTicks, value.UtcTicks);
    }

    public TimeZoneInfo Zone { get; set; } = TimeZoneInfo.Utc;

    public override TimeZoneInfo LocalTimeZone => Zone;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public void Advance(TimeSpan by)
    {
        Interlocked.Add(ref _wallTicks, by.Ticks);
        Interlocked.Add(ref _stopwatchTicks, by.Ticks);
    }

    public override DateTimeOffset GetUtcNow() => UtcNow;

    public override long GetTimestamp() => Interlocked.Read(ref _stopwatchTicks);
}
