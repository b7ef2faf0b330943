using System.Text;
using Server.Http;
using Server.Ranks;
using Server.Storage;

namespace Server.Api;

/// <summary>
/// Does what is asked under a key once. Whoever asks again, because the answer got lost or the game was killed before it had saved it, gets
/// the same answer. Of each API, the latest answer is kept, and the latest keys that have been called off.
/// </summary>
[Service]
public sealed class KeyedAnswers
{
    private const string Key = "key";
    private const int LongestKey = 64;
    private const int MostCalledOff = 16;

    private readonly Database _database;

    public KeyedAnswers(Database database)
    {
        _database = database;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS keyed_answers (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                api TEXT NOT NULL,
                key TEXT NOT NULL,
                answer TEXT NOT NULL,
                PRIMARY KEY (user_id, api));
            """);
    }

    public ServerReply Answer(string name, ApiCall call, IGameApi api)
    {
        if (api is ILeaderboard || call.Optional(Key) is not { } key)
        {
            return ServerReply.Json(api.Handle(call));
        }

        Check(key);
        return _database.Transaction(() =>
        {
            if (Find(call.UserId, name, key) is { } answer)
            {
                return ServerReply.Json(Encoding.UTF8.GetBytes(answer));
            }

            if (FindCalledOff(call.UserId, name).Contains(key))
            {
                throw new RefusedException("This has been called off.");
            }

            var reply = ServerReply.Json(api.Handle(call));
            Keep(call.UserId, name, key, Encoding.UTF8.GetString(reply.Body));
            return reply;
        });
    }

    /// <summary>The answer to an earlier request. One that has not arrived by now is called off, as nobody waits for it any more.</summary>
    public string? Recall(long userId, string name, string key)
    {
        Check(key);
        if (!ApiEndpoint.Apis.ContainsKey(name))
        {
            throw new RefusedException("There is no such API.");
        }

        return _database.Transaction(() =>
        {
            var answer = Find(userId, name, key);
            if (answer == null)
            {
                var earlier = FindCalledOff(userId, name).Where(other => other != key).Take(MostCalledOff - 1);
                Keep(userId, CalledOff(name), key, string.Join('\n', earlier));
            }

            return answer;
        });
    }

    // Has a row of its own, as a request may still arrive when the next ones have been answered or called off.
    private static string CalledOff(string name) => $"{name} called off";

    private static void Check(string key)
    {
        if (key.Length > LongestKey)
        {
            throw new RefusedException("That is no key.");
        }
    }

    // The latest stands where other rows have their key, and those before it in place of an answer.
    private string[] FindCalledOff(long userId, string name) => _database.Query(
        "SELECT key, answer FROM keyed_answers WHERE user_id = ?1 AND api = ?2",
        row => $"{row.GetString(0)}\n{row.GetString(1)}".Split('\n', StringSplitOptions.RemoveEmptyEntries),
        userId,
        CalledOff(name)).FirstOrDefault([]);

    private string? Find(long userId, string name, string key) => _database.Query(
        "SELECT answer FROM keyed_answers WHERE user_id = ?1 AND api = ?2 AND key = ?3", row => row.GetString(0), userId, name, key)
        .FirstOrDefault();

    private void Keep(long userId, string name, string key, string answer) =>
        _database.Execute("INSERT OR REPLACE INTO keyed_answers VALUES (?1, ?2, ?3, ?4)", userId, name, key, answer);
}
