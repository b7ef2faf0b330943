using Server.Storage;

namespace Server.Saves;

/// <summary>The last saves of every player, packed as they were sent.</summary>
[Service]
public sealed class SaveStore
{
    public const int KeptVersions = 10;

    private readonly Database _database;
    private readonly TimeProvider _clock;

    public SaveStore(Database database, TimeProvider clock)
    {
        _database = database;
        _clock = clock;
        database.Execute("""
            CREATE TABLE IF NOT EXISTS saves (
                user_id INTEGER NOT NULL REFERENCES accounts (user_id) ON DELETE CASCADE,
                version INTEGER NOT NULL,
                stored_at INTEGER NOT NULL,
                bundle BLOB NOT NULL,
                PRIMARY KEY (user_id, version));
            """);
    }

    public byte[]? Latest(long userId) => _database.Query(
        "SELECT bundle FROM saves WHERE user_id = ?1 ORDER BY version DESC LIMIT 1",
        row => row.GetFieldValue<byte[]>(0),
        userId).FirstOrDefault();

    /// <summary>The newest save, under the id for which it is stored; null without one, and for one that cannot be read.</summary>
    public SaveBundle? Read(long userId)
    {
        var save = Latest(userId) is { } packed ? SaveCodec.Unpack(packed) : null;
        if (save is not null)
        {
            save.UserID = $"{userId}";
        }

        return save;
    }

    public SaveStamp? LatestStamp(long userId) => _database.Query(
        "SELECT version, stored_at FROM saves WHERE user_id = ?1 ORDER BY version DESC LIMIT 1",
        row => (SaveStamp?)new SaveStamp(userId, row.GetInt64(0), row.GetInt64(1)),
        userId).FirstOrDefault();

    /// <summary>The same for many players at once, of whom those without a save are left out.</summary>
    public List<SaveStamp> LatestStamps(IEnumerable<long> userIds) => _database.Query(
        """
        SELECT user_id, version, stored_at FROM json_each(?1) AS asked
        JOIN saves ON user_id = asked.value AND version = (SELECT max(version) FROM saves WHERE user_id = asked.value)
        """,
        row => new SaveStamp(row.GetInt64(0), row.GetInt64(1), row.GetInt64(2)),
        $"[{string.Join(',', userIds)}]");

    /// <summary>Stores a save as the newest and drops the oldest, in one transaction. Gives its version number.</summary>
    public long Add(long userId, byte[] packed) => _database.Transaction(() =>
    {
        var version = (_database.Number("SELECT max(version) FROM saves WHERE user_id = ?1", userId) ?? 0) + 1;
        _database.Execute("DELETE FROM saves WHERE user_id = ?1 AND version <= ?2", userId, version - KeptVersions);
        _database.Execute("INSERT INTO saves VALUES (?1, ?2, ?3, ?4)", userId, version, _clock.UnixSeconds(), packed);
        return version;
    });

    public void Delete(long userId) => _database.Execute("DELETE FROM saves WHERE user_id = ?1", userId);
}
