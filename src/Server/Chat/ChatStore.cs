using Microsoft.Data.Sqlite;
using Protocol.@struct;
using Server.Accounts;
using Server.Storage;

namespace Server.Chat;

/// <summary>The most recent messages of every chat channel.</summary>
[Service]
public sealed class ChatStore : ISharedRecords
{
    public const int KeptMessages = 100;

    private readonly Database _database;

    public ChatStore(Database database)
    {
        _database = database;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS chat_messages (
                chat_type INTEGER NOT NULL,
                channel TEXT NOT NULL,
                position INTEGER NOT NULL,
                message BLOB NOT NULL,
                PRIMARY KEY (chat_type, channel, position));
            """);
        if (database.Number("SELECT 1 FROM pragma_table_info('chat_messages') WHERE name = 'sender'") == null)
        {
            database.Transaction(AddSenders);
        }

        database.Execute("CREATE INDEX IF NOT EXISTS chat_senders ON chat_messages (sender)");
    }

    /// <summary>Gives the message its index and key and stores it.</summary>
    public ChatMessageInfo Append(ChatMessageInfo message) => _database.Transaction(() =>
    {
        var (type, channel) = (message.chatType, message.channelId);
        message.chatIndex = LastIndex(type, channel) + 1;
        message.key = Guid.NewGuid().ToString("N");
        _database.Execute(
            "INSERT INTO chat_messages (chat_type, channel, position, message, sender) VALUES (?1, ?2, ?3, ?4, ?5)",
            type, channel, message.chatIndex, ProtoCodec.Encode(message), message.senderPlayer?.uid);
        _database.Execute(
            "DELETE FROM chat_messages WHERE chat_type = ?1 AND channel = ?2 AND position <= ?3",
            type, channel, message.chatIndex - KeptMessages);
        return message;
    });

    /// <summary>
    /// The messages that the asker does not hold yet, oldest first. Whoever is ahead has heard them from a later copy of the database, and
    /// gets all that this one has.
    /// </summary>
    public IEnumerable<ChatMessageInfo> After(ChatReqInfo held) => _database.Query(
        "SELECT message FROM chat_messages WHERE chat_type = ?1 AND channel = ?2 AND position > ?3 ORDER BY position",
        Read,
        held.chatType,
        held.channelId,
        held.chatIndex <= LastIndex(held.chatType, held.channelId) ? held.chatIndex : 0).OfType<ChatMessageInfo>();

    /// <summary>The rows stay, emptied, because an index that readers already hold must not be given out again.</summary>
    public void Forget(long userId) =>
        _database.Execute("UPDATE chat_messages SET message = x'', sender = NULL WHERE sender = ?1", $"{userId}");

    private int AddSenders()
    {
        _database.Execute("ALTER TABLE chat_messages ADD COLUMN sender TEXT");
        var rows = _database.Query("SELECT message, rowid FROM chat_messages", row => (Message: Read(row), Id: row.GetInt64(1)));
        return rows.Sum(row => _database.Execute(
            "UPDATE chat_messages SET sender = ?2 WHERE rowid = ?1", row.Id, row.Message?.senderPlayer?.uid));
    }

    private int LastIndex(int type, string channel) => (int)(_database.Number(
        "SELECT max(position) FROM chat_messages WHERE chat_type = ?1 AND channel = ?2", type, channel) ?? 0);

    private static ChatMessageInfo? Read(SqliteDataReader row) =>
        row.GetFieldValue<byte[]>(0) is [_, ..] bytes && ProtoCodec.TryDecode<ChatMessageInfo>(bytes, out var message) ? message : null;
}
