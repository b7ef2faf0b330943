using System.Security.Cryptography;
using com.archive.pb;
using Row = com.archive.pb.Row;

namespace Game.Save;

/// <summary>
/// Speaks with the archive service for one user: encrypts and decrypts, pairs replies with requests, and answers every read once.
/// Requests may come from any thread.
/// </summary>
public sealed class KWDWebSocketManager : SingletonObject<KWDWebSocketManager>, IWebSocketActionListener, IDisposable
{
    private const string LogTag = "<KWDWebSocketManager> ";
    private const float RequestTimeout = 30;
    private const float TimeoutCheckInterval = 5;

    private readonly SentRequests _sent = new();
    private readonly byte[] _aesKey = SecurityHelper.GenerateAesKey();
    private readonly ArchiveAddress? _address;
    private readonly KWDTimer _timeouts;
    private Action<Response, IReadOnlyCollection<long>?>? _receivedMessageAction;
    private IKWDKickOutListener? _kwdKickOffListener;
    private volatile bool _encrypt = true;

    /// <summary>Takes the user and the address from <see cref="AppConfig"/> as it stands.</summary>
    public KWDWebSocketManager()
    {
        _timeouts = new KWDTimer(TimeoutCheckInterval, EndOldRequests, isLoop: true, autoDestroyFollowScene: false);
        try
        {
            _address = new ArchiveAddress(_aesKey);
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            Log.Error($"The archive service cannot be used, because the setting archive.publicKey is not a key: {error.Message}");
        }
    }

    /// <summary>Whose changes may be sent here.</summary>
    public string? UserId { get; } = AppConfig.UserId;

    /// <summary>Closes the connection, and leaves the next one to an instance with a key of its own.</summary>
    public static void CloseWebSocket(Action exitAction)
    {
        KWDWebSocket.Current?.CloseWebSocket();
        Drop();
        exitAction();
    }

    /// <summary>Ends the live instance, if there is one, but not the listeners of its connection.</summary>
    public static void Drop() => SingletonSlot<KWDWebSocketManager>.Empty();

    /// <summary>Connects, in place of any earlier connection; force sends the user's other device out.</summary>
    public void OpenWebSocket(bool forceLogin)
    {
        KwdArchiveLogger.Log($"{LogTag}forceLogin:{forceLogin}");
        OnDisconnected(ArchiveFail.WebSocketClose, "A new connection takes its place.");
        if (_address == null)
        {
            return;
        }

        var socket = KWDWebSocket.GetInstance();
        socket.AddWebSocketActionListener(this);
        KwdArchiveLogger.Log($"{LogTag}url:{_address} ");
        socket.CreateWebSocket(_address, forceLogin);
    }

    /// <summary>The action gets every reply, with the ids of the log rows that its request carried.</summary>
    public void SetReceivedMessageListener(Action<Response, IReadOnlyCollection<long>?> action) => _receivedMessageAction = action;

    public void SetKwdKickOffListener(IKWDKickOutListener listener) => _kwdKickOffListener = listener;

    public void EnableEnCrypt(bool encrypt) => _encrypt = encrypt;

    /// <summary>Sends a batch of changes, unless it is empty; those that do not fit into one message are left for the next.</summary>
    public void SendAddOrUpdateRequest(List<ArchiveLogTable> finalLogs)
    {
        KwdArchiveLogger.Log(() => $"发送的更新数据，数量：{finalLogs.Count}, 数据:{ValueTypeUtil.ListToString(finalLogs)}");
        if (finalLogs.Count > 0)
        {
            Send(MessageLimit.TakeFirst(finalLogs), [], null);
        }
    }

    /// <summary>Reads root paths as they are once the changes have been applied.</summary>
    public void SendGetArchiveRequest(List<ArchiveLogTable> finalLogs, List<string> queryPaths, IKWDGetArchiveListener? listener)
    {
        KwdArchiveLogger.Log(() => $"查询存档本地数据库，数量：{finalLogs.Count}, 数据:{ValueTypeUtil.ListToString(finalLogs)}");
        KwdArchiveLogger.Log(() => "查询存档为:" + ValueTypeUtil.ListToString(queryPaths));
        if (MessageLimit.TakeFirst(finalLogs).Count == finalLogs.Count)
        {
            Send(finalLogs, queryPaths, listener);
        }
        else
        {
            const string reason = "The changes that have to be sent first do not fit into one message.";
            Guard.Run(() => listener?.OnGetArchiveFail(ArchiveFail.UnknownError, reason), listener);
        }
    }

    public void OnOpen()
    {
        KwdArchiveLogger.Log($"{LogTag} 连接成功");
        SendState.WsConnectSuccess = true;
    }

    public void OnMessageReceived(byte[] data)
    {
        KwdArchiveLogger.Log($"{LogTag}收到二进制数据的长度: {data.Length}");
        Response response;
        try
        {
            var message = _encrypt ? SecurityHelper.AesDecrypt(_aesKey, data) : data;
            response = ProtoCodec.TryDecode<Response>(message, out var read) ? read : throw new FormatException("This is no message.");
        }
        catch (Exception error) when (error is FormatException or CryptographicException)
        {
            // Whose reply it was is not known, so none is waited for any longer.
            KwdArchiveLogger.Log($"处理数据异常：{error}");
            _sent.End(static _ => true, ArchiveFail.UnknownError, error.Message);
            return;
        }

        KwdArchiveLogger.Log(() => $"{LogTag}解密之后的数据:{response}");
        HandleResponse(response);
    }

    public void OnClosed(int code, string message)
    {
        KwdArchiveLogger.Log($"{LogTag} 关闭: {message}");
        OnDisconnected(ArchiveFail.WebSocketClose, message);
    }

    public void OnError(int code, string ex)
    {
        KwdArchiveLogger.Log($"{LogTag} 异常: {ex}");
        OnDisconnected(ArchiveFail.WebSocketError, ex);
        if (code == ArchiveService.UserIsElsewhere)
        {
            KWDWebSocket.Current?.StopReconnect();
            _kwdKickOffListener?.OnUseAlreadyLogin();
        }
    }

    public void Dispose()
    {
        _sent.Close();
        _timeouts.Remove();
        KWDWebSocket.Current?.RemoveWebSocketActionListener(this);
        OnDisconnected(ArchiveFail.WebSocketClose, "The archive has been closed.");
    }

    private static Row ToRow(ArchiveLogTable log)
    {
        var row = new Row { key = log.Path, type = OperateType.DELETE, dataType = ValueTypeUtil.ValueTypeDoPbDataType(log.ValueType) };
        if (log is { OperationType: KwdModelConstant.MODEL_DATA_ADD, Value: { } value })
        {
            (row.type, row.data) = (OperateType.SAVE, value);
        }

        return row;
    }

    private void Send(List<ArchiveLogTable> logs, List<string> paths, IKWDGetArchiveListener? reader)
    {
        var sent = new SentRequest([.. logs.Select(log => log.Id)], paths, reader);
        if (KWDWebSocket.Current is not { } socket || _sent.Add(sent) is not { } request)
        {
            sent.Fail(ArchiveFail.WebSocketClose, "WebSocket is null");
            return;
        }

        try
        {
            request.row.AddRange(logs.Select(ToRow));
            request.row.AddRange(paths.Select(path => new Row { key = path, type = OperateType.READ }));
            KwdArchiveLogger.Log(() => $"{(paths.Count > 0 ? "请求的查询存档数据为" : "请求的更新数据为")}:{request}");
            if (socket.WsIsOpen())
            {
                var message = request.ToByteArray();
                socket.SendBinaryData(_encrypt ? SecurityHelper.AesEncryptToByteArray(_aesKey, message) : message);
            }
            else
            {
                _sent.End(it => it == sent, ArchiveFail.WebSocketClose, "WebSocket连接已关闭");
            }
        }
        catch (Exception error)
        {
            KwdArchiveLogger.LogError(error.Message);
            _sent.End(it => it == sent, ArchiveFail.ParameterError, error.Message);
        }
    }

    private void HandleResponse(Response response)
    {
        if (response.type == OperateType.OUT)
        {
            KWDWebSocket.Current?.StopReconnect();
            _kwdKickOffListener?.OnKickOut();
            return;
        }

        var request = _sent.Take(response);
        request?.Answer(response);
        _receivedMessageAction?.Invoke(response, request?.RowIds);
    }

    private void OnDisconnected(ArchiveFail archiveFail, string errorMsg)
    {
        SendState.WsConnectSuccess = false;
        _sent.End(static _ => true, archiveFail, errorMsg);
    }

    private void EndOldRequests() => _sent.End(
        static request => Time.RealTime - request.SentAt >= RequestTimeout,
        ArchiveFail.WebSocketError,
        "The archive service has not answered.");
}
