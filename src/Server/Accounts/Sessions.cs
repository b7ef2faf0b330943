using System.Collections.Concurrent;
using System.Globalization;
using Protocol;
using Protocol.@enum;
using Server.Messages;

namespace Server.Accounts;

/// <summary>
/// The credentials handed out since the server started; none is ever written to disk. A player has one login at a time,
/// so logging in on a second device ends the first.
/// </summary>
[Service]
public sealed class Sessions
{
    private readonly ConcurrentDictionary<long, string> _accountTokens = new();
    private readonly ConcurrentDictionary<long, Session> _logins = new();

    public string IssueAccountToken(long accountId) => _accountTokens[accountId] = Secrets.NewToken();

    /// <summary>The account that a message names, provided that its sender holds the account's token.</summary>
    public long RequireAccount(string accountId, Sender sender) =>
        TryParseId(accountId, out var id) && _accountTokens.TryGetValue(id, out var token) && Secrets.AreEqual(token, sender.Token)
            ? id
            : throw new MessageException(ProtoErrorCode.TOKEN_ERROR);

    /// <summary>The player that a message comes from, provided that it carries their login token.</summary>
    public long RequirePlayer(Sender sender) =>
        Find(sender.Uid) is { } session && Secrets.AreEqual(session.Token, sender.Token)
            ? session.UserId
            : throw new MessageException(ProtoErrorCode.TOKEN_ERROR);

    public Session Begin(long userId) => _logins[userId] = new Session(userId);

    public Session? Find(string userId) => TryParseId(userId, out var id) ? _logins.GetValueOrDefault(id) : null;

    public void End(long accountId, long userId)
    {
        _accountTokens.TryRemove(accountId, out _);
        _logins.TryRemove(userId, out _);
    }

    private static bool TryParseId(string text, out long id) =>
        long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out id);
}
