using Server.Players;
using Server.Robots;
using Server.Storage;

namespace Server.Ranks;

/// <summary>The rank groups of a timed contest: people in the order in which they qualify, among robots who follow the clock.</summary>
public sealed class RivalGroups
{
    private const int PeoplePerGroup = 10;
    private const int KeptRuns = 100;
    private const double Steepness = 3;

    private readonly Database _database;
    private readonly PlayerDirectory _players;
    private readonly RobotRoster _robots;
    private readonly string _table;

    /// <param name="database">Where the scores are kept.</param>
    /// <param name="players">Gives the people their looks.</param>
    /// <param name="robots">Fills the groups.</param>
    /// <param name="table">A constant of the feature; it becomes part of the statements.</param>
    public RivalGroups(Database database, PlayerDirectory players, RobotRoster robots, string table)
    {
        (_database, _players, _robots, _table) = (database, players, robots, table);
        database.Execute($"""
            CREATE TABLE IF NOT EXISTS {table} (
                run TEXT NOT NULL,
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                group_number INTEGER NOT NULL,
                score REAL NOT NULL,
                PRIMARY KEY (run, user_id));
            CREATE INDEX IF NOT EXISTS {table}_groups ON {table} (run, group_number);
            CREATE INDEX IF NOT EXISTS {table}_players ON {table} (user_id);
            """);
    }

    /// <summary>Notes a total. Uploads may overtake each other, so a score never falls.</summary>
    public void Report(string run, long userId, double total) => _database.Transaction(() =>
    {
        var last = _database.Number($"SELECT MAX(group_number) FROM {_table} WHERE run = ?1", run) ?? 0;
        var people = _database.Number($"SELECT COUNT(*) FROM {_table} WHERE run = ?1 AND group_number = ?2", run, last);
        _database.Execute(
            $"INSERT INTO {_table} VALUES (?1, ?2, ?3, ?4) ON CONFLICT DO UPDATE SET score = MAX(score, excluded.score)",
            run, userId, people < PeoplePerGroup ? last : last + 1, total);
        return _database.Execute(
            $"""
            DELETE FROM {_table} WHERE user_id = ?1
                AND rowid <= (SELECT rowid FROM {_table} WHERE user_id = ?1 ORDER BY rowid DESC LIMIT 1 OFFSET ?2)
            """,
            userId, KeptRuns);
    });

    public long? GroupOf(string run, long userId) =>
        _database.Number($"SELECT group_number FROM {_table} WHERE run = ?1 AND user_id = ?2", run, userId);

    public IEnumerable<(PvpPlayerInfoModel Player, double Score)> Standings(string run, long group, Rivals rivals) =>
        People(run, group).Concat(Robots(group, rivals)).OrderByDescending(entry => entry.Score);

    private IEnumerable<(PvpPlayerInfoModel Player, double Score)> People(string run, long group) => _database
        .Query($"SELECT user_id, score FROM {_table} WHERE run = ?1 AND group_number = ?2 ORDER BY rowid",
            row => (Id: row.GetInt64(0), Score: row.GetDouble(1)), run, group)
        .Select(person => (_players.Entry(person.Id), person.Score));

    // The same group always meets the same robots, and their scores stand still once the contest is over.
    private IEnumerable<(PvpPlayerInfoModel Player, double Score)> Robots(long group, Rivals rivals)
    {
        var random = new Random(unchecked((rivals.RunId * 1000) + (int)group));
        var keen = _robots.All.OrderByDescending(robot => robot.Pace).Take(RobotRoster.Count / 3).ToArray();
        random.Shuffle(keen);
        foreach (var robot in keen.Take(rivals.Count))
        {
            var (ambition, haste) = (Math.Pow(random.NextDouble(), Steepness), 0.3 + random.NextDouble());
            var share = ambition * Math.Pow(Math.Clamp(rivals.Elapsed, 0, 1), haste);
            yield return (robot.Profile(_robots.WorldDays), Math.Floor(double.Lerp(rivals.Least, rivals.Most, share)));
        }
    }

    /// <summary>The robots of a run: how many, the range of their final scores, and the share of the run that has passed.</summary>
    public sealed record Rivals(int RunId, int Count, double Least, double Most, double Elapsed);
}
