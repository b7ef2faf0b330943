/*
 * Holds the one websocket to the archive service and passes its events on to the listeners.
 * CreateWebSocket remembers the address and the force flag, then opens a client whose handlers
 * InitHandle has attached. When the client closes or fails, or opening it throws, ReConnect waits
 * five seconds and calls CreateWebSocket again with what was remembered. StopReconnect breaks this
 * cycle until the next CreateWebSocket.
 */
using System.Collections;

namespace Game.Save;

/// <summary>Owns the websocket: connects again after a loss, and tells its listeners what happens.</summary>
public sealed class KWDWebSocket : Component
{
    private const string LogTag = "<KWDWebSocket>";
    private const float ReConnectWaitTime = 5;

    private static readonly TimeSpan PingInterval = TimeSpan.FromSeconds(10);

    private readonly List<IWebSocketActionListener> _webSocketActions = [];
    /// <summary>
    /// Volatile because requests, which read it through WsIsOpen and SendBinaryData, may come from
    /// any thread.
    /// </summary>
    private volatile WebSocketClient? _webSocket;
    private ArchiveAddress? _address;
    private Routine? _reconnecting;
    private bool _force;
    private bool _stopReconnect;

    /// <summary>The connection object, if there is one.</summary>
    public static KWDWebSocket? Current { get; private set; }

    public static KWDWebSocket GetInstance() => Current ??= new Node(nameof(KWDWebSocket)).Add<KWDWebSocket>();

    /// <summary>Connects in place of any earlier connection; force sends the user's other device out.</summary>
    public void CreateWebSocket(ArchiveAddress address, bool force)
    {
        (_address, _force, _stopReconnect) = (address, force, false);
        // A reconnect still waiting would later replace the connection made here.
        _reconnecting?.Stop();
        Drop();
        try
        {
            // A proof serves for one attempt, so each reconnect asks for a new one too.
            var client = new WebSocketClient(PingInterval, address.Prove());
            // The handlers go on before Open, so that no early event is missed.
            InitHandle(client);
            client.Open(address.With(force));
            _webSocket = client;
        }
        catch (Exception error)
        {
            KwdArchiveLogger.LogError($"{LogTag}连接异常:{error.Message}");
            ReConnect();
        }
    }

    public void StopReconnect()
    {
        // The flag covers a loss that is still to come, and the Stop a wait that is already
        // running.
        _stopReconnect = true;
        _reconnecting?.Stop();
    }

    /// <summary>Closes the connection for good and forgets the listeners.</summary>
    public void CloseWebSocket()
    {
        Log.Info("ExitArchive WS调用强制关闭");
        // Reconnecting is stopped and the listeners are removed before the drop, so an event
        // raised by it can neither start an attempt nor reach a listener.
        StopReconnect();
        _webSocketActions.Clear();
        Drop();
    }

    public void SendBinaryData(byte[]? msg)
    {
        // A message that is null or empty, or comes while the socket is not open, is dropped
        // without a word; callers that need to know ask WsIsOpen first.
        if (msg is { Length: > 0 } && WsIsOpen())
        {
            _webSocket?.Send(msg);
        }
    }

    public bool WsIsOpen() => _webSocket is { IsOpen: true };

    public void AddWebSocketActionListener(IWebSocketActionListener? listener)
    {
        // The manager adds itself at each opening; listed twice, it would handle each message
        // twice.
        if (listener != null && !_webSocketActions.Contains(listener))
        {
            _webSocketActions.Add(listener);
        }
    }

    public void RemoveWebSocketActionListener(IWebSocketActionListener listener) => _webSocketActions.Remove(listener);

    protected override void OnQuit() => KWDDBStorage.Finish();

    protected override void OnDestroy()
    {
        Drop();
        // Lets the next GetInstance build a new node.
        Current = null;
    }

    private void InitHandle(WebSocketClient client)
    {
        client.Opened += () =>
        {
            KwdArchiveLogger.Log($"{LogTag}连接成功");
            // Forcing again after a loss would send out a device that has come since.
            _force = false;
            Tell(static listener => listener.OnOpen());
        };
        client.TextReceived += message =>
        {
            KwdArchiveLogger.Log($"{LogTag}收到信息：{message}");
            Tell(listener => listener.OnMessageReceived(message));
        };
        client.BinaryReceived += data =>
        {
            KwdArchiveLogger.Log($"{LogTag}收到二进制数据长度：{data.Length}");
            Tell(listener => listener.OnMessageReceived(data));
        };
        client.Closed += (code, message) =>
        {
            KwdArchiveLogger.Log($"{LogTag}关闭连接:{message}");
            _webSocket = null;
            // Scheduled before the listeners are told, because one of them may call StopReconnect
            // in answer, which must find the routine to stop it.
            ReConnect();
            Tell(listener => listener.OnClosed(code, message));
        };
        client.Failed += error =>
        {
            KwdArchiveLogger.Log($"{LogTag}连接异常:{error}");
            _webSocket = null;
            ReConnect();
            // Listeners get -1 when the client has no status code, and otherwise the code itself,
            // by which the manager recognises a login elsewhere.
            var status = client.StatusCode == 0 ? -1 : client.StatusCode;
            Tell(listener => listener.OnError(status, error));
        };
    }

    private void ReConnect()
    {
        // Restarts the wait, so that two events in a row lead to one attempt.
        _reconnecting?.Stop();
        _reconnecting = Node.StartRoutine(ReConnectLater());
    }

    private IEnumerator ReConnectLater()
    {
        // Checked before the wait and again after it, since the flag may be set in between.
        if (!_stopReconnect)
        {
            KwdArchiveLogger.Log($"{LogTag}正在重连websocket");
            yield return Wait.RealSeconds(ReConnectWaitTime);
        }

        if (_stopReconnect)
        {
            KwdArchiveLogger.Log($"{LogTag}关闭重新连接");
        }
        else
        {
            // The force flag is still set if no connection has opened since it was given, so a
            // forced login that failed is forced again.
            CreateWebSocket(_address!, _force);
        }
    }

    private void Drop()
    {
        _webSocket?.Dispose();
        _webSocket = null;
    }

    // A copy, because a listener may take itself off.
    private void Tell(Action<IWebSocketActionListener> call)
    {
        foreach (var listener in _webSocketActions.ToArray())
        {
            Guard.Run(call, listener, listener);
        }
    }
}
