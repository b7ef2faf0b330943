/*
 * Runs one websocket as a strict sequence: receive a whole message, decrypt and decode it, pass it
 * to the answer delegate, encrypt and send the reply, then receive again. SendOut may come from
 * another request's thread, so it only sets a signal that the loop in Serve watches while it waits
 * for a message. The loop thus does the sending itself, and no two sends overlap. A broken socket,
 * a stopping server or a lapsed wait leaves Serve as an exception for its caller to handle.
 */
using System.Diagnostics.CodeAnalysis;
using System.Net.WebSockets;
using System.Security.Cryptography;
using com.archive.pb;

namespace Server.Archive;

/// <summary>One device's connection: decrypts each request, has it answered and encrypts the reply.</summary>
public sealed class ArchiveConnection(long userId, string deviceId, byte[] key, Func<Request, Response> answer)
{
    private static readonly TimeSpan ClosePatience = TimeSpan.FromSeconds(5);

    /// <summary>
    /// ArchiveConnections calls SendOut inside its lock. Without this option the rest of Serve
    /// could run right there, under that lock.
    /// </summary>
    private readonly TaskCompletionSource _sentOut = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public long UserId { get; } = userId;

    public string DeviceId { get; } = deviceId;

    /// <summary>Tells the device that another has taken its place, and ends the connection.</summary>
    public void SendOut() => _sentOut.TrySetResult();

    /// <summary>Ends with the connection.</summary>
    public async Task Serve(WebSocket socket, CancellationToken stopping)
    {
        while (true)
        {
            var receiving = Receive(socket, stopping);
            // When both are done the signal wins, as WhenAny looks at its tasks in order; a
            // request that came in at that moment goes unanswered.
            if (await Task.WhenAny(_sentOut.Task, receiving) == _sentOut.Task)
            {
                await Send(socket, new Response { type = OperateType.OUT }, stopping);
                await socket.CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "Taken over by another device.", stopping);
                // The receive begun above is still pending and picks up the device's closing
                // frame. A device that stays silent for five seconds ends this with a
                // TimeoutException.
                await receiving.WaitAsync(ClosePatience, stopping);
                return;
            }

            // Receive has already closed the socket when it returns null.
            if (await receiving is not { } frame)
            {
                return;
            }

            if (!TryRead(frame, out var request))
            {
                await socket.CloseAsync(WebSocketCloseStatus.PolicyViolation, "The message cannot be read.", stopping);
                return;
            }

            await Send(socket, answer(request), stopping);
        }
    }

    // The whole message, or null when the connection is being closed.
    private static async Task<byte[]?> Receive(WebSocket socket, CancellationToken stopping)
    {
        var chunk = new byte[16 * 1024];
        using var message = new MemoryStream();
        while (true)
        {
            var part = await socket.ReceiveAsync(chunk, stopping);
            if (part.MessageType == WebSocketMessageType.Close)
            {
                await socket.CloseAsync(WebSocketCloseStatus.NormalClosure, null, stopping);
                return null;
            }

            message.Write(chunk, 0, part.Count);
            // Checked after each chunk, so an oversized message is dropped at most 16 KiB past the
            // limit.
            if (message.Length > ArchiveService.MaxMessageBytes)
            {
                await socket.CloseAsync(WebSocketCloseStatus.MessageTooBig, "The message is too large.", stopping);
                return null;
            }

            if (part.EndOfMessage)
            {
                return message.ToArray();
            }
        }
    }

    private bool TryRead(byte[] frame, [NotNullWhen(true)] out Request? request)
    {
        try
        {
            return ProtoCodec.TryDecode(SecurityHelper.AesDecrypt(key, frame), out request);
        }
        catch (CryptographicException)
        {
            request = null;
            return false;
        }
    }

    private Task Send(WebSocket socket, Response response, CancellationToken stopping) => socket.SendAsync(
        SecurityHelper.AesEncryptToByteArray(key, response.ToByteArray())!, WebSocketMessageType.Binary, endOfMessage: true, stopping);
}
