/*
 * Keeps a row per person and board with the worth of their save, so that a board finds its leaders
 * without reading everybody's saves. Of asks the boards for their scores, Store replaces a
 * person's rows, and Best returns the stamps of the leaders' newest saves. The first call of Best
 * also fills in people who have saves but no rows.
 */
using Microsoft.Extensions.DependencyInjection;
using Server.Players;
using Server.Saves;
using Server.Storage;

namespace Server.Ranks;

/// <summary>What everybody's newest save is worth on each board, so that the best are found through an index.</summary>
[Service]
public sealed class SavedScores
{
    /// <summary>
    /// A board is found here once it carries the Service attribute itself and implements
    /// IScoredSaves; no other list needs it.
    /// </summary>
    private static readonly Type[] BoardTypes = Array.FindAll(
        typeof(SavedScores).Assembly.GetTypes(),
        type => type.IsDefined(typeof(ServiceAttribute), inherit: false) && type.IsAssignableTo(typeof(IScoredSaves)));

    private readonly Database _database;
    private readonly SaveStore _saves;
    private readonly IServiceProvider _services;
    private readonly Lazy<int> _addedAtStart;

    public SavedScores(Database database, SaveStore saves, IServiceProvider services)
    {
        (_database, _saves, _services) = (database, saves, services);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS saved_scores (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                board TEXT NOT NULL,
                season INTEGER NOT NULL,
                score REAL NOT NULL,
                power REAL NOT NULL,
                PRIMARY KEY (user_id, board));
            CREATE INDEX IF NOT EXISTS saved_scores_best ON saved_scores (board, season, score, power);
            """);
        // Deferred until Best is called, because AddMissing resolves the boards, and their
        // constructors in turn need this object.
        _addedAtStart = new Lazy<int>(AddMissing);
    }

    /// <summary>Everything that a save is worth.</summary>
    public List<SavedScore> Of(SaveBundle save)
    {
        var player = SavedProfile.ReadPower(save);
        return [.. BoardTypes.SelectMany(type => ((IScoredSaves)_services.GetRequiredService(type)).ScoresIn(player, save))];
    }

    public int Store(long userId, List<SavedScore> scores) => _database.Transaction(() =>
    {
        // Clearing first drops boards on which the new save no longer counts, and keeps the
        // inserts from clashing with the primary key.
        _database.Execute("DELETE FROM saved_scores WHERE user_id = ?1", userId);
        scores.ForEach(score => _database.Execute(
            "INSERT INTO saved_scores VALUES (?1, ?2, ?3, ?4, ?5)", userId, score.Board, score.Season, score.Score, score.Power));
        return scores.Count;
    });

    /// <summary>The newest saves of the best on a board.</summary>
    public List<SaveStamp> Best(string board, long season, int count)
    {
        _ = _addedAtStart.Value;
        // The inner query picks the leaders by score, then power, but the join promises no order,
        // so SavedBoard sorts the rows again.
        return _database.Query(
            """
            SELECT best.user_id, version, stored_at
            FROM (SELECT user_id, score, power FROM saved_scores
                WHERE board = ?1 AND season = ?2 ORDER BY score DESC, power DESC LIMIT ?3) AS best
            JOIN saves ON saves.user_id = best.user_id
                AND version = (SELECT max(version) FROM saves WHERE user_id = best.user_id)
            """,
            row => new SaveStamp(row.GetInt64(0), row.GetInt64(1), row.GetInt64(2)),
            board, season, count);
    }

    // Every save has a score on some board; those without are from before there was this table.
    private int AddMissing()
    {
        // EXCEPT yields each user once, however many versions are saved. StageBoard gives a score
        // for any save, so people already stored are not picked again.
        var missing = _database.Query("SELECT user_id FROM saves EXCEPT SELECT user_id FROM saved_scores", row => row.GetInt64(0));
        return missing.Sum(userId => _saves.Read(userId) is { } save ? Store(userId, Of(save)) : 0);
    }
}
