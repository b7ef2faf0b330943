using System.Globalization;
using Protocol;
using Server.Activities;
using Server.Api;
using Server.Http;
using Server.Tables;

namespace Server.BlocWar;

/// <summary>One war of the calendar that has begun, and for how many days it has been fought.</summary>
/// <param name="TakesReports">A fight that was begun in the war's last seconds still counts.</param>
public sealed record BlocWarWindow(int Id, double Days, bool IsRunning, bool TakesReports)
{
    private const double LongestFight = 120 / (double)Duration.Day;
    private const int RunsPerRow = 10000;
    private const string BlocWarType = "4";

    private static readonly Dictionary<long, Dictionary<string, string>> Calendar =
        GameTables.Read("purchase_event_time").Where(row => row["ActivityType"] == BlocWarType).ToDictionary(row => long.Parse(row["ID"]));

    public static BlocWarWindow Of(ApiCall call, TimeProvider clock)
    {
        var id = call.Number("id");
        var row = Calendar.GetValueOrDefault(id / RunsPerRow) ?? throw new RefusedException("No such war.");
        var length = (Moment(row["EndTime"]) - Moment(row["StartTime"])).TotalDays;
        var start = EventCalendar.RecurrenceOf(row).StartOf((int)(id % RunsPerRow));
        var days = (clock.UnixSeconds() - start) / (double)Duration.Day;
        return days < 0
            ? throw new RefusedException("That war has not begun.")
            : new((int)id, Math.Min(days, length), days < length, days < length + LongestFight);
    }

    private static DateTime Moment(string cell) => DateTime.Parse(cell, CultureInfo.InvariantCulture);
}
