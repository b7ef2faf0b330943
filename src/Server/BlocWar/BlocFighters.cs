/*
 * Reads the fighters of a war and keeps a running total for each faction, so that a faction's sums
 * need no pass over its members. The constructor adds the indexes, recounts the totals and sets up
 * triggers. From then on each insert, update or delete in bloc_fighters moves bloc_factions by
 * itself, and Factions just reads the result. Code that writes fighters must therefore leave the
 * totals alone.
 */
using Microsoft.Data.Sqlite;
using Server.Storage;

namespace Server.BlocWar;

/// <summary>Looks into the people of a war through indexes and running sums, however many fight.</summary>
public sealed class BlocFighters
{
    /// <summary>
    /// Read takes these by position, so both must change together; the last three become Donated,
    /// in the order of attributes 1, 2 and 3.
    /// </summary>
    private const string Columns = "user_id, faction, score, strength, damage, defense";

    private readonly Database _database;

    /// <summary>The table of fighters must exist.</summary>
    public BlocFighters(Database database)
    {
        _database = database;
        // The totals are emptied and recounted at each start, in one transaction, so they begin in
        // step with the fighters. A trigger that already exists keeps its old text, so an edit
        // here does not reach a database that has it.
        database.Transaction(() => database.Execute($"""
            CREATE INDEX IF NOT EXISTS bloc_fighters_best ON bloc_fighters (war, score, user_id);
            CREATE INDEX IF NOT EXISTS bloc_fighters_faction ON bloc_fighters (war, faction, score, user_id);
            CREATE TABLE IF NOT EXISTS bloc_factions (
                war INTEGER NOT NULL,
                faction INTEGER NOT NULL,
                people INTEGER NOT NULL,
                score INTEGER NOT NULL,
                strength INTEGER NOT NULL,
                damage INTEGER NOT NULL,
                defense INTEGER NOT NULL,
                PRIMARY KEY (war, faction));
            DELETE FROM bloc_factions;
            INSERT INTO bloc_factions
                SELECT war, faction, count(*), sum(score), sum(strength), sum(damage), sum(defense)
                FROM bloc_fighters GROUP BY war, faction;
            CREATE TRIGGER IF NOT EXISTS bloc_fighter_joins AFTER INSERT ON bloc_fighters BEGIN
                INSERT OR IGNORE INTO bloc_factions VALUES (new.war, new.faction, 0, 0, 0, 0, 0);
                {Add("new", "+")}
            END;
            CREATE TRIGGER IF NOT EXISTS bloc_fighter_leaves AFTER DELETE ON bloc_fighters BEGIN
                {Add("old", "-")}
            END;
            CREATE TRIGGER IF NOT EXISTS bloc_fighter_acts AFTER UPDATE ON bloc_fighters BEGIN
                {Add("old", "-")}
                {Add("new", "+")}
            END;
            """));
    }

    public BlocFighter? Find(int war, long userId) =>
        _database.Query($"SELECT {Columns} FROM bloc_fighters WHERE war = ?1 AND user_id = ?2", Read, war, userId).FirstOrDefault();

    public List<BlocFighter> Best(int war, int count) => _database.Query(
        $"SELECT {Columns} FROM bloc_fighters WHERE war = ?1 ORDER BY score DESC, user_id DESC LIMIT ?2", Read, war, count);

    /// <summary>
    /// The faction is filtered before the limit, so its members are found even if they are far from
    /// the top of the whole war.
    /// </summary>
    public List<BlocFighter> Best(int war, int count, int faction) => _database.Query(
        $"SELECT {Columns} FROM bloc_fighters WHERE war = ?1 AND faction = ?3 ORDER BY score DESC, user_id DESC LIMIT ?2",
        Read, war, count, faction);

    /// <summary>
    /// Gives a position counted from 0, where a tie goes to the lower user id: behind one fighter
    /// with more points and one equal with a lower id, it is 2.
    /// </summary>
    public int CountAhead(int war, long userId, int score) => (int)_database.Number(
        "SELECT count(*) FROM bloc_fighters WHERE war = ?1 AND (score > ?3 OR (score = ?3 AND user_id < ?2))", war, userId, score)!;

    /// <summary>Those factions that people have joined, by id.</summary>
    public Dictionary<int, BlocFaction> Factions(int war) => _database.Query(
        "SELECT faction, people, score, strength, damage, defense FROM bloc_factions WHERE war = ?1",
        row => new BlocFaction(row.GetInt32(0), row.GetInt32(1), row.GetInt32(2), [row.GetInt32(3), row.GetInt32(4), row.GetInt32(5)]),
        war).ToDictionary(faction => faction.Id);

    private static BlocFighter Read(SqliteDataReader row) =>
        new(row.GetInt64(0), row.GetInt32(1), row.GetInt32(2), [row.GetInt32(3), row.GetInt32(4), row.GetInt32(5)]);

    /// <summary>
    /// An update takes the old row off and adds the new one: a score going from 100 to 130 moves
    /// the total by 30 and leaves the number of people as it was.
    /// </summary>
    private static string Add(string row, string sign) => $"""
        UPDATE bloc_factions SET people = people {sign} 1, score = score {sign} {row}.score, strength = strength {sign} {row}.strength,
            damage = damage {sign} {row}.damage, defense = defense {sign} {row}.defense WHERE war = {row}.war AND faction = {row}.faction;
        """;
}
