/*
 * Keeps two tables derived from the unions: a row of searchable facts for a union and a row for an
 * application. Questions are thus answered by SQL without reading a union's whole state. Note
 * rewrites both for one union, and the other public methods just read them. UnionStore calls Note
 * after writing a changed union, and at start for those that Missing lists. The rows are copies,
 * so a change shows here once the union has been noted again.
 */
using Server.Storage;

namespace Server.Unions;

/// <summary>Finds unions by what they offer, through indexes, however many there are.</summary>
public sealed class UnionField
{
    private readonly Database _database;

    /// <summary>The table of unions must exist.</summary>
    public UnionField(Database database)
    {
        _database = database;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS union_offers (
                union_id INTEGER PRIMARY KEY REFERENCES unions (id) ON DELETE CASCADE,
                name TEXT NOT NULL,
                has_room INTEGER NOT NULL,
                is_open INTEGER NOT NULL,
                level_condition INTEGER NOT NULL,
                members INTEGER NOT NULL);
            CREATE INDEX IF NOT EXISTS union_offers_names ON union_offers (name);
            CREATE INDEX IF NOT EXISTS union_offers_rooms ON union_offers (has_room, union_id);
            CREATE INDEX IF NOT EXISTS union_offers_open ON union_offers (has_room, is_open, level_condition, members);
            CREATE TABLE IF NOT EXISTS union_applicants (
                user_id INTEGER NOT NULL,
                union_id INTEGER NOT NULL REFERENCES unions (id) ON DELETE CASCADE,
                PRIMARY KEY (user_id, union_id));
            CREATE INDEX IF NOT EXISTS union_applicants_unions ON union_applicants (union_id);
            """);
    }

    public void Note(Union union)
    {
        // union_id is the primary key, so the earlier row of this union is replaced and not joined
        // by a second one.
        _database.Execute(
            "INSERT OR REPLACE INTO union_offers VALUES (?1, ?2, ?3, ?4, ?5, ?6)",
            union.Id, Folded(union.Name), union.HasRoom(), union.AddCondition == UnionBaseInfo.OpenToAll, union.LevelCondition,
            union.Members.Count);
        // Clearing first drops those who are no longer applicants. A user id listed twice would
        // break the primary key.
        _database.Execute("DELETE FROM union_applicants WHERE union_id = ?1", union.Id);
        union.Applicants.ForEach(userId => _database.Execute("INSERT INTO union_applicants VALUES (?1, ?2)", userId, union.Id));
    }

    /// <summary>Those that have not been noted yet.</summary>
    public List<long> Missing() => Ids("SELECT id FROM unions EXCEPT SELECT union_id FROM union_offers");

    public bool HasName(string name) => _database.Number("SELECT 1 FROM union_offers WHERE name = ?1", Folded(name)) != null;

    public List<long> AppliedTo(long userId) => Ids("SELECT union_id FROM union_applicants WHERE user_id = ?1", userId);

    /// <summary>Some of those with room, beginning anywhere.</summary>
    public IEnumerable<long> WithRoom(Random luck, int count)
    {
        // The upper bound is exclusive, hence the + 1: the highest id can be drawn, and an empty
        // table gives 0.
        var first = luck.NextInt64((_database.Number("SELECT max(union_id) FROM union_offers") ?? 0) + 1);
        // The second query wraps round to the low ids. With 1001 to 1005 all having room, a start
        // at 1004 and a count of 3 give 1004, 1005, 1001.
        return Ids("SELECT union_id FROM union_offers WHERE has_room = 1 AND union_id >= ?1 ORDER BY union_id LIMIT ?2", first, count)
            .Concat(Ids("SELECT union_id FROM union_offers WHERE has_room = 1 AND union_id < ?1 ORDER BY union_id LIMIT ?2", first, count))
            .Take(count);
    }

    /// <summary>The one with most members of those that take anybody who meets the condition; null if there is none.</summary>
    public long? Liveliest(int levelCondition) => _database.Number(
        """
        SELECT union_id FROM union_offers WHERE has_room = 1 AND is_open = 1 AND level_condition = ?1 ORDER BY members DESC LIMIT 1
        """,
        levelCondition);

    /// <summary>
    /// Writing and lookup both fold, so "Nap Patrol" and "NAP PATROL" count as the same name.
    /// </summary>
    private static string Folded(string name) => name.ToUpperInvariant();

    private List<long> Ids(string sql, params ReadOnlySpan<object?> values) => _database.Query(sql, row => row.GetInt64(0), values);
}
