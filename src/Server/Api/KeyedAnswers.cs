using System.Text;
using Server.Http;
using Server.Ranks;
using Server.Storage;

namespace Server.Api;

/// <summary>
/// Does what is asked under a key once. Whoever asks again, because the answer got lost or the game was killed before it had saved it, gets
/// the same answer.
/// </summary>
[Service]
public sealed class KeyedAnswers
{
    private const string Key = "key";
    private const int LongestKey = 64;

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

        if (key.Length > LongestKey)
        {
            throw new RefusedException("That is no key.");
        }

        return _database.Transaction(() =>
        {
            const string earlier = "SELECT answer FROM keyed_answers WHERE user_id = ?1 AND api = ?2 AND key = ?3";
            if (_database.Query(earlier, row => row.GetString(0), call.UserId, name, key) is [var answer])
            {
                return ServerReply.Json(Encoding.UTF8.GetBytes(answer));
            }

            var reply = ServerReply.Json(api.Handle(call));
            var text = Encoding.UTF8.GetString(reply.Body);
            _database.Execute("INSERT OR REPLACE INTO keyed_answers VALUES (?1, ?2, ?3, ?4)", call.UserId, name, key, text);
            return reply;
        });
    }
}
