using Microsoft.Data.Sqlite;
using Server.Storage;

namespace Server.Clock;

/// <summary>
/// The device's clock as far as it can be believed. It may well be days ahead of what it showed last, since the game has been closed, but
/// hardly days behind, as after an empty battery: then time goes on from there, until the clock is right again or has gone on by itself
/// for a while: a day, a week if it is weeks or months behind, or a month if it shows a time years before the game was first played.
/// </summary>
public sealed class SteadyClock : TimeProvider
{
    private const long Day = 86400;
    private const long Week = 7 * Day;
    private const long Month = 30 * Day;
    private const long Year = 366 * Day;

    // More than any change of time zone or summer time explains.
    private const long Tolerated = 2 * Day;
    private const long Interval = 60;

    // A date that is further from the one doubted before is a new one.
    private const long LongestWait = 2 * Month;

    // After a longer leap ahead the clock may return to the date before it: hardly anybody stays away so long and then finds it behind.
    // A date that is years older was itself the wrong one.
    private const long LongestAbsence = 10 * Day;
    private const long LongestLeap = 2 * Year;

    private readonly Lock _lock = new();
    private readonly TimeProvider _device;
    private readonly Database _database;
    private readonly long _worldBegan;

    // What this clock showed last, and before the device's leapt ahead, to where it may return; 0 when unknown.
    private long _shown;
    private long _left;

    // What the device showed when it was last found days off, and what is added to it.
    private long _foundAt;
    private long _correction;

    private long _stored;
    private long _deviceTime = long.MinValue;
    private long _timestamp;

    public SteadyClock(TimeProvider device, Database database)
    {
        (_device, _database) = (device, database);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS clock (
                id INTEGER PRIMARY KEY CHECK (id = 1),
                shown INTEGER NOT NULL,
                left_at INTEGER NOT NULL,
                found_at INTEGER NOT NULL,
                correction INTEGER NOT NULL);
            """);
        (_shown, _left, _foundAt, _correction) = database.Query(
            "SELECT shown, left_at, found_at, correction FROM clock",
            row => (row.GetInt64(0), row.GetInt64(1), row.GetInt64(2), row.GetInt64(3))).SingleOrDefault();
        _worldBegan = Find("world", "began_at");
        if (_shown == 0)
        {
            // An older version has kept no clock, but saves.
            _shown = Find("saves", "stored_at");
        }
    }

    public override TimeZoneInfo LocalTimeZone => _device.LocalTimeZone;

    public override long TimestampFrequency => _device.TimestampFrequency;

    public override long GetTimestamp() => _device.GetTimestamp();

    public override DateTimeOffset GetUtcNow()
    {
        DateTimeOffset time;
        (long Shown, long Left, long FoundAt, long Correction)? due = null;
        lock (_lock)
        {
            time = _device.GetUtcNow();
            var now = time.ToUnixTimeSeconds();
            var hasBeenSet = HasBeenSet(now);
            if (hasBeenSet)
            {
                Judge(now);
            }

            (_deviceTime, _timestamp, _shown) = (now, _device.GetTimestamp(), now + _correction);
            time = time.AddSeconds(_correction);
            if (hasBeenSet || Math.Abs(_shown - _stored) >= Interval)
            {
                _stored = _shown;
                due = (_shown, _left, _foundAt, _correction);
            }
        }

        // Whoever holds the database may be waiting for the time, so it is written when the clock is free again.
        if (due is var (shown, left, foundAt, correction))
        {
            Store(shown, left, foundAt, correction);
        }

        return time;
    }

    private bool HasBeenSet(long now) =>
        _deviceTime == long.MinValue || Math.Abs(now - _deviceTime - _device.GetElapsedTime(_timestamp).TotalSeconds) > Interval;

    // How long the device's clock has gone on since it was last found days off; negative if it has not.
    private long SinceFound(long now) => _foundAt > 0 ? now - _foundAt : -1;

    private void Judge(long now)
    {
        var isBehind = _shown - now > Tolerated;
        if (isBehind && !HasGoneOn(now) && !HasReturned(now))
        {
            Doubt(now);
            return;
        }

        _correction = 0;
        if (isBehind)
        {
            (_left, _foundAt) = (0, 0);
        }
        else if (_shown > 0 && now - _shown is > LongestAbsence and < LongestLeap)
        {
            (_left, _foundAt) = (_shown, now);
        }
    }

    // Who finds a clock far behind puts it right within days, and all that is dated is lost if it is believed before.
    // One that seems years behind has rather been that far ahead.
    private bool HasGoneOn(long now)
    {
        var patience = now < _worldBegan - Year ? Month : _shown - now is > LongestAbsence and <= Year ? Week : Day;
        return _correction > 0 && SinceFound(now) >= patience && SinceFound(now) <= LongestWait;
    }

    // Whether the clock shows what it would without the leap. One that was ahead for a month has been believed since.
    // If it was ahead for a single start, nothing tells how long the player has been away.
    private bool HasReturned(long now) =>
        _correction == 0 && _left > 0 && SinceFound(_shown) is >= 0 and < Month and var since
        && (Math.Abs(now - _left - since) <= LongestAbsence || (since < Day && _left - now <= Tolerated));

    private void Doubt(long now)
    {
        // A clock that goes on from where it was doubted before has also counted the time since.
        if (_correction == 0 || SinceFound(now) is < 0 or > LongestWait)
        {
            (_foundAt, _correction) = (now, 0);
        }

        _correction = Math.Max(_correction, _shown - now);
    }

    // The latest entry of another service's table, which a new database does not have yet; 0 without one.
    private long Find(string table, string column) =>
        _database.Number("SELECT 1 FROM sqlite_master WHERE name = ?1", table) is null
            ? 0
            : _database.Number($"SELECT {column} FROM {table} ORDER BY rowid DESC LIMIT 1") ?? 0;

    private void Store(long shown, long left, long foundAt, long correction)
    {
        try
        {
            _database.Execute("INSERT OR REPLACE INTO clock VALUES (1, ?1, ?2, ?3, ?4)", shown, left, foundAt, correction);
        }
        catch (SqliteException)
        {
            // What cannot be written now is written with the next minute; the saves say themselves when the disk is full.
        }
    }
}
