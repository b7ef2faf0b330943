namespace Server.Storage;

/// <summary>One JSON document for each player, person or robot, for features in which one deed changes several players at once.</summary>
public sealed class PlayerDocuments<T>
    where T : class
{
    private readonly Database _database;
    private readonly string _table;

    /// <param name="database">Where they are kept.</param>
    /// <param name="table">A constant of the feature; it becomes part of the statements.</param>
    public PlayerDocuments(Database database, string table)
    {
        (_database, _table) = (database, table);
        database.Execute($"""
            CREATE TABLE IF NOT EXISTS {table} (
                user_id INTEGER PRIMARY KEY,
                account INTEGER REFERENCES accounts (user_id) ON DELETE CASCADE,
                document TEXT NOT NULL);
            CREATE INDEX IF NOT EXISTS {table}_accounts ON {table} (account);
            """);
    }

    public bool Has(long userId) => _database.Number($"SELECT 1 FROM {_table} WHERE user_id = ?1", userId) != null;

    /// <summary>Hands the work whichever documents it asks for, alone, and keeps its changes unless it throws.</summary>
    public TResult Edit<TResult>(Func<OpenDocuments<T>, TResult> work) => _database.Transaction(() =>
    {
        var documents = new OpenDocuments<T>(Read);
        var result = work(documents);
        foreach (var (userId, text) in documents.Changes())
        {
            Write(userId, text);
        }

        return result;
    });

    private string? Read(long userId) =>
        _database.Query($"SELECT document FROM {_table} WHERE user_id = ?1", row => row.GetString(0), userId).FirstOrDefault();

    private void Write(long userId, string text) => _database.Execute(
        $"INSERT OR REPLACE INTO {_table} VALUES (?1, (SELECT user_id FROM accounts WHERE user_id = ?1), ?2)", userId, text);
}
