using System.Linq.Expressions;

namespace Game.Save;

/// <summary>
/// Keeps changes until the archive service has acknowledged them. The operations return at once and run one after the other on a
/// worker thread, on which their callbacks are called too.
/// </summary>
public sealed class KWDDBStorage
{
    private static readonly TimeSpan QuitPatience = TimeSpan.FromSeconds(5);
    private static readonly TaskQueue Queue = TaskQueue.CreateSerialQueue();
    private static readonly Lock Gate = new();
    private static string _folder = "";
    private static ArchiveLogFile? _file;

    static KWDDBStorage() => Stage.Resetting += Close;

    /// <summary>The first one opens the log, which all share.</summary>
    public KWDDBStorage()
    {
        _folder = Path.Combine(Device.Current.DataFolder, "KWDArchive");
        Run(static _ => { });
    }

    /// <summary>Waits until all that was asked for before has been done, for when the game quits.</summary>
    public static void Finish()
    {
        var done = new TaskCompletionSource();
        Queue.RunAsync(done.SetResult);
        done.Task.Wait(QuitPatience);
    }

    public void InsertArchiveLog(int operationType, string? userId, string path, string? value, string? valueType) =>
        Run(file => file.Insert(new ArchiveLogTable
        {
            UserId = userId,
            OperationType = operationType,
            Path = path,
            Value = value,
            ValueType = valueType,
        }));

    /// <summary>Gives the user's rows, oldest first, or null when they cannot be read.</summary>
    public void QueryArchiveLog(string? userId, Action<List<ArchiveLogTable>?> callback) =>
        Find(row => row.UserId == userId, int.MaxValue, oldestFirst: true, callback);

    /// <summary>Gives the user's oldest rows, or null when they cannot be read.</summary>
    public void QueryArchiveLog(string? userId, int limit, Action<List<ArchiveLogTable>?> callback)
    {
        KwdArchiveLogger.Log("---------------------> 进入数据库查询方法");
        Find(row => row.UserId == userId, limit, oldestFirst: true, callback);
    }

    /// <summary>Counts a user's rows, or everybody's without one, on the main thread.</summary>
    public void QueryArchiveLogNumber(string? userId, Action<int> callback) =>
        TaskQueue.RunOnMainThread(() =>
        {
            var count = 0;
            Use(file => count = file.Count(RowsOf(userId)));
            callback(count);
        });

    /// <summary>Gives a user's rows, or everybody's without one, or null when they cannot be read.</summary>
    public void TestQueryArchiveLog(string? userId, bool isStartWithOldData, int limit, Action<List<ArchiveLogTable>?> callback) =>
        Find(RowsOf(userId), limit, isStartWithOldData, callback);

    public void DeleteArchiveLog(string? userId) => Delete(file => file.Delete(row => row.UserId == userId));

    public void DeleteArchiveLog(IReadOnlyCollection<long>? ids)
    {
        if (ids is { Count: > 0 })
        {
            Delete(file => file.Delete(ids));
        }
    }

    private static Expression<Func<ArchiveLogTable, bool>> RowsOf(string? userId) =>
        string.IsNullOrEmpty(userId) ? static row => true : row => row.UserId == userId;

    private static ArchiveLogFile Open()
    {
        KwdArchiveLogger.Log("数据库储存位置: " + _folder);
        Directory.CreateDirectory(_folder);
        return new ArchiveLogFile(Path.Combine(_folder, "KWDArchive.db"), DBPassword.Create());
    }

    private static void Close()
    {
        lock (Gate)
        {
            _file?.Dispose();
            _file = null;
        }
    }

    // The file stays open until the work is done, which would otherwise be lost.
    private static void Use(Action<ArchiveLogFile> work)
    {
        lock (Gate)
        {
            work(_file ??= Open());
        }
    }

    private static void Run(Action<ArchiveLogFile> action) => Queue.RunAsync(() => Use(action));

    private static void Delete(Func<ArchiveLogFile, int> delete) =>
        Run(file => KwdArchiveLogger.Log("删除存档记录: " + delete(file)));

    private static void Find(
        Expression<Func<ArchiveLogTable, bool>> which, int limit, bool oldestFirst, Action<List<ArchiveLogTable>?> callback) =>
        Queue.RunAsync(() =>
        {
            KwdArchiveLogger.Log("---------------------> 进入数据库异步方法");
            List<ArchiveLogTable>? rows = null;
            try
            {
                Use(file => rows = file.Find(which, Math.Max(limit, 0), oldestFirst));
            }
            finally
            {
                callback(rows);
            }
        });
}
