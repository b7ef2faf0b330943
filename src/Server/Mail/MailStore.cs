using Newtonsoft.Json;
using Server.Storage;

namespace Server.Mail;

/// <summary>Everybody's mail box. A deleted mail keeps its row, so that its occasion is never served twice.</summary>
[Service]
public sealed class MailStore
{
    // Received mails outlive their term by a week, for a player who has not heard yet that the goods are theirs.
    private const string IsInBox =
        "user_id = ?1 AND is_removed = 0 AND (expires_at < 0 OR expires_at > ?2 - is_received * 604800)";

    // A film that was begun in time releases its goods when it is over.
    private const int LateReceiptSeconds = 300;

    private readonly Database _database;
    private readonly TimeProvider _clock;

    public MailStore(Database database, TimeProvider clock)
    {
        _database = database;
        _clock = clock;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS mails (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                occasion TEXT NOT NULL,
                mail TEXT NOT NULL,
                expires_at INTEGER NOT NULL,
                holds_goods INTEGER NOT NULL,
                removed_on_receipt INTEGER NOT NULL,
                is_read INTEGER NOT NULL DEFAULT 0,
                is_received INTEGER NOT NULL DEFAULT 0,
                is_removed INTEGER NOT NULL DEFAULT 0,
                PRIMARY KEY (user_id, occasion));
            """);
    }

    private long Now => _clock.UnixSeconds();

    /// <summary>False when the player has had a mail for this occasion, or is no person.</summary>
    public bool Send(long userId, Letter letter)
    {
        var holdsGoods = letter.Goods.Length + letter.Drops.Length > 0;
        var mail = new MailRecvModel
        {
            MailId = letter.Occasion,
            Title = letter.Title,
            Content = letter.Content,
            SenderName = letter.Sender,
            Arguments = letter.Arguments,
            Reward = holdsGoods ? JsonConvert.SerializeObject(new MailAttachment { Items = letter.Goods, Drops = letter.Drops }) : "",
            GenerateTime = Now,
            ValidTime = letter.Lifetime is { } lifetime ? Now + (long)lifetime.TotalSeconds : -1,
            MailType = letter.IsAd ? MailRecvModel.AdMail : 1,
            AutoDel = letter.IsRemovedAfterReceive ? 1 : 0,
        };
        return _database.Execute(
            """
            INSERT OR IGNORE INTO mails (user_id, occasion, mail, expires_at, holds_goods, removed_on_receipt)
            SELECT user_id, ?2, ?3, ?4, ?5, ?6 FROM accounts WHERE user_id = ?1
            """,
            userId, letter.Occasion, JsonConvert.SerializeObject(mail), mail.ValidTime, holdsGoods, mail.AutoDel) > 0;
    }

    /// <summary>Whether the player has taken the goods out of their mail for the occasion.</summary>
    public bool HasReceived(long userId, string occasion) => _database.Number(
        "SELECT is_received FROM mails WHERE user_id = ?1 AND occasion = ?2", userId, occasion) == 1;

    public List<MailRecvModel> Box(long userId) => _database.Query(
        $"SELECT mail, is_read, is_received FROM mails WHERE {IsInBox}",
        row =>
        {
            var mail = JsonConvert.DeserializeObject<MailRecvModel>(row.GetString(0))!;
            (mail.IsRead, mail.IsReward) = (row.GetInt32(1), row.GetInt32(2));
            return mail;
        },
        userId, Now);

    /// <summary>Tells which of the mails it was done to: goods are received once, and never thrown away unreceived.</summary>
    public List<string> Operate(long userId, RequestMailOperationType operation, IEnumerable<string> mailIds)
    {
        var statement = operation switch
        {
            RequestMailOperationType.Read => $"SET is_read = 1 WHERE {IsInBox}",
            RequestMailOperationType.Receive =>
                $"SET is_read = 1, is_received = 1 WHERE {IsInBox} AND holds_goods > is_received",
            _ => "SET is_removed = 1 WHERE user_id = ?1 AND (holds_goods = is_received OR expires_at BETWEEN 0 AND ?2)",
        };
        var now = operation == RequestMailOperationType.Receive ? Now - LateReceiptSeconds : Now;
        return _database.Transaction(() =>
            mailIds.Distinct().Where(id => _database.Execute($"UPDATE mails {statement} AND occasion = ?3", userId, now, id) > 0).ToList());
    }
}
