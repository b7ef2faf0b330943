using System.Globalization;
using Server.Activities;
using Server.Api;
using Server.Http;
using Server.Tables;

namespace Server.PurchaseEvents;

/// <summary>One window of the monster stomp, of the sheep event or of the bloc war, timed by the server's own calendar.</summary>
public sealed record PurchaseEventRun(int Id, long Start, long End)
{
    private const int RunsPerRow = 10000;

    private static readonly Dictionary<string, string> ActivityOfRankType = new() { ["1000"] = "1", ["1002"] = "3" };
    private static readonly List<Dictionary<string, string>> Calendar = GameTables.Read("purchase_event_time");

    public static PurchaseEventRun Of(ApiCall call) =>
        Find(call.Number("id"), ActivityOfRankType.GetValueOrDefault(call.Text("rankType")))
        ?? throw new RefusedException("That is no event.");

    /// <summary>Null when the calendar has no such window for that type of activity.</summary>
    public static PurchaseEventRun? Find(long id, string? activityType)
    {
        if (Calendar.Find(row => row["ID"] == $"{id / RunsPerRow}" && row["ActivityType"] == activityType) is not { } row)
        {
            return null;
        }

        var start = EventCalendar.RecurrenceOf(row).StartOf((int)(id % RunsPerRow));
        var length = DateTime.Parse(row["EndTime"], CultureInfo.InvariantCulture)
            - DateTime.Parse(row["StartTime"], CultureInfo.InvariantCulture);
        return new PurchaseEventRun((int)id, start, start + (long)length.TotalSeconds);
    }
}
