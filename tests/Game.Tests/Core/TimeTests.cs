/*
 * Checks the game's clock and its time texts against fixed instants. The tests give
 * ServerTimeManager a UTC time, mostly through SetNow, then read TimeHelper or TimeProxy, which
 * answer from that shared clock. UserTimeZone must be set before local days or local texts are
 * compared. Day counts also need Days.Initialized, which fixes the first day from the clock as it
 * stands.
 */
namespace Game.Tests;

public sealed class TimeTests : StageTest
{
    private static ServerTimeManager Clock => ServerTimeManager.Instance;

    private static TimeProxy Days => TimeProxy.GetInstance();

    [Fact]
    public void TheClockFollowsTheServerAndNotTheDevice()
    {
        // Until a server time is set, the host's clock is the source.
        Assert.Equal(Host.Clock.UtcNow.ToUnixTimeSeconds(), TimeHelper.GetTimeStamp());

        Clock.SetServerTime(1_000_000);
        // This later value of 5 has no effect, because SetServerTime has already been called.
        Clock.SetServerTime_Ntp(5);
        Clock.UserTimeZone = 8;
        Host.Clock.UtcNow += TimeSpan.FromDays(3);
        Host.Skip(TimeSpan.FromSeconds(1.5));

        Assert.Equal(1_000_001, TimeHelper.GetTimeStamp_UTC());
        // 1,000,000 s, the 1.5 s skipped and 8 h (28,800 s) make 1,028,801.5 s, given here in
        // milliseconds. The three days added to the device clock do not show.
        Assert.Equal(1_028_801_500, TimeHelper.GetTimeStamp(true));
    }

    [Theory]
    [InlineData(true, 1060)]
    [InlineData(false, 1000)]
    public void TheDebugOffsetCountsOnlyInDebugMode(bool debug, long expected)
    {
        GameConstants.DEBUG_MODEL = debug;
        Clock.SetServerTime(1000);
        Clock.GMTimeOffset = 60;
        Assert.Equal((expected, 1000), (Clock.GetCurrentServerTime(), Clock.GetCurrentServerTime(gmOffset: false)));
    }

    /// <summary>
    /// In the last row 07:00 at +08:00 is 23:00 UTC on Sunday, so the week of 29 April still runs.
    /// </summary>
    [Theory]
    [InlineData("2024-05-05 23:59:59", "2024-04-29", 7)]
    [InlineData("2024-05-06 00:00:00", "2024-05-06", 1)]
    [InlineData("2024-05-06T07:00:00+08:00", "2024-04-29", 7)]
    public void WeeksStartOnMonday(string now, string monday, int weekday)
    {
        SetNow(now);
        Assert.Equal((TimeHelper.ParseDataTime(monday), weekday), (TimeHelper.GetTimeStamp_WeekZero(), TimeHelper.GetWeekNum()));
    }

    /// <summary>
    /// Negative input counts as zero. 93784 s is 1 d 2 h 3 min 4 s, which the formats without days
    /// show as 26 h. The one-part text is empty in the rows below an hour.
    /// </summary>
    [Theory]
    [InlineData(-5, "00H:00M:00S|00M:00S|00S||00:00:00|00:00|0s")]
    [InlineData(9, "00H:00M:09S|00M:09S|09S||00:00:09|00:09|9s")]
    [InlineData(189, "00H:03M:09S|03M:09S|03M:09S||00:03:09|03:09|3m 9s")]
    [InlineData(3789, "01H:03M:09S|01H:03M|01H:03M|01H|1:03:09|01:03:09|1h 3m")]
    [InlineData(93784, "01D:02H:03M|01D:02H|01D:02H|01D|26:03:04|26:03:04|26h 3m")]
    public void DurationTexts(int seconds, string expected)
    {
        string[] texts =
        [
            TimeHelper.GeneralTimeFormat_3Parts(seconds), TimeHelper.GeneralTimeFormat_2Parts(seconds),
            TimeHelper.GeneralTimeFormat_2Parts_prioritySecond(seconds), TimeHelper.GeneralTimeFormat_1Parts(seconds),
            TimeHelper.GetHaveHourTimeFormat(seconds), TimeHelper.FormatDuration(seconds), TimeHelper.ConvertToHMS(seconds),
        ];
        Assert.Equal(expected, string.Join('|', texts));
    }

    /// <summary>
    /// Now is 18:00 on 4 March in zone +8. 16:00 UTC the day before is local midnight, so it still
    /// counts as today; one minute earlier needs the weekday, seven days back the date.
    /// </summary>
    [Theory]
    [InlineData("2026-03-03 16:00", "12:00 AM")]
    [InlineData("2026-03-03 15:59", "Tuesday 11:59 PM")]
    [InlineData("2026-02-25 15:59", "Feb 25 11:59 PM")]
    [InlineData("2025-12-31 15:00", "Dec 31, 2025 11:00 PM")]
    public void ChatLabelsGetLongerWithAge(string sentUtc, string label)
    {
        SetNow("2026-03-04 10:00");
        Clock.UserTimeZone = 8;
        Assert.Equal(label, TimeHelper.GetLocalChatTimeDisplay(TimeHelper.ParseDataTime(sentUtc) * 1000));
    }

    [Fact]
    public void EachDayChangeIsAnnouncedOnceAndCountsOnePlayedDay()
    {
        SetNow("2024-05-01 23:59:59");
        Days.Initialized();
        MSG_PAST_DAYS.Listen(SingletonManager.GameScope, days => Calls.Add($"{days} passed, day {Days.GetPlayedDays()}"));

        // Going back to 1 May and returning to 2 May announces nothing. The jump to 5 May reports
        // three days but adds a single played day.
        foreach (var now in new[] { "2024-05-02 00:00:01", "2024-05-02 23:00", "2024-05-01 12:00", "2024-05-02 12:00", "2024-05-05" })
        {
            SetNow(now);
            Days.Update();
        }

        Assert.Equal(["1 passed, day 2", "3 passed, day 3"], Calls);
    }

    [Fact]
    public void DaysFromFirstPlayFollowTheirOwnMidnight()
    {
        Clock.UserTimeZone = 8;
        // 19:00 UTC is already 03:00 on 1 May in zone +8, but still 30 April by UTC and Pacific
        // time, whose next midnight falls at 07:00 UTC.
        SetNow("2024-04-30 19:00");
        Days.Initialized();

        SetNow("2024-05-01 06:59:59");
        Assert.Equal((0, 1, 0), (Days.GetDaysFromFirstPlay(), Days.GetDaysFromFirstPlay_Utc(), Days.GetDaysFromFirstPlay_Pst()));
        SetNow("2024-05-01 07:00");
        Assert.Equal(1, Days.GetDaysFromFirstPlay_Pst());
        SingletonManager.ChangeUser();
        Assert.Equal(-1, Days.GetDaysFromFirstPlay());
    }

    private static void SetNow(string utc) => Clock.SetServerTime(TimeHelper.ParseDataTime(utc));
}
