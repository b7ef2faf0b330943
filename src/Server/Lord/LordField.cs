/*
 * Searches the subjects' JSON documents in the database by lord, power, call for help or score,
 * without opening each document. The constructor creates the indexes, and the queries are put
 * together from the same expressions. Results are ids or scores only; LordRealm opens the subjects
 * behind the ids and checks them again.
 */
using Server.Storage;

namespace Server.Lord;

/// <summary>Looks into everybody's stored part in the lord feature through indexes, however many take part.</summary>
public sealed class LordField
{
    public const string Table = "lord_subjects";

    /// <summary>
    /// SQLite uses an index on an expression only where a query repeats that expression, so indexes
    /// and queries have to share these constants.
    /// </summary>
    private const string LordId = "json_extract(document, '$.LordId')";
    private const string Power = "json_extract(document, '$.Power')";
    private const string WantsHelp = "json_extract(document, '$.WantsHelp')";
    private const string Love = "json_extract(document, '$.Love')";
    private const string Tribute = "json_extract(document, '$.Tribute')";

    private readonly Database _database;

    /// <summary>The table of subjects must exist.</summary>
    public LordField(Database database)
    {
        _database = database;
        database.Execute($"""
            CREATE INDEX IF NOT EXISTS lord_servants ON {Table} ({LordId});
            CREATE INDEX IF NOT EXISTS lord_powers ON {Table} ({Power});
            CREATE INDEX IF NOT EXISTS lord_calls ON {Table} ({WantsHelp}, {Power});
            CREATE INDEX IF NOT EXISTS lord_rescuers ON {Table} ({Love}, {Tribute});
            CREATE INDEX IF NOT EXISTS lord_payers ON {Table} ({Tribute}, {Love});
            """);
    }

    public List<long> Serving(long lord) => Ids($"{LordId} = ?1", lord);

    /// <summary>The people closest in power, so many on either side, and as many of those who call for help.</summary>
    public IEnumerable<long> Near(double power, int count) => new[] { "", $"{WantsHelp} = 1 AND " }.SelectMany(group =>
        Ids($"{group}{Power} > 0 AND {Power} < ?1 ORDER BY {Power} DESC LIMIT ?2", power, count)
            .Concat(Ids($"{group}{Power} >= ?1 ORDER BY {Power} LIMIT ?2", power, count)));

    public List<LordScore> Rescuers(int count) => Best(Love, count);

    public List<LordScore> Payers(int count) => Best(Tribute, count);

    /// <summary>
    /// Somebody with a score of zero is left out, so a board can be shorter than the count.
    /// </summary>
    private List<LordScore> Best(string score, int count) => _database.Query(
        $"SELECT user_id, {Love}, {Tribute} FROM {Table} WHERE {score} > 0 ORDER BY {score} DESC LIMIT ?1",
        row => new LordScore(row.GetInt64(0), row.GetInt32(1), row.GetDouble(2)),
        count);

    /// <summary>
    /// The condition becomes part of the SQL text and is built from constants; values go in as
    /// parameters, ?1 being the first.
    /// </summary>
    private List<long> Ids(string condition, params ReadOnlySpan<object?> values) =>
        _database.Query($"SELECT user_id FROM {Table} WHERE {condition}", row => row.GetInt64(0), values);
}
