/*
 * Issues and checks two credentials: an account token for account messages and a login token for a
 * player's requests. Find looks for a session in _inUse and then in the logins table, and the
 * caller still has to compare the token. The newest request number lives in memory and reaches the
 * table when a session is put away, after long idleness or on Dispose. A session loaded again
 * treats numbers up to the stored one as used.
 */
using System.Collections.Concurrent;
using System.Globalization;
using Microsoft.Data.Sqlite;
using Protocol.@enum;
using Server.Messages;
using Server.Storage;

namespace Server.Accounts;

/// <summary>
/// The credentials handed out. They are stored, so that nobody has to log in again after a restart of the server. A player has one
/// login at a time, so logging in on a second device ends the first.
/// </summary>
[Service]
public sealed class Sessions : IDisposable
{
    /// <summary>
    /// Both the least time between two clean-ups and the idleness that ends a stay in memory. After
    /// a clean-up at minute 0, a session last seen at minute 1 outlasts one at minute 10.5 and
    /// leaves no earlier than the next, after minute 20.5.
    /// </summary>
    private static readonly TimeSpan LongestIdle = TimeSpan.FromMinutes(10);

    private readonly Database _database;
    private readonly TimeProvider _clock;
    private readonly ConcurrentDictionary<long, Session> _inUse = new();
    private DateTimeOffset _tidiedAt;

    public Sessions(Database database, TimeProvider clock)
    {
        (_database, _clock, _tidiedAt) = (database, clock, clock.GetUtcNow());
        database.Execute("""
            CREATE TABLE IF NOT EXISTS account_tokens (
                account_id INTEGER PRIMARY KEY REFERENCES accounts (id) ON DELETE CASCADE,
                token TEXT NOT NULL);
            CREATE TABLE IF NOT EXISTS logins (
                user_id INTEGER PRIMARY KEY REFERENCES accounts (user_id) ON DELETE CASCADE,
                token TEXT NOT NULL,
                newest_request INTEGER NOT NULL);
            """);
    }

    public string IssueAccountToken(long accountId)
    {
        var token = Secrets.NewToken();
        _database.Execute("INSERT OR REPLACE INTO account_tokens VALUES (?1, ?2)", accountId, token);
        return token;
    }

    /// <summary>The account that a message names, provided that its sender holds the account's token.</summary>
    public long RequireAccount(string accountId, Sender sender) =>
        TryParseId(accountId, out var id)
        && _database.Query("SELECT token FROM account_tokens WHERE account_id = ?1", row => row.GetString(0), id) is [var token]
        && Secrets.AreEqual(token, sender.Token)
            ? id
            : throw new MessageException(ProtoErrorCode.TOKEN_ERROR);

    /// <summary>The player that a message comes from, provided that it carries their login token.</summary>
    public long RequirePlayer(Sender sender) =>
        Find(sender.Uid) is { } session && Secrets.AreEqual(session.Token, sender.Token)
            ? session.UserId
            : throw new MessageException(ProtoErrorCode.TOKEN_ERROR);

    public Session Begin(long userId)
    {
        PutIdleAway();
        var session = new Session(userId, Secrets.NewToken(), newest: 0) { LastSeen = _clock.GetUtcNow() };
        _database.Execute("INSERT OR REPLACE INTO logins VALUES (?1, ?2, 0)", userId, session.Token);
        return _inUse[userId] = session;
    }

    public Session? Find(string userId)
    {
        if (!TryParseId(userId, out var id) || (_inUse.GetValueOrDefault(id) ?? Load(id)) is not { } session)
        {
            return null;
        }

        session.LastSeen = _clock.GetUtcNow();
        return session;
    }

    public void End(long accountId, long userId)
    {
        _database.Execute("DELETE FROM account_tokens WHERE account_id = ?1", accountId);
        _database.Execute("DELETE FROM logins WHERE user_id = ?1", userId);
        _inUse.TryRemove(userId, out _);
    }

    public void Dispose()
    {
        try
        {
            PutAway(_inUse.Values);
        }
        catch (SqliteException)
        {
            // A full disk has been complained about before, and only the numbers of the last requests are lost.
        }
    }

    private Session? Load(long userId)
    {
        PutIdleAway();
        var stored = _database.Query(
            "SELECT token, newest_request FROM logins WHERE user_id = ?1",
            row => new Session(userId, row.GetString(0), row.GetInt64(1)),
            userId);
        // When two requests load the same player at once, GetOrAdd gives both one session, so they
        // share its record of used numbers.
        return stored is [var session] ? _inUse.GetOrAdd(userId, session) : null;
    }

    private void PutIdleAway()
    {
        var now = _clock.GetUtcNow();
        // Duration drops the sign, so a clock set back by an hour also counts as 60 minutes
        // passed, and _tidiedAt follows it back.
        if ((now - _tidiedAt).Duration() > LongestIdle)
        {
            _tidiedAt = now;
            PutAway(_inUse.Values.Where(session => (now - session.LastSeen).Duration() > LongestIdle));
        }
    }

    private void PutAway(IEnumerable<Session> sessions) => _database.Transaction(() =>
    {
        // Runs the lazy filter once, so that the loop and the count agree even if LastSeen changes
        // meanwhile.
        var idle = sessions.ToList();
        foreach (var session in idle)
        {
            // The token in the condition stops a session that a newer login has replaced from
            // writing its number into the new row.
            _database.Execute(
                "UPDATE logins SET newest_request = ?1 WHERE user_id = ?2 AND token = ?3", session.Newest, session.UserId, session.Token);
            // Removes the entry only if it still holds this very session, so a login begun in the
            // meantime stays.
            _inUse.TryRemove(KeyValuePair.Create(session.UserId, session));
        }

        return idle.Count;
    });

    /// <summary>
    /// Takes bare digits: "42" passes, while "-42", " 42" and an empty text fail.
    /// </summary>
    private static bool TryParseId(string text, out long id) =>
        long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out id);
}
