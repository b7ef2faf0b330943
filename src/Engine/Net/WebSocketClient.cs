using System.Net.WebSockets;
using System.Text;
using Channels = System.Threading.Channels;
using Headers = System.Collections.Generic.IEnumerable<System.Collections.Generic.KeyValuePair<string, string>>;

namespace Engine.Net;

/// <summary>One websocket connection. Its events come on the main thread, one at a time; any thread may send.</summary>
public sealed class WebSocketClient : IDisposable
{
    private const int ChunkBytes = 16 * 1024;

    private static readonly TimeSpan ClosePatience = TimeSpan.FromSeconds(5);

    private readonly ClientWebSocket _socket = new();
    private readonly CancellationTokenSource _abandon = new();
    private readonly Channels.Channel<byte[]> _outgoing = Channels.Channel.CreateUnbounded<byte[]>(new() { SingleReader = true });

    private volatile bool _isDisposed;

    /// <summary>Pings at the interval, and takes a server that does not answer them for gone.</summary>
    public WebSocketClient(TimeSpan pingInterval, Headers? headers = null)
    {
        _socket.Options.KeepAliveInterval = _socket.Options.KeepAliveTimeout = pingInterval;
        _socket.Options.CollectHttpResponseDetails = true;
        foreach (var (name, value) in headers ?? [])
        {
            _socket.Options.SetRequestHeader(name, value);
        }
    }

    public event Action? Opened;

    public event Action<string>? TextReceived;

    public event Action<byte[]>? BinaryReceived;

    /// <summary>Says with which code and reason the server has closed the connection.</summary>
    public event Action<int, string>? Closed;

    /// <summary>Says why the connection could not be opened or was lost.</summary>
    public event Action<string>? Failed;

    public bool IsOpen => !_isDisposed && _socket.State == WebSocketState.Open;

    /// <summary>The HTTP status with which the server met the connection, or 0 when it has not answered.</summary>
    public int StatusCode => (int)_socket.HttpStatusCode;

    /// <summary>Starts to connect; an address that cannot be one throws.</summary>
    public void Open(string url)
    {
        var address = new Uri(url);
        if (address.IsLoopback)
        {
            // A system proxy cannot reach this machine's own ports.
            _socket.Options.Proxy = null;
        }

        _ = Task.Run(() => Run(address));
    }

    public void Send(byte[] message) => _outgoing.Writer.TryWrite(message);

    /// <summary>Closes the connection in good order, in the background; no event follows.</summary>
    public void Dispose()
    {
        if (!_isDisposed)
        {
            _isDisposed = true;
            _outgoing.Writer.TryComplete();
            _abandon.CancelAfter(_socket.State == WebSocketState.Open ? ClosePatience : TimeSpan.Zero);
        }
    }

    private async Task Run(Uri address)
    {
        try
        {
            await _socket.ConnectAsync(address, _abandon.Token).ConfigureAwait(false);
            Raise(() => Opened?.Invoke());
            var sending = SendAll();
            await ReceiveAll().ConfigureAwait(false);
            _outgoing.Writer.TryComplete();
            await sending.ConfigureAwait(false);
            Raise(() => Closed?.Invoke((int)(_socket.CloseStatus ?? 0), _socket.CloseStatusDescription ?? ""));
        }
        catch (Exception error)
        {
            Raise(() => Failed?.Invoke(error.Message));
        }
        finally
        {
            _socket.Dispose();
        }
    }

    // Sends until there is nothing more to come, and then says so to the server.
    private async Task SendAll()
    {
        try
        {
            await foreach (var message in _outgoing.Reader.ReadAllAsync(_abandon.Token).ConfigureAwait(false))
            {
                await _socket.SendAsync(message, WebSocketMessageType.Binary, endOfMessage: true, _abandon.Token).ConfigureAwait(false);
            }

            await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, _abandon.Token).ConfigureAwait(false);
        }
        catch (Exception)
        {
            // The receiving side then fails too, and reports it.
            _socket.Abort();
        }
    }

    private async Task ReceiveAll()
    {
        var chunk = new byte[ChunkBytes];
        using var message = new MemoryStream();
        while (true)
        {
            var part = await _socket.ReceiveAsync(chunk, _abandon.Token).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                return;
            }

            message.Write(chunk, 0, part.Count);
            if (part.EndOfMessage)
            {
                Receive(message.ToArray(), part.MessageType);
                message.SetLength(0);
            }
        }
    }

    private void Receive(byte[] message, WebSocketMessageType type) => Raise(() =>
    {
        if (type == WebSocketMessageType.Text)
        {
            TextReceived?.Invoke(Encoding.UTF8.GetString(message));
        }
        else
        {
            BinaryReceived?.Invoke(message);
        }
    });

    private void Raise(Action happening) => Stage.Post(() =>
    {
        if (!_isDisposed)
        {
            happening();
        }
    });
}
