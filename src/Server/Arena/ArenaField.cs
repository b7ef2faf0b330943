using Server.Storage;

namespace Server.Arena;

/// <summary>Looks for people by zone, score and power, through indexes into their stored standings, however many there are.</summary>
public sealed class ArenaField
{
    public const string Table = "arena_standings";

    private const int KeptSettlements = 70 * Duration.Day;

    private const string Zone = "json_extract(document, '$.Zone')";
    private const string Score = "json_extract(document, '$.Score')";
    private const string Power = "json_extract(document, '$.Power')";
    private const string JoinedAt = "json_extract(document, '$.JoinedAt')";
    private const string HasLeft = "(json_extract(document, '$.League') = '{}')";

    // A standing is settled only when its owner looks, so somebody who stays away still holds the score of an earlier season.
    private const string IsRival = $"{Zone} = ?1 AND {JoinedAt} >= ?2 AND {JoinedAt} < ?3 AND {HasLeft} = 0 AND user_id <> ?4";

    // With the same score the lower id leads, as no two people may hold the same place.
    private const string IsAhead = $"{Score} >= ?5 AND ({Score} > ?5 OR user_id < ?4)";

    private readonly Database _database;

    /// <summary>The table of standings must exist.</summary>
    public ArenaField(Database database)
    {
        _database = database;
        database.Execute($"""
            CREATE INDEX IF NOT EXISTS arena_scores ON {Table} ({Zone}, {Score}, {JoinedAt}, {HasLeft});
            CREATE INDEX IF NOT EXISTS arena_powers ON {Table} ({Zone}, {Power});
            CREATE TABLE IF NOT EXISTS arena_settlements (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                moment INTEGER NOT NULL,
                zone INTEGER NOT NULL,
                score INTEGER NOT NULL,
                PRIMARY KEY (user_id, moment)) WITHOUT ROWID;
            CREATE INDEX IF NOT EXISTS arena_settlement_scores ON arena_settlements (zone, moment, score);
            """);
    }

    /// <summary>The best of the others in a person's zone and season.</summary>
    public List<(long UserId, int Score)> Best(long userId, ArenaStanding own, int count)
    {
        var (start, end) = ArenaRules.SeasonAround(own.JoinedAt);
        return _database.Query(
            $"SELECT user_id, {Score} FROM {Table} WHERE {IsRival} ORDER BY {Score} DESC LIMIT ?5",
            row => (row.GetInt64(0), row.GetInt32(1)), own.Zone, start, end, userId, count);
    }

    /// <summary>How many of them are ahead of the person.</summary>
    public int CountAhead(long userId, ArenaStanding own)
    {
        var (start, end) = ArenaRules.SeasonAround(own.JoinedAt);
        return (int)_database.Number(
            $"SELECT count(*) FROM {Table} WHERE {IsRival} AND {IsAhead}", own.Zone, start, end, userId, own.Score)!;
    }

    /// <summary>Keeps the person's score at a settlement, and tells how many of the others were ahead of them at that moment.</summary>
    public int Settle(long userId, ArenaStanding own, int score, long moment)
    {
        _database.Execute("DELETE FROM arena_settlements WHERE user_id = ?1 AND moment < ?2", userId, moment - KeptSettlements);
        _database.Execute(
            "INSERT OR REPLACE INTO arena_settlements SELECT user_id, ?2, ?3, ?4 FROM accounts WHERE user_id = ?1",
            userId, moment, own.Zone, score);

        // Whoever has not looked since still holds the score of that moment.
        return (int)_database.Number(
            $"""
            SELECT (SELECT count(*) FROM arena_settlements
                WHERE zone = ?1 AND moment = ?3 AND score >= ?5 AND (score > ?5 OR user_id < ?4))
            + (SELECT count(*) FROM {Table} WHERE {IsRival} AND {IsAhead}
                AND NOT EXISTS (SELECT 1 FROM arena_settlements WHERE user_id = {Table}.user_id AND moment = ?3))
            """,
            own.Zone, ArenaRules.SeasonAround(own.JoinedAt).Start, moment, userId, score)!;
    }

    /// <summary>Those of the person's zone who are closest in power, so many on either side.</summary>
    public IEnumerable<(long UserId, double Power)> Near(long userId, ArenaStanding own, int count) =>
        Beside("<", "DESC", userId, own, count).Concat(Beside(">=", "ASC", userId, own, count));

    private List<(long UserId, double Power)> Beside(string side, string order, long userId, ArenaStanding own, int count) =>
        _database.Query(
            $"""
            SELECT user_id, {Power} FROM {Table}
            WHERE {Zone} = ?1 AND {Power} {side} ?2 AND user_id <> ?3 ORDER BY {Power} {order} LIMIT ?4
            """,
            row => (row.GetInt64(0), row.GetDouble(1)), own.Zone, own.Power, userId, count);
}
