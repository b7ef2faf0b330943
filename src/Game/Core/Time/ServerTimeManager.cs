using System.Globalization;

namespace Game.Core;

/// <summary>
/// The game's one source of time: the last time the server announced plus a monotonic stopwatch, so that changing the device's
/// clock changes nothing. Until the server has spoken it follows the device. Stamps are UTC seconds unless named otherwise.
/// </summary>
public sealed partial class ServerTimeManager : CSingleton<ServerTimeManager>
{
    public static readonly DateTime DATE_1970_UTC = DateTime.UnixEpoch;

    private const string ZonedFormat = "yyyy-MM-dd HH:mm:ss.zz";

    // One reference, because the save workers and the time-server reply use the clock from other threads.
    private volatile Anchor? _anchor;
    private bool _hasGameServerTime;

    public static double LocalUnixNano => SecondsSinceEpoch(DeviceClock.UtcNow);

    /// <summary>Whole hours from UTC to the player's local clock.</summary>
    public int UserTimeZone { get; set; }

    public long ServerTime => _anchor?.Seconds ?? long.MinValue;

    public int ServerZone => _anchor?.Zone ?? 0;

    private long ZoneSeconds => UserTimeZone * TimeHelper.SecondsPerHour;

    /// <summary>Whole seconds of a date text, which is UTC unless it names a zone; 0 when it is empty or unreadable.</summary>
    public static long ParseDataTime(string? text) => string.IsNullOrEmpty(text) ? 0 : (long)GetDateTimeTicks(text);

    public static double GetDateTimeTicks(string? text)
    {
        if (DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var moment))
        {
            return SecondsSinceEpoch(moment.UtcDateTime);
        }

        Log.Error($"\"{text}\" is not a date");
        return 0;
    }

    public static string GetNowString(string format = "") => DeviceClock.Now.ToString(format);

    public static string GetUtcNowString(string format = "") => DeviceClock.UtcNow.ToString(format);

    public static string GetDateTimeStringBySeconds(double seconds, string format = "") =>
        DATE_1970_UTC.AddSeconds(seconds).ToString(format);

    public static string GetLocalDateTimeStringByUtcSeconds(double seconds, string format = "") =>
        TimeZoneInfo.ConvertTimeFromUtc(DATE_1970_UTC.AddSeconds(seconds), DeviceClock.Zone).ToString(format);

    /// <summary>True until some source has set the clock.</summary>
    public bool Invalid() => _anchor == null;

    public void SetServerTime(long servertime, int timezone = 0)
    {
        var isFirst = !_hasGameServerTime;
        _hasGameServerTime = true;
        _secondsToResync = ResyncSeconds;
        _anchor = new Anchor(servertime, timezone, Time.Clock.GetTimestamp());
        if (isFirst)
        {
            BISystem.GetInstance().CalibrateTime(servertime * TimeHelper.MillisecondsPerSecond);
        }
    }

    /// <summary>A time from a public time server, which counts only until the game server has spoken.</summary>
    public void SetServerTime_Ntp(long servertime, int timezone = 0)
    {
        if (!_hasGameServerTime)
        {
            _anchor = new Anchor(servertime, timezone, Time.Clock.GetTimestamp());
        }
    }

    /// <summary>The precise time without the debug offset.</summary>
    public double GetServerTicks_Seconds() =>
        _anchor is { } anchor ? anchor.Seconds + Time.Clock.GetElapsedTime(anchor.Stopwatch).TotalSeconds : LocalUnixNano;

    public double GetLocalTicks() => LocalUnixNano;

    public double GetCurrentServerTimeTicks(bool gmOffset = true) => GetServerTicks_Seconds() + (gmOffset ? GMTimeOffset : 0);

    public double GetCurrentServerTimeTicksLocal(bool gmOffset = true) => GetCurrentServerTimeTicks(gmOffset) + ZoneSeconds;

    public long GetCurrentServerTime(bool gmOffset = true) => (long)GetCurrentServerTimeTicks(gmOffset);

    public long GetCurrentServerTime_MS(bool gmOffset = true) =>
        (long)(GetCurrentServerTimeTicks(gmOffset) * TimeHelper.MillisecondsPerSecond);

    public long GetCurrentServerTime_Local(bool gmOffset = true) => ConvertUTC2Local(GetCurrentServerTime(gmOffset));

    public long GetCurrentServerTime_Local_MS() => GetCurrentServerTime_MS() + (ZoneSeconds * TimeHelper.MillisecondsPerSecond);

    public long GetCurrentDayZeroTime() => GetCurrentServerTime() / TimeHelper.SecondsPerDay * TimeHelper.SecondsPerDay;

    public DateTime GetCurrentServer() => TimeHelper.ConvertLong2DT(GetCurrentServerTime());

    public string GetCurrentServerTimeStr() => GetCurrentServer().ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    public string GetCurrentServerTimeStrWithUtc() => GetCurrentServer().ToString(ZonedFormat);

    public string GetCurrentServerTime_Local_StrWithUtc() => TimeHelper.ConvertLong2DT(GetCurrentServerTime_Local()).ToString(ZonedFormat);

    public long ConvertUTC2Local(long timeStamp) => timeStamp + ZoneSeconds;

    /// <summary>The device's wall time in seconds since the year 1.</summary>
    public double GetNowTicks() => (DeviceClock.Now - DateTime.MinValue).TotalSeconds;

    public double Get1970Ticks() => (DATE_1970_UTC - DateTime.MinValue).TotalSeconds;

    /// <summary>
    /// Turns a <see cref="GetNowTicks"/> value into a stamp that is not ahead of the server; false without a server time.
    /// </summary>
    public bool UpgradeNowTicks2ServerTicks(double nowTicks, out double serverTicks)
    {
        if (Invalid())
        {
            serverTicks = GetLocalTicks();
            Log.Error("UpgradeNowTicks2ServerTicks异常, 无法获取服务器时间");
            return false;
        }

        var wallTime = DateTime.MinValue.AddSeconds(nowTicks);
        serverTicks = Math.Min(SecondsSinceEpoch(wallTime - DeviceClock.Zone.GetUtcOffset(wallTime)), GetServerTicks_Seconds());
        return true;
    }

    private static double SecondsSinceEpoch(DateTime utc) => (utc - DATE_1970_UTC).TotalSeconds;

    private sealed record Anchor(long Seconds, int Zone, long Stopwatch);
}
