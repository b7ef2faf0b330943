using Protocol;
using Server.Http;
using Server.Players;
using Server.Ranks;
using Server.Robots;
using Server.Storage;
using Server.Tables;

namespace Server.Sprints;

/// <summary>
/// The rank groups of the sprints: people in the order in which they qualify, among robots who run along with the clock.
/// </summary>
[Service]
public sealed class SprintBoard
{
    private const int PeoplePerGroup = 10;
    private const int RobotsPerGroup = 29;
    private const int LateUploadSeconds = 60;
    private const double Steepness = 3;

    private static readonly Dictionary<int, (double Least, double Most)> Rivals = GameTables.Read("sprint_rivals")
        .ToDictionary(row => int.Parse(row["ID"]), row => ((double)long.Parse(row["Least"]), (double)long.Parse(row["Most"])));

    private readonly Database _database;
    private readonly PlayerDirectory _players;
    private readonly RobotRoster _robots;
    private readonly TimeProvider _clock;

    public SprintBoard(Database database, PlayerDirectory players, RobotRoster robots, TimeProvider clock)
    {
        (_database, _players, _robots, _clock) = (database, players, robots, clock);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS sprint_scores (
                run TEXT NOT NULL,
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                group_number INTEGER NOT NULL,
                score REAL NOT NULL,
                PRIMARY KEY (run, user_id));
            """);
    }

    private long Now => _clock.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Notes a total. Uploads may overtake each other, so a score never falls.</summary>
    public void Report(SprintRun run, long userId, double total)
    {
        if (!Rivals.ContainsKey(run.Row) || Now < run.Start - LateUploadSeconds || Now - LateUploadSeconds > run.End)
        {
            throw new RefusedException("That sprint is not running.");
        }

        _database.Execute("""
            INSERT INTO sprint_scores VALUES (?1, ?2, (SELECT COUNT(*) FROM sprint_scores WHERE run = ?1) / ?3, ?4)
            ON CONFLICT DO UPDATE SET score = MAX(score, excluded.score)
            """, run.Key, userId, PeoplePerGroup, total);
    }

    /// <summary>The caller's own group, whichever they name; one who has none yet sees the first.</summary>
    public RankReply Standings(SprintRun run, long userId)
    {
        var group = _database.Number("SELECT group_number FROM sprint_scores WHERE run = ?1 AND user_id = ?2", run.Key, userId);
        var rows = People(run, group ?? 0).Concat(Robots(run, group ?? 0))
            .OrderByDescending(entry => entry.Score)
            .Select(entry => new SprintRankRow(entry.Player, entry.Score));
        return new RankReply(rows, userId) { Id = run.Id, GroupId = group == null ? "" : $"{run.Id}-{group}" };
    }

    private IEnumerable<(PvpPlayerInfoModel Player, double Score)> People(SprintRun run, long group) => _database
        .Query("SELECT user_id, score FROM sprint_scores WHERE run = ?1 AND group_number = ?2 ORDER BY rowid",
            row => (Id: row.GetInt64(0), Score: row.GetDouble(1)), run.Key, group)
        .Select(person => (_players.Profile(person.Id) ?? new PvpPlayerInfoModel { Uid = $"{person.Id}" }, person.Score));

    // The same group always meets the same robots, and their scores stand still once the sprint is over.
    private IEnumerable<(PvpPlayerInfoModel Player, double Score)> Robots(SprintRun run, long group)
    {
        var (least, most) = Rivals.TryGetValue(run.Row, out var range) ? range : throw new RefusedException("That is no sprint.");
        var random = new Random(unchecked((run.Id * 1000) + (int)group));
        var elapsed = Math.Clamp((double)(Now - run.Start) / (run.End - run.Start), 0, 1);
        var keen = _robots.All.OrderByDescending(robot => robot.Pace).Take(RobotRoster.Count / 3).ToArray();
        random.Shuffle(keen);
        foreach (var robot in keen.Take(RobotsPerGroup))
        {
            var (ambition, haste) = (Math.Pow(random.NextDouble(), Steepness), 0.3 + random.NextDouble());
            yield return (robot.Profile(_robots.WorldDays), Math.Floor(least + ((most - least) * ambition * Math.Pow(elapsed, haste))));
        }
    }
}
