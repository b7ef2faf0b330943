using System.Globalization;

namespace VURUD.Util;

/// <summary>Converts between Unix stamps, date-times of the device's zone and texts.</summary>
public static class DateUtil
{
    private const long LatestSeconds = 9_999_999_999;

    /// <summary>The device's local time at a stamp in seconds or, beyond ten digits, in milliseconds.</summary>
    public static DateTime TimeStampToDateTime(long timeStamp) =>
        TimeZoneInfo.ConvertTimeFromUtc(TimeStampToUTCDateTime(timeStamp), DeviceClock.Zone);

    /// <summary>The time in UTC at a stamp in seconds or, beyond ten digits, in milliseconds.</summary>
    public static DateTime TimeStampToUTCDateTime(long timeStamp) =>
        DateTime.UnixEpoch.AddSeconds(timeStamp > LatestSeconds ? timeStamp / 1000 : timeStamp);

    public static long DateTimeToTimeStamp(DateTime dt) => SinceEpoch(dt).Ticks / TimeSpan.TicksPerSecond;

    public static long DateTimeToTimeStampMilli(DateTime dt) => SinceEpoch(dt).Ticks / TimeSpan.TicksPerMillisecond;

    /// <summary>Now, in whole seconds or in milliseconds.</summary>
    public static long GetCurrentTimeStamp(bool bySeccond) =>
        bySeccond ? DateTimeToTimeStamp(DeviceClock.UtcNow) : DateTimeToTimeStampMilli(DeviceClock.UtcNow);

    /// <summary>Reads a time as the device's culture writes it, or gives the default.</summary>
    public static DateTime StringToDate(string? timeString, DateTime defaultTime) =>
        DateTime.TryParse(timeString, CultureInfo.CurrentCulture, out var time) ? time : defaultTime;

    public static string DateToString(DateTime dt) => dt.ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    // Any time that is not marked as UTC is one of the device's zone.
    private static TimeSpan SinceEpoch(DateTime dt)
    {
        var offset = dt.Kind == DateTimeKind.Utc
            ? TimeSpan.Zero
            : DeviceClock.Zone.GetUtcOffset(DateTime.SpecifyKind(dt, DateTimeKind.Unspecified));
        return dt - DateTime.UnixEpoch - offset;
    }
}
