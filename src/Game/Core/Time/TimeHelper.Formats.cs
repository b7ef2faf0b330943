/*
 * Turns counts of seconds and stamps into display text. The compact duration styles cut the count
 * into parts with Split, then choose a pattern by the largest part that is not zero or by
 * comparing the count itself. The localized ones divide the count directly and pass the numbers to
 * a text key. A chat label moves the sent time to the player's zone, lets ChatDatePattern decide
 * how much of the date to show, and formats both with the culture of the current language. Units
 * below the last one shown are dropped, not rounded.
 */
using System.Globalization;

namespace Game.Core;

// Duration and date texts. A negative duration reads as zero.
public static partial class TimeHelper
{
    /// <summary>
    /// A flat 30 days, not a calendar month, so 59 days read as 1 month and 60 as 2.
    /// </summary>
    private const int SecondsPerMonth = 30 * SecondsPerDay;
    /// <summary>
    /// A count of exactly 30 still shows as seconds, while 31 to 59 are raised to 1 minute, because
    /// the division alone would give 0.
    /// </summary>
    private const int HalfMinute = 30;
    /// <summary>
    /// Today and the six days before it have seven different weekday names. With 7 here, a message
    /// from a week ago would carry the name of today.
    /// </summary>
    private const int DaysShownAsWeekday = 6;

    // In the order of LanguageType.
    private static readonly string[] CultureNames =
    [
        "en-US", "zh-CN", "zh-TW", "ja-JP", "ko-KR", "fr-FR", "de-DE", "hi-IN",
        "th-TH", "ru-RU", "it-IT", "es-ES", "pt-PT", "ar-SA", "tr-TR", "ko-KR",
    ];

    /// <summary>
    /// No zone is applied, so the caller must pass a stamp already shifted to the zone it wants
    /// shown.
    /// </summary>
    public static string FormatTime2String(long seconds) => ConvertLong2DT(seconds).ToString("yyyy-MM-dd HH:mm:ss");

    public static string FormatTime3String(long seconds) => ConvertLong2DT(seconds).ToString("yyyy-MM-dd");

    /// <summary>"01D:02H:03M", or "01H:03M:09S" under a day.</summary>
    public static string GeneralTimeFormat_3Parts(long t) => Split(t) switch
    {
        (0, var h, var m, var s) => $"{h:D2}H:{m:D2}M:{s:D2}S",
        var (d, h, m, _) => $"{d:D2}D:{h:D2}H:{m:D2}M",
    };

    /// <summary>"01D:02H", "01H:03M" or "03M:09S".</summary>
    public static string GeneralTimeFormat_2Parts(long t) => Split(t) switch
    {
        (0, 0, var m, var s) => $"{m:D2}M:{s:D2}S",
        (0, var h, var m, _) => $"{h:D2}H:{m:D2}M",
        var (d, h, _, _) => $"{d:D2}D:{h:D2}H",
    };

    /// <summary>As <see cref="GeneralTimeFormat_2Parts"/>, but "09S" under a minute.</summary>
    public static string GeneralTimeFormat_2Parts_prioritySecond(long t) =>
        t < SecondsPerMinute ? $"{Split(t).Seconds:D2}S" : GeneralTimeFormat_2Parts(t);

    /// <summary>"01D" or "01H"; empty under an hour.</summary>
    public static string GeneralTimeFormat_1Parts(long t) => Split(t) switch
    {
        (0, 0, _, _) => "",
        (0, var h, _, _) => $"{h:D2}H",
        var (d, _, _, _) => $"{d:D2}D",
    };

    /// <summary>"00:13:09", "1:03:09" or "25:00:00".</summary>
    public static string GetHaveHourTimeFormat(long t)
    {
        // Split's hours are left out because they start again at each day; dividing the whole
        // count lets 90000 read as 25 hours.
        var (_, _, m, s) = Split(t);
        return t < SecondsPerHour ? $"00:{m:D2}:{s:D2}" : $"{t / SecondsPerHour}:{m:D2}:{s:D2}";
    }

    public static string GetHaveDay_HourTimeFormat(int t) => GeneralTimeFormat_2Parts(t);

    /// <summary>
    /// Hours do appear here, as the size of the count alone picks the units: 7384 gives "02H:03M".
    /// </summary>
    public static string GetNotHourTimeFormat(int t) => GeneralTimeFormat_2Parts(t);

    public static string GetNotMinuteTimeFormat(int t) => GeneralTimeFormat_2Parts(t);

    /// <summary>
    /// Seconds stand alone only below a minute: 59 gives "59S", 60 gives "01M:00S".
    /// </summary>
    public static string GetOnlySecondTimeFormat(int t) => GeneralTimeFormat_2Parts_prioritySecond(t);

    /// <summary>
    /// NO_FORMAT writes the bare number, so a negative one keeps its sign; a value outside the enum
    /// gives an empty text.
    /// </summary>
    public static string FormatTime(TimeFomatTypeEnum type, int t) => type switch
    {
        TimeFomatTypeEnum.HAVE_DAYS => GeneralTimeFormat_3Parts(t),
        TimeFomatTypeEnum.HAVE_HOUR => GetHaveHourTimeFormat(t),
        TimeFomatTypeEnum.HAVE_DAYS_HOUR or TimeFomatTypeEnum.NO_HOUR or TimeFomatTypeEnum.NO_MINUTE => GeneralTimeFormat_2Parts(t),
        TimeFomatTypeEnum.NO_FORMAT => t.ToString(CultureInfo.InvariantCulture),
        _ => "",
    };

    /// <summary>"03:09", or "01:03:09" from an hour on.</summary>
    public static string FormatDuration(long t, string defaultValue = "00:00")
    {
        var (_, _, m, s) = Split(t);
        return t switch
        {
            < 1 => defaultValue,
            < SecondsPerHour => $"{m:D2}:{s:D2}",
            _ => $"{t / SecondsPerHour:D2}:{m:D2}:{s:D2}",
        };
    }

    /// <summary>"1h 3m", "3m 9s" or "9s".</summary>
    public static string ConvertToHMS(long t)
    {
        var (_, _, m, s) = Split(t);
        return t switch
        {
            < SecondsPerMinute => $"{s}s",
            < SecondsPerHour => $"{m}m {s}s",
            _ => $"{t / SecondsPerHour}h {m}m",
        };
    }

    /// <summary>A localized length of time: "7h 42m", "12h", "5m", or seconds under a minute.</summary>
    public static string FormatSpan(long t) => (t / SecondsPerHour, t % SecondsPerHour / SecondsPerMinute) switch
    {
        (0, 0) when t > 0 => Localization.Format("span_seconds", t),
        (0, var minutes) => Localization.Format("span_minutes", minutes),
        (var hours, 0) => Localization.Format("span_hours", hours),
        var (hours, minutes) => Localization.Format("span_hours_minutes", hours, minutes),
    };

    /// <summary>A localized count-down: whole minutes, and seconds for the last half minute.</summary>
    public static string FormatTime_Min_Sec(int t) =>
        t > HalfMinute ? FF.Format("转盘按钮倒计时", Math.Max(1, t / SecondsPerMinute)) : FF.Format("转盘按钮倒计时102", t);

    /// <summary>A localized "how long ago" in hours, days or months.</summary>
    public static string FormatElapsedTime(long t) => t switch
    {
        < SecondsPerDay => FF.Format("竞技场消息时间显示101", Math.Max(1, t / SecondsPerHour)),
        < SecondsPerMonth => FF.Format("竞技场消息时间显示102", t / SecondsPerDay),
        _ => FF.Format("竞技场消息时间显示103", t / SecondsPerMonth),
    };

    /// <summary>
    /// The label of a chat message sent at <paramref name="timestamp"/> (UTC milliseconds), in the player's zone and language.
    /// </summary>
    public static string GetLocalChatTimeDisplay(long timestamp)
    {
        // The language's number is the index into CultureNames, so a new language needs its entry
        // at the same position, or the lookup throws or picks another culture.
        var language = Localization.GetLanguageType();
        var shown = DateTimeOffset.FromUnixTimeMilliseconds(timestamp).DateTime.AddHours(Clock.UserTimeZone);
        var english = language == LanguageType.EN;
        var pattern = ChatDatePattern(shown, english) + (english ? "hh:mm tt" : "HH:mm");
        return shown.ToString(pattern, CultureInfo.GetCultureInfo(CultureNames[(int)language]));
    }

    private static string ChatDatePattern(DateTime shown, bool english)
    {
        var today = GetCurrentDateTimeZero();
        // If today is the 10th, messages from the 4th at 00:00 on get a weekday and older ones a
        // date. This test precedes the year test, so late December still reads as a weekday in
        // early January.
        if (shown >= today.AddDays(-DaysShownAsWeekday))
        {
            // A stamp later than today also lands here and shows only its time.
            return shown >= today ? "" : "dddd ";
        }

        if (shown.Year == DeviceClock.Now.Year)
        {
            return english ? "MMM dd " : "MM/dd ";
        }

        return english ? "MMM dd, yyyy " : "yyyy/MM/dd ";
    }

    private static (long Days, long Hours, long Minutes, long Seconds) Split(long t)
    {
        // Clamping first keeps every part at zero or above, which the patterns matching on 0 rely
        // on. For example, 93784 splits into 1, 2, 3 and 4.
        t = Math.Max(t, 0);
        return (t / SecondsPerDay, t % SecondsPerDay / SecondsPerHour, t % SecondsPerHour / SecondsPerMinute, t % SecondsPerMinute);
    }
}
