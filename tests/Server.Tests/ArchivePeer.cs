using System.Net.WebSockets;
using com.archive.pb;
using Row = com.archive.pb.Row;

namespace Server.Tests;

/// <summary>One device on the archive service's websocket, speaking as the client does but without its log.</summary>
public sealed class ArchivePeer : IDisposable
{
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    private readonly ClientWebSocket _socket = new() { Options = { CollectHttpResponseDetails = true } };
    private readonly byte[] _key = SecurityHelper.GenerateAesKey();
    private int _requests;

    /// <summary>The HTTP status with which the server met the device: 101 when it was admitted.</summary>
    public int Status => (int)_socket.HttpStatusCode;

    public string? CloseReason => _socket.CloseStatusDescription;

    /// <param name="address">The server, beginning with "http".</param>
    /// <param name="publicKey">The server's, or any other text in its place.</param>
    /// <param name="prove">Makes the session proof for a name and a signature.</param>
    public static async Task<ArchivePeer> Connect(
        string address, string publicKey, string userId, Func<string, string, string> prove, string device = "phone", bool force = false)
    {
        var peer = new ArchivePeer();
        var wrapped = SecurityHelper.RsaEncrypt(SecurityHelper.RsaPublicKeyDoXml(publicKey), peer._key);
        var sign = ArchiveService.Sign(["1", userId, device, AppSettings.Get("archive.token")]);
        var query =
            $"app_id=1&id={userId}&device_id={device}&sign={sign}&app_ver=1&aes_key={Uri.EscapeDataString(wrapped)}&is_force={force}";
        peer._socket.Options.SetRequestHeader(SessionProof.Header, prove(ArchiveService.ProofName, sign));
        try
        {
            await peer._socket.ConnectAsync(new Uri($"ws{address[4..]}{ArchiveService.SocketPath}?{query}"), default).WaitAsync(Patience);
        }
        catch (WebSocketException) when (peer.Status > 0)
        {
            // The status tells.
        }

        return peer;
    }

    public static Row Save(string path, string text, DataType type = DataType.Object) =>
        new() { key = path, data = text, type = OperateType.SAVE, dataType = type };

    public static Row Delete(string path) => new() { key = path, type = OperateType.DELETE };

    public static Row Read(string root) => new() { key = root, type = OperateType.READ };

    public async Task<Response> Ask(params Row[] rows)
    {
        var request = new Request { id = $"{++_requests}" };
        request.row.AddRange(rows);
        await SendFrame(SecurityHelper.AesEncryptToByteArray(_key, request.ToByteArray())!);
        return await Receive() ?? throw new InvalidOperationException($"The server hung up: {CloseReason}");
    }

    public Task SendFrame(byte[] frame) => _socket.SendAsync(frame, WebSocketMessageType.Binary, true, default);

    /// <summary>The next message, or null once the server has closed the connection.</summary>
    public async Task<Response?> Receive()
    {
        using var frame = new MemoryStream();
        var chunk = new byte[64 * 1024];
        while (true)
        {
            var part = await _socket.ReceiveAsync(chunk, default).WaitAsync(Patience);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await _socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, null, default);
                return null;
            }

            frame.Write(chunk, 0, part.Count);
            if (part.EndOfMessage)
            {
                return ProtoCodec.TryDecode<Response>(SecurityHelper.AesDecrypt(_key, frame.ToArray()), out var response) ? response : null;
            }
        }
    }

    public void Dispose() => _socket.Dispose();
}
