namespace Game.Core;

/// <summary>Stamp conversions in the device's own time zone.</summary>
public static class OldMailSystem
{
    private static DateTime DeviceEpoch => TimeZoneInfo.ConvertTimeFromUtc(DateTime.UnixEpoch, DeviceClock.Zone);

    public static long GetTimeStamp(bool isMillisecond = false) => TimeHelper.GetTimeStamp(isMillisecond);

    public static DateTime TimeStampToDateTime(long seconds) => DeviceEpoch.AddSeconds(seconds);

    public static long DateTimeToTimeStamp(DateTime dateTime) => (long)Math.Round((dateTime - DeviceEpoch).TotalSeconds);

    /// <summary>The midnight that starts the day of <paramref name="seconds"/>, or the day after it.</summary>
    public static long TonightTimeStamp(long seconds, bool isTomorrow) =>
        DateTimeToTimeStamp(TimeStampToDateTime(seconds).Date.AddDays(isTomorrow ? 1 : 0));
}
