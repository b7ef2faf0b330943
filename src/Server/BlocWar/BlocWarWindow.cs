using Server.Api;
using Server.Http;
using Server.PurchaseEvents;

namespace Server.BlocWar;

/// <summary>One war of the calendar that has begun, and for how many days it has been fought.</summary>
/// <param name="TakesReports">A fight that was begun in the war's last seconds still counts.</param>
public sealed record BlocWarWindow(int Id, double Days, bool IsRunning, bool TakesReports)
{
    private const double LongestFight = 120 / (double)Duration.Day;
    private const string BlocWarType = "4";

    public static BlocWarWindow Of(ApiCall call, TimeProvider clock)
    {
        var war = PurchaseEventRun.Find(call.Number("id"), BlocWarType) ?? throw new RefusedException("No such war.");
        var length = (war.End - war.Start) / (double)Duration.Day;
        var days = (clock.UnixSeconds() - war.Start) / (double)Duration.Day;
        return days < 0
            ? throw new RefusedException("That war has not begun.")
            : new(war.Id, Math.Min(days, length), days < length, days < length + LongestFight);
    }
}
