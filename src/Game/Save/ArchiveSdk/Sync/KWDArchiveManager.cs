/*
 * Records model changes in a log under the current user's id and uploads them in batches. A change
 * comes from the model observer or a direct call, InsertArchiveLogForString writes it, and
 * NotifySendData then tries to start a batch. SendState lets one batch through at a time;
 * GetArchiveLogs reads it, drops superseded rows and sends the rest. A successful answer deletes
 * the acknowledged rows and starts the next batch, while a timer tries again every LoopTime
 * seconds as long as the connection is open.
 */
using com.archive.pb;

namespace Game.Save;

/// <summary>
/// Writes every change to the log on the device, and sends the log to the archive service in batches, one at a time. A change is in the
/// log until the service has acknowledged it. For the main thread.
/// </summary>
public sealed class KWDArchiveManager
    : CSingleton<KWDArchiveManager>, IKWDModelObserver, IKWDKickOutListener, IWebSocketActionListener
{
    private const float LoopTime = 5;
    private const int ReportMaxNumber = 50;

    private readonly KWDDBStorage _dbStorage = new();
    private KWDTimer? _kwdTimer;
    private IKWDKickOutListener? _kwdKickOffListener;

    /// <summary>Connects for the user of <see cref="AppConfig"/>, in place of any earlier one.</summary>
    public void Init()
    {
        KWDWebSocketManager.Drop();
        var connection = KWDWebSocketManager.GetInstance();
        connection.OpenWebSocket(forceLogin: false);
        connection.SetKwdKickOffListener(this);
        // Comes after OpenWebSocket, because the call has no effect while KWDWebSocket.Current is
        // null, and OnOpen would then not start the timer.
        AddWebSocketListener(this);
        connection.SetReceivedMessageListener(OnRequestAnswered);
    }

    public void SetIsListenModelValueChange(bool isListen)
    {
        if (isListen)
        {
            KWDModelObserverManager.Instance.AddKwdModelObserver(this);
        }
        else
        {
            KWDModelObserverManager.Instance.RemoveKwdModelObserver(this);
        }
    }

    /// <summary>Does nothing while there is no connection.</summary>
    public void AddWebSocketListener(IWebSocketActionListener listener) => KWDWebSocket.Current?.AddWebSocketActionListener(listener);

    public void RemoveWebSocketListener(IWebSocketActionListener listener) => KWDWebSocket.Current?.RemoveWebSocketActionListener(listener);

    public void SetIKwdKickOffListener(IKWDKickOutListener? listener) => _kwdKickOffListener = listener;

    public void AddOrUpdateArchive(IEnumerable<KWDArchiveItem> items)
    {
        foreach (var item in items)
        {
            InsertArchiveLog(item.path, item.value);
        }

        NotifySendData();
    }

    public void DeleteArchive(IEnumerable<string> paths)
    {
        foreach (var path in paths)
        {
            InsertArchiveLogForString(KwdModelConstant.MODEL_DATA_DELETE, path, null, null);
        }

        NotifySendData();
    }

    public void DeleteCurrentUserLocalDbData() => _dbStorage.DeleteArchiveLog(AppConfig.UserId);

    public void TickOutOtherDevicesUser() => KWDWebSocketManager.GetInstance().OpenWebSocket(forceLogin: true);

    /// <summary>Reads root paths, with every change that waits applied first.</summary>
    public void GetArchive(List<string> paths, IKWDGetArchiveListener? callback)
    {
        var connection = KWDWebSocketManager.GetInstance();
        // There is no row limit here, unlike in GetArchiveLogs: the answer has to reflect every
        // waiting change, not just the first 50. If the log cannot be read, the request fails
        // rather than return data that lacks them.
        _dbStorage.QueryArchiveLog(connection.UserId, rows =>
        {
            if (rows == null)
            {
                callback?.OnGetArchiveFail(ArchiveFail.UnknownError, "The changes on this device cannot be read.");
            }
            else
            {
                connection.SendGetArchiveRequest(FilterArchiveLogRepeatingPath(rows), paths, callback);
            }
        });
    }

    public void ExitArchive(Action exitAction)
    {
        // Cleared first, so that InsertArchiveLogForString drops any change that still arrives
        // during the shutdown.
        AppConfig.UserId = null;
        StopLoop();
        SetIsListenModelValueChange(false);
        KWDWebSocketManager.CloseWebSocket(exitAction);
    }

    public void AddOrUpdate(string path, string variableType, string oldValue, string? newValue)
    {
        if (newValue == null)
        {
            Delete(path, variableType, oldValue, null);
            return;
        }

        LogChange(path, variableType, oldValue, newValue);
        InsertArchiveLogForString(KwdModelConstant.MODEL_DATA_ADD, path, newValue, variableType);
        NotifySendData();
    }

    public void Delete(string path, string variableType, string oldValue, string? newValue)
    {
        LogChange(path, variableType, oldValue, newValue);
        InsertArchiveLogForString(KwdModelConstant.MODEL_DATA_DELETE, path, newValue, variableType);
        NotifySendData();
    }

    public void OnUseAlreadyLogin()
    {
        KwdArchiveLogger.Log("控制层<OnUseAlreadyLogin>");
        StopLoop();
        _kwdKickOffListener?.OnUseAlreadyLogin();
    }

    public void OnKickOut()
    {
        StopLoop();
        _kwdKickOffListener?.OnKickOut();
    }

    public void OnOpen()
    {
        KwdArchiveLogger.Log("轮询器恢复执行");
        // One timer serves all connections: the first opening creates it and later ones resume it,
        // so reconnecting does not pile up timers.
        if (_kwdTimer == null)
        {
            StartLoop();
        }
        else
        {
            _kwdTimer.Resume();
        }
    }

    public void OnClosed(int code, string message) => PauseLoop();

    public void OnError(int code, string ex) => PauseLoop();

    private static void LogChange(string path, string variableType, string oldValue, string? newValue) =>
        KwdArchiveLogger.Log($"收到   类型为：  {variableType}     {path}   旧值：{oldValue}   新值：{newValue}");

    private void PauseLoop()
    {
        KwdArchiveLogger.Log("轮询器暂停执行");
        StopLoop();
    }

    private void StartLoop() => _kwdTimer = new KWDTimer(LoopTime, OnLoop, isLoop: true, autoDestroyFollowScene: false);

    /// <summary>
    /// Pauses and keeps the timer, since a removed one is done for good and Resume could not revive
    /// it.
    /// </summary>
    private void StopLoop() => _kwdTimer?.Pause();

    /// <summary>
    /// Catches what the direct calls leave behind: changes that came while a batch was under way,
    /// and rows whose request was not answered with success.
    /// </summary>
    private void OnLoop()
    {
        KwdArchiveLogger.Log("轮询器执行。。。");
        NotifySendData();
    }

    private void InsertArchiveLog(string path, object? value)
    {
        var valueType = ValueTypeUtil.GetDBValueType(value);
        if (value == null)
        {
            KwdArchiveLogger.LogError($"path:{path}值是null无法确定是string还是object类型，请调用删除操作");
            return;
        }

        // Arrays and generic lists both get this name, so an int[] is refused, while a dictionary
        // goes on as JSON.
        if (valueType == ValueTypeUtil.List)
        {
            KwdArchiveLogger.LogError($"path:{path}不支持List类型，请使用KwdList");
            return;
        }

        // Serializing can throw; the catch keeps one bad item from stopping the rest of the loop
        // in AddOrUpdateArchive.
        try
        {
            // An enum member with the number 2, say, is logged as the text 2 with the type enum.
            InsertArchiveLogForString(KwdModelConstant.MODEL_DATA_ADD, path, ValueTypeUtil.ToDBText(value, valueType), valueType);
        }
        catch (Exception error)
        {
            KwdArchiveLogger.LogError($"InsertArchiveLog path:{path} 异常：{error}");
        }
    }

    private void InsertArchiveLogForString(int operationType, string path, string? value, string? valueType)
    {
        // A change between two logins is nobody's.
        if (string.IsNullOrEmpty(AppConfig.UserId))
        {
            return;
        }

        // The service would refuse it for ever, and every later change would wait behind it.
        if (!MessageLimit.Allows(path, value))
        {
            Log.Error($"A change is not archived, because its value is too large or its path too deep: {path}");
            return;
        }

        _dbStorage.InsertArchiveLog(operationType, AppConfig.UserId, path, value, valueType);
    }

    private void NotifySendData()
    {
        // On success this has set ReadingDB, which GetArchiveLogs must clear again. On failure
        // nothing is lost, as logged changes wait for a later batch.
        if (SendState.TryStartReading())
        {
            GetArchiveLogs();
        }
        else
        {
            KwdArchiveLogger.Log("有数据没有处理完毕，等待下一次机制");
        }
    }

    private void GetArchiveLogs()
    {
        KwdArchiveLogger.Log("---------------------> 调用查数据库");
        var connection = KWDWebSocketManager.GetInstance();
        _dbStorage.QueryArchiveLog(connection.UserId, ReportMaxNumber, rows =>
        {
            KwdArchiveLogger.Log("---------------------> 数据库回调");
            try
            {
                connection.SendAddOrUpdateRequest(FilterArchiveLogRepeatingPath(rows ?? []));
            }
            finally
            {
                // Cleared even if filtering or sending throws, or TryStartReading would keep
                // failing and uploads would stop. It comes after the send, so no second read
                // starts while this batch is being handed over.
                SendState.ReadingDB = false;
            }
        });
    }

    private void OnRequestAnswered(Response response, IReadOnlyCollection<long>? rowIds)
    {
        KwdArchiveLogger.Log(response.code);
        // Rows are deleted before the next read, which would otherwise fetch them again. After any
        // other code they stay in the log for a later batch.
        if (response.code == Response.Success)
        {
            _dbStorage.DeleteArchiveLog(rowIds);
            NotifySendData();
        }
    }

    /// <summary>Leaves out, and deletes, the rows that a newer change at the same path or above it has made pointless.</summary>
    private List<ArchiveLogTable> FilterArchiveLogRepeatingPath(List<ArchiveLogTable> rows)
    {
        KwdArchiveLogger.Log(() => $"查询数据库操作日志过滤前数据:{rows.Count}:{ValueTypeUtil.ListToString(rows)}");
        // Rows must come oldest first, as Part walks them from the end. With a.b, a.c and then a,
        // only a is kept and the ids of the other two are deleted; ab would stay, since paths are
        // cut at dots.
        var (kept, superseded) = SupersededChanges.Part(rows);
        _dbStorage.DeleteArchiveLog(superseded);
        KwdArchiveLogger.Log(() => $"查询数据库操作日志过滤后的数据{kept.Count}:{ValueTypeUtil.ListToString(kept)}");
        return kept;
    }
}
