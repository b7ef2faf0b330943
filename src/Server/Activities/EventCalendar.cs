/*
 * Works out the current or next run of each event from the clock, and stores per player and event
 * just the end of a run. ListFor adds an end where none is stored and reports those that have
 * passed as expired. It repeats this on later calls until Clear puts a later end in their place.
 */
using System.Globalization;
using Server.Storage;
using Server.Tables;

namespace Server.Activities;

/// <summary>Schedules the rows of "event_open" again and again, and remembers which run of each a player has been told of.</summary>
[Service]
public sealed class EventCalendar
{
    private static readonly List<Dictionary<string, string>> Events = GameTables.Read("event_open");

    private readonly Database _database;
    private readonly TimeProvider _clock;

    public EventCalendar(Database database, TimeProvider clock)
    {
        _database = database;
        _clock = clock;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS event_runs (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                event_id INTEGER NOT NULL,
                ends_at INTEGER NOT NULL,
                PRIMARY KEY (user_id, event_id));
            """);
    }

    private long Now => _clock.UnixSeconds();

    /// <summary>When the row of a table with the columns "StartTime" and "RepeatDays" begins.</summary>
    public static Recurrence RecurrenceOf(Dictionary<string, string> row) => new(
        DateTimeOffset.Parse(row["StartTime"], CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal).ToUnixTimeSeconds(),
        int.Parse(row["RepeatDays"]));

    public ActiveResp ListFor(long userId)
    {
        var now = Now;
        var runs = Events.Select(row => CurrentOrNextRun(row, now)).Where(run => run.EndTime > now).ToArray();
        var expired = _database.Query("SELECT event_id FROM event_runs WHERE user_id = ?1 AND ends_at <= ?2", row => row.GetInt32(0),
            userId, now);
        foreach (var run in runs)
        {
            // IGNORE keeps an earlier run's end in place; overwriting it would lose the expiry
            // before the player has cleared it.
            Remember("IGNORE", userId, run);
        }

        return new ActiveResp { NowTimeStamp = now, ActiveInfo = runs, ExpireActive = [.. expired] };
    }

    /// <summary>The player has dropped the progress of these activities' ended runs.</summary>
    public void Clear(long userId, IReadOnlyCollection<int> eventIds)
    {
        var now = Now;
        foreach (var run in Events.Select(row => CurrentOrNextRun(row, now)).Where(run => eventIds.Contains(run.ActiveId)))
        {
            // A run that is over even after looking ahead gets an end that never comes, so the
            // event is not reported as expired again.
            Remember("REPLACE", userId, run.EndTime > now ? run : run with { EndTime = long.MaxValue });
        }
    }

    private static ActiveData CurrentOrNextRun(Dictionary<string, string> row, long now)
    {
        var number = RecurrenceOf(row).RunAt(now);
        var run = Run(row, number);
        return run.EndTime > now ? run : Run(row, number + 1);
    }

    private static ActiveData Run(Dictionary<string, string> row, int number)
    {
        var start = RecurrenceOf(row).StartOf(number);
        // Each phase starts where the one before it ends: with 24, 72 and 12 hours, play begins 24
        // hours after the start, the cool-down after 96, and the run ends after 108.
        var play = start + (long.Parse(row["PreviewHours"]) * Duration.Hour);
        var coolDown = play + (long.Parse(row["PlayHours"]) * Duration.Hour);
        return new ActiveData(int.Parse(row["ID"]), start, play, coolDown, coolDown + (long.Parse(row["CoolDownHours"]) * Duration.Hour));
    }

    /// <summary>
    /// The first argument becomes part of the SQL text, so pass it fixed words such as IGNORE or
    /// REPLACE.
    /// </summary>
    private void Remember(string onConflict, long userId, ActiveData run) =>
        _database.Execute($"INSERT OR {onConflict} INTO event_runs VALUES (?1, ?2, ?3)", userId, run.ActiveId, run.EndTime);
}
