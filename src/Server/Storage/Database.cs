using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>
/// The server's SQLite file. Statements run one at a time and take their values as ?1, ?2, ...; each store creates its own
/// tables in its constructor. A finished write is on the disk.
/// </summary>
[Service]
public sealed class Database : IDisposable
{
    private readonly Lock _gate = new();
    private readonly SqliteConnection _connection;
    private SqliteTransaction? _transaction;

    public Database(ServerOptions options)
    {
        if (options.DatabasePath != ServerOptions.InMemory)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(options.DatabasePath))!);
        }

        var source = new SqliteConnectionStringBuilder { DataSource = options.DatabasePath, ForeignKeys = true, Pooling = false };
        _connection = new SqliteConnection(source.ToString());
        var isNew = options.DatabasePath != ServerOptions.InMemory && !File.Exists(options.DatabasePath);
        try
        {
            _connection.Open();
            if (isNew)
            {
                // SQLite gives the files beside it the same rights.
                KeepPrivate(options.DatabasePath);
            }

            Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL;");
        }
        catch (SqliteException)
        {
            _connection.Dispose();
            throw;
        }
    }

    /// <summary>Closes a database file to the other users of the computer, since it holds the players' credentials.</summary>
    public static void KeepPrivate(string path)
    {
        if (!OperatingSystem.IsWindows())
        {
            File.SetUnixFileMode(path, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        }
    }

    /// <summary>Runs a statement and tells how many rows it changed.</summary>
    public int Execute(string sql, params ReadOnlySpan<object?> values)
    {
        lock (_gate)
        {
            using var command = Command(sql, values);
            return command.ExecuteNonQuery();
        }
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params ReadOnlySpan<object?> values)
    {
        lock (_gate)
        {
            using var command = Command(sql, values);
            using var reader = command.ExecuteReader();
            var rows = new List<T>();
            while (reader.Read())
            {
                rows.Add(read(reader));
            }

            return rows;
        }
    }

    /// <summary>The first cell of the first row, or null without a row.</summary>
    public long? Number(string sql, params ReadOnlySpan<object?> values) =>
        Query(sql, row => row.IsDBNull(0) ? (long?)null : row.GetInt64(0), values).FirstOrDefault();

    /// <summary>Keeps all of the work or, when it throws, none of it. A nested call joins the outer transaction.</summary>
    public T Transaction<T>(Func<T> work)
    {
        lock (_gate)
        {
            if (_transaction is not null)
            {
                return work();
            }

            using var transaction = _transaction = _connection.BeginTransaction();
            try
            {
                var result = work();
                transaction.Commit();
                return result;
            }
            finally
            {
                _transaction = null;
            }
        }
    }

    public void Dispose()
    {
        lock (_gate)
        {
            _connection.Dispose();
        }
    }

    private SqliteCommand Command(string sql, ReadOnlySpan<object?> values)
    {
        var command = new SqliteCommand(sql, _connection, _transaction);
        for (var i = 0; i < values.Length; i++)
        {
            command.Parameters.AddWithValue($"?{i + 1}", values[i] ?? DBNull.Value);
        }

        return command;
    }
}
