using System.Linq.Expressions;
using LiteDB;

namespace Game.Save;

/// <summary>The operation log on the disk, encrypted as a whole. Any thread may use it, but only one at a time.</summary>
public sealed class ArchiveLogFile : IDisposable
{
    private const string LastIdKey = nameof(ArchiveLogTable);
    private const string LastIdField = "last";

    // Otherwise the database trims texts and takes empty ones for none.
    private static readonly BsonMapper Mapper = new() { TrimWhitespace = false, EmptyStringToNull = false };

    private readonly LiteDatabase _database;
    private readonly ILiteCollection<ArchiveLogTable> _rows;
    private readonly ILiteCollection<BsonDocument> _lastIds;
    private long _lastId;

    public ArchiveLogFile(string path, string password)
    {
        var source = new ConnectionString { Filename = path, Password = password };
        try
        {
            _database = Open(source);
        }
        catch (Exception error) when (error is not (IOException or UnauthorizedAccessException))
        {
            // Left in its place, it would end all archiving for good.
            var aside = $"{path}.damaged-{DateTime.UtcNow.Ticks}";
            File.Move(path, aside);
            File.Delete(Path.ChangeExtension(path, null) + "-log.db");
            Log.Error($"The log of unsent archive changes cannot be read and has been kept aside as {aside}: {error.Message}");
            _database = Open(source);
        }

        _rows = _database.GetCollection<ArchiveLogTable>();
        _lastIds = _database.GetCollection("LastIds");
        _lastId = _lastIds.FindById(LastIdKey)?[LastIdField].AsInt64 ?? 0;
    }

    public void Insert(ArchiveLogTable row) => Change(() =>
    {
        // The database itself would give the ids of deleted rows again once it has been reopened.
        row.Id = ++_lastId;
        _lastIds.Upsert(new BsonDocument { ["_id"] = LastIdKey, [LastIdField] = _lastId });
        _rows.Insert(row);
        return 1;
    });

    public List<ArchiveLogTable> Find(Expression<Func<ArchiveLogTable, bool>> which, int limit, bool oldestFirst) =>
        _rows.Query().Where(which).OrderBy(row => row.Id, oldestFirst ? Query.Ascending : Query.Descending).Limit(limit).ToList();

    public int Count(Expression<Func<ArchiveLogTable, bool>> which) => _rows.Count(which);

    public int Delete(IEnumerable<long> ids) => Change(() => ids.Count(id => _rows.Delete(id)));

    public int Delete(Expression<Func<ArchiveLogTable, bool>> which) => Change(() => _rows.DeleteMany(which));

    public void Dispose() => _database.Dispose();

    // Reads all there is, because damage can lie anywhere.
    private static LiteDatabase Open(ConnectionString source)
    {
        var database = new LiteDatabase(source, Mapper);
        try
        {
            _ = database.GetCollectionNames().Sum(name => database.GetCollection(name).FindAll().Count());
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    private int Change(Func<int> work)
    {
        _database.BeginTrans();
        try
        {
            var count = work();
            _database.Commit();

            // Otherwise the change reaches the disk a moment later, which the game may not live to see.
            _database.Checkpoint();
            return count;
        }
        catch
        {
            _database.Rollback();
            throw;
        }
    }
}
