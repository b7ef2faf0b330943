namespace Game.Core;

/// <summary>The device's own wall clock and zone. The player can set them, so gameplay reads <see cref="TimeHelper"/> instead.</summary>
public static class DeviceClock
{
    public static DateTime UtcNow => Time.Clock.GetUtcNow().UtcDateTime;

    public static DateTime Now => Time.Clock.GetLocalNow().DateTime;

    public static TimeZoneInfo Zone => Time.Clock.LocalTimeZone;
}
