using Protocol.@enum;
using Server.Storage;

namespace Server.Accounts;

/// <summary>
/// Accounts and the identities that open them. A table with a player's data declares
/// <c>user_id REFERENCES accounts (user_id) ON DELETE CASCADE</c>, so that deleting the account takes it along.
/// </summary>
[Service]
public sealed class AccountStore
{
    /// <summary>The one game server that this program is.</summary>
    public const int ServerId = 1;

    /// <summary>Ids of people have nine digits; smaller ones belong to robots.</summary>
    public const int FirstUserId = 100_000_000;

    private const int UserIdLimit = 1_000_000_000;

    private readonly Database _database;
    private readonly Luck _luck;

    public AccountStore(Database database, Luck luck)
    {
        (_database, _luck) = (database, luck);
        database.Execute("""
            CREATE TABLE IF NOT EXISTS accounts (
                id INTEGER PRIMARY KEY AUTOINCREMENT,
                user_id INTEGER NOT NULL UNIQUE);
            CREATE TABLE IF NOT EXISTS identities (
                platform INTEGER NOT NULL,
                platform_user_id TEXT NOT NULL,
                account_id INTEGER NOT NULL REFERENCES accounts (id) ON DELETE CASCADE,
                PRIMARY KEY (platform, platform_user_id),
                UNIQUE (account_id, platform));
            """);
    }

    public long? Owner(Identity identity) => _database.Number(
        "SELECT account_id FROM identities WHERE platform = ?1 AND platform_user_id = ?2", (int)identity.Platform, identity.PlatformUserId);

    public long FindOrCreate(Identity identity) => _database.Transaction(() => Owner(identity) ?? Create(identity));

    /// <summary>The id that opens the newest guest's account: only for the owner of the database, never for a request.</summary>
    public string? NewestGuest() => _database.Query(
        "SELECT platform_user_id FROM identities WHERE platform = ?1 ORDER BY account_id DESC LIMIT 1",
        row => row.GetString(0),
        (int)LoginType.Guest).FirstOrDefault();

    public long UserId(long accountId) => _database.Number("SELECT user_id FROM accounts WHERE id = ?1", accountId) ?? 0;

    public List<Identity> Identities(long accountId) => _database.Query(
        "SELECT platform, platform_user_id FROM identities WHERE account_id = ?1 ORDER BY platform",
        row => new Identity((LoginType)row.GetInt32(0), row.GetString(1)),
        accountId);

    /// <summary>Gives the identity to the account, in place of the account's earlier one on that platform and of any other owner.</summary>
    public void Bind(long accountId, Identity identity) => _database.Execute(
        "INSERT OR REPLACE INTO identities VALUES (?1, ?2, ?3)", (int)identity.Platform, identity.PlatformUserId, accountId);

    /// <summary>False when the account does not have the identity, or has no other to be opened with.</summary>
    public bool Unbind(long accountId, Identity identity) => 0 < _database.Execute(
        """
        DELETE FROM identities WHERE platform = ?1 AND platform_user_id = ?2 AND account_id = ?3
            AND (SELECT count(*) FROM identities WHERE account_id = ?3) > 1
        """,
        (int)identity.Platform, identity.PlatformUserId, accountId);

    public bool Delete(long accountId) => _database.Execute("DELETE FROM accounts WHERE id = ?1", accountId) > 0;

    private long Create(Identity identity)
    {
        long? accountId = null;
        while (accountId is null)
        {
            var userId = _luck.Draw().Next(FirstUserId, UserIdLimit);
            accountId = _database.Number("INSERT OR IGNORE INTO accounts (user_id) VALUES (?1) RETURNING id", userId);
        }

        Bind(accountId.Value, identity);
        return accountId.Value;
    }
}
