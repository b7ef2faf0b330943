namespace Game.Core;

/// <summary>
/// Reads the game's clock. Unless a name says otherwise a stamp is in seconds of the player's local clock, and weeks start on Monday.
/// </summary>
public static partial class TimeHelper
{
    public const int SecondsPerMinute = 60;
    public const int SecondsPerHour = 3600;
    public const int SecondsPerDay = 86400;
    public const int SecondsPerWeek = 604800;
    public const int MillisecondsPerSecond = 1000;

    private const long FirstMonday = 4 * SecondsPerDay;
    private const long PacificOffset = -8 * SecondsPerHour;

    /// <summary>The day stamp of the player's local day.</summary>
    public static int Today => GetDayStamp(GetTimeStamp());

    public static int SecondsToNewDay => SecondsPerDay - GetTotalSecondsOfToday();

    private static ServerTimeManager Clock => ServerTimeManager.Instance;

    public static long GetTimeStamp(bool toMilliseconds = false) =>
        toMilliseconds ? Clock.GetCurrentServerTime_Local_MS() : Clock.GetCurrentServerTime_Local();

    /// <summary>The local clock in milliseconds, which the timers run on.</summary>
    public static long GetRealTimeStamp() => GetTimeStamp(true);

    public static long GetTimeStamp_UTC(bool toMilliseconds = false) =>
        toMilliseconds ? Clock.GetCurrentServerTime_MS() : Clock.GetCurrentServerTime();

    /// <summary>Always eight hours behind UTC, summer or winter.</summary>
    public static long GetTimeStamp_PST(bool toMilliseconds = false) => InUnit(GetTimeStamp_UTC() + PacificOffset, toMilliseconds);

    public static long GetTimeStamp_UTC_Zero(bool toMilliseconds = false) => InUnit(Clock.GetCurrentDayZeroTime(), toMilliseconds);

    /// <summary>The start of the day that holds <paramref name="operationTime"/>; 0 means today.</summary>
    public static long GetTimeStamp_Zero(bool toMilliseconds = false, long operationTime = 0) =>
        InUnit((operationTime == 0 ? GetTimeStamp() : operationTime) / SecondsPerDay * SecondsPerDay, toMilliseconds);

    /// <summary>Monday 00:00 of the week that holds <paramref name="operationTime"/>; 0 means this week.</summary>
    public static long GetTimeStamp_WeekZero(bool toMilliseconds = false, long operationTime = 0)
    {
        var weeks = (GetTimeStamp_Zero(false, operationTime) - FirstMonday) / SecondsPerWeek;
        return InUnit((weeks * SecondsPerWeek) + FirstMonday, toMilliseconds);
    }

    public static int GetTotalSecondsOfToday() => GetTimeStampDiscardDayCount(GetTimeStamp());

    public static DateTime GetCurrentDateTime() => ConvertLong2DT(GetTimeStamp());

    public static DateTime GetCurrentDateTimeZero() => GetCurrentDateTime().Date;

    /// <summary>The local weekday, from Monday 1 to Sunday 7.</summary>
    public static int GetWeekNum() => WeekdayOf(GetTimeStamp());

    /// <summary>The UTC weekday, from Monday 1 to Sunday 7.</summary>
    public static int GetWeek() => WeekdayOf(GetTimeStamp_UTC());

    public static int GetDayStamp(long seconds) => (int)(seconds / SecondsPerDay);

    public static int GetTimeStampDiscardDayCount(long seconds) => (int)(seconds % SecondsPerDay);

    /// <summary>The calendar fields of a stamp, with no zone shift.</summary>
    public static DateTime ConvertLong2DT(long seconds) => DateTimeOffset.FromUnixTimeSeconds(seconds).DateTime;

    public static long ConvertDT2Long(DateTime dateTime) => (dateTime - DateTime.UnixEpoch).Ticks / TimeSpan.TicksPerSecond;

    public static long ParseDataTime(string? text) => ServerTimeManager.ParseDataTime(text);

    public static bool IsSameDay(DateTime a, DateTime b) => a.Date == b.Date;

    public static long ConvertFloatToLongForMillisecond(float seconds) => (int)MathF.Floor(seconds * MillisecondsPerSecond);

    private static long InUnit(long seconds, bool toMilliseconds) => toMilliseconds ? seconds * MillisecondsPerSecond : seconds;

    private static int WeekdayOf(long seconds) => ConvertLong2DT(seconds).DayOfWeek is var day and not DayOfWeek.Sunday ? (int)day : 7;
}
