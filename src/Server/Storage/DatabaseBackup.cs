using Microsoft.Data.Sqlite;

namespace Server.Storage;

/// <summary>
/// A spare copy for a server that nobody looks after. Without its account a player would start afresh and overwrite the save
/// on their device; with even an old copy of it, the newer save on the device wins.
/// </summary>
public static class DatabaseBackup
{
    private const int Corrupt = 11;
    private const int NotADatabase = 26;

    private static readonly string[] Companions = ["", "-wal", "-shm"];

    /// <summary>Sets a damaged database aside, and puts the spare copy in the place of a damaged or missing one.</summary>
    public static void Restore(ServerOptions options)
    {
        SetAsideIfDamaged(options);
        var path = options.DatabasePath;
        if (!File.Exists(path) && File.Exists(SpareOf(path)))
        {
            File.Copy(SpareOf(path), path);
            SetAsideIfDamaged(options);
        }
    }

    public static void Write(Database database, ServerOptions options)
    {
        var spare = SpareOf(options.DatabasePath);
        try
        {
            File.WriteAllBytes(spare + ".tmp", []);
            Database.KeepPrivate(spare + ".tmp");
            database.Execute("VACUUM INTO ?1", spare + ".tmp");
            File.Move(spare + ".tmp", spare, overwrite: true);
        }
        catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
        {
            options.LogError($"No spare copy of the server's database could be written to {spare}: {error.Message}");
        }
    }

    private static string SpareOf(string path) => path + ".bak";

    private static void SetAsideIfDamaged(ServerOptions options)
    {
        var path = options.DatabasePath;
        if (!File.Exists(path) || !IsDamaged(options))
        {
            return;
        }

        var aside = $"{path}.damaged-{DateTime.UtcNow.Ticks}";
        foreach (var suffix in Companions.Where(suffix => File.Exists(path + suffix)))
        {
            File.Move(path + suffix, aside + suffix);
        }

        options.LogError($"The server's database was damaged and has been kept aside as {aside}.");
    }

    private static bool IsDamaged(ServerOptions options)
    {
        // An emptied file is a sound database to SQLite. One without tables is merely new: nobody has logged in yet.
        if (new FileInfo(options.DatabasePath).Length == 0)
        {
            return true;
        }

        try
        {
            using var database = new Database(options);
            return database.Query("PRAGMA quick_check", row => row.GetString(0)) is not ["ok"];
        }
        catch (SqliteException error) when (error.SqliteErrorCode is Corrupt or NotADatabase)
        {
            return true;
        }
    }
}
