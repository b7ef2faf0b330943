/*
 * Keeps one row at most: Add empties the table before it inserts. Newest returns that row while it
 * is fresh, and otherwise has Invent choose a robot, a piece of news and a subject and store them
 * through Add. Invented news therefore gets an id and a time like a player's, and stays the newest
 * for the same span.
 */
using Server.Robots;
using Server.Storage;
using Server.Tables;

namespace Server.News;

/// <summary>The newest piece of world news. When people have had none for a while, a robot has.</summary>
[Service]
public sealed class NewsStore
{
    private const int QuietSeconds = 150;
    private const string RoleNews = "7";

    private static readonly Dictionary<string, string>[] Rows = [.. GameTables.Read("broadcastnews")];

    /// <summary>
    /// Invent picks from this list by index, so the table needs at least one row of this type.
    /// </summary>
    private static readonly Dictionary<string, string>[] RobotNews = Array.FindAll(Rows, row => row["Type"] == RoleNews);

    private readonly Database _database;
    private readonly RobotRoster _robots;
    private readonly TimeProvider _clock;

    public NewsStore(Database database, RobotRoster robots, TimeProvider clock)
    {
        (_database, _robots, _clock) = (database, robots, clock);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS news (
                id INTEGER PRIMARY KEY AUTOINCREMENT,
                user_id INTEGER NOT NULL,
                news_id INTEGER NOT NULL,
                param TEXT NOT NULL,
                made_at INTEGER NOT NULL);
            """);
    }

    /// <summary>Whether the games have words for it.</summary>
    public static bool IsKnown(long newsId) => Array.Exists(Rows, row => row["ID"] == $"{newsId}");

    private long Now => _clock.UnixSeconds();

    /// <summary>
    /// One transaction for both statements, so that a failed insert does not leave the table
    /// emptied.
    /// </summary>
    public NewsItem Add(long userId, long newsId, string param) => _database.Transaction(() =>
    {
        // Emptying the table does not restart the ids, since AUTOINCREMENT goes on from the
        // highest one used. GetNews depends on this when it compares ids with the caller's maxId.
        _database.Execute("DELETE FROM news");
        var id = _database.Number("INSERT INTO news VALUES (NULL, ?1, ?2, ?3, ?4) RETURNING id", userId, newsId, param, Now);
        return new NewsItem(id!.Value, userId, newsId, param);
    });

    /// <summary>
    /// An item made at second 1000 is served up to second 1149; at 1150 it no longer passes the
    /// comparison and a robot's item takes its place.
    /// </summary>
    public NewsItem Newest() => _database.Query(
        "SELECT id, user_id, news_id, param FROM news WHERE made_at > ?1",
        row => new NewsItem(row.GetInt64(0), row.GetInt64(1), row.GetInt64(2), row.GetString(3)),
        Now - QuietSeconds).FirstOrDefault() ?? Invent();

    private NewsItem Invent()
    {
        // Seeded with the current second, so calls within one second draw the same numbers.
        var random = new Random((int)Now);
        var row = RobotNews[random.Next(RobotNews.Length)];
        // The cell lists the possible subjects with '&' between them; without one, the whole cell
        // is the single choice.
        var subjects = row["Parameter1"].Split('&');
        return Add(_robots.All[random.Next(_robots.All.Count)].UserId, long.Parse(row["ID"]), subjects[random.Next(subjects.Length)]);
    }
}
