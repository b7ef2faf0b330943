/*
 * Hosts a small Kestrel server whose WebSocket endpoint decrypts and decodes each request, queues
 * it for the test to inspect and sends back whatever the Answer delegate returns. Serve runs on
 * the server's threads and publishes the current socket and its AES key in volatile fields. The
 * test's thread uses them to push replies, raw frames, text or a close at a moment of its
 * choosing. Refusal, Encrypted and Answer can be changed between steps of a test, as they are read
 * anew for each connection or message.
 */
using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Security.Cryptography;
using com.archive.pb;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.Http;

namespace Game.Tests;

/// <summary>An archive service on a loopback port that notes what it is asked and answers as the test says.</summary>
public sealed class ScriptedArchiveService : IDisposable
{
    private static readonly TimeSpan ConnectionTimeout = TimeSpan.FromSeconds(30);

    /// <summary>
    /// One key pair serves all instances in the process, so it is generated only once.
    /// </summary>
    private static readonly string PrivateKey = SecurityHelper.GenerateKey(2048)[0];

    private readonly WebApplication _app;
    private volatile WebSocket? _socket;
    private volatile byte[] _key = [];

    public ScriptedArchiveService()
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.WebHost.UseKestrelCore().UseUrls("http://127.0.0.1:0");
        _app = builder.Build();
        _app.UseWebSockets();
        _app.Run(Serve);
        // The server must be running before Url is read, because port 0 becomes a real port only
        // on start.
        _app.StartAsync().Wait();
        using var rsa = RSA.Create();
        rsa.FromXmlString(PrivateKey);
        // The key is held as XML, whereas clients get the public half as Base64 of its
        // SubjectPublicKeyInfo form.
        PublicKey = Convert.ToBase64String(rsa.ExportSubjectPublicKeyInfo());
    }

    public string PublicKey { get; }

    public string Url => $"ws{_app.Urls.First()[4..]}{ArchiveService.SocketPath}";

    /// <summary>The query of every attempt to connect.</summary>
    public ConcurrentQueue<IQueryCollection> Queries { get; } = [];

    public ConcurrentQueue<Request> Requests { get; } = [];

    /// <summary>The HTTP status that refuses connections; 0 lets them in.</summary>
    public int Refusal { get; set; }

    /// <summary>Whether frames are encrypted.</summary>
    public bool Encrypted { get; set; } = true;

    /// <summary>Gives the reply to a request, or null for silence.</summary>
    public Func<Request, Response?> Answer { get; set; } = request => Reply(request);

    /// <summary>The newest connection, which the client may know of a moment before this side does.</summary>
    private WebSocket Socket
    {
        get
        {
            // Blocks the test's thread until Serve has accepted a connection, and fails the test
            // after 30 seconds without one.
            Assert.True(SpinWait.SpinUntil(() => _socket is not null, ConnectionTimeout), "Nobody has connected.");
            return _socket!;
        }
    }

    /// <summary>
    /// Echoes the request's id so that the client can match the reply. A single READ row is enough
    /// to make the whole reply a READ; otherwise it is a SAVE.
    /// </summary>
    public static Response Reply(Request request, string code = Response.Success, string data = "") => new()
    {
        id = request.id,
        code = code,
        data = data,
        type = request.row.Exists(row => row.type == OperateType.READ) ? OperateType.READ : OperateType.SAVE,
    };

    public void Send(Response response) => SendFrame(Encrypted
        ? SecurityHelper.AesEncryptToByteArray(_key, response.ToByteArray())!
        : response.ToByteArray());

    /// <summary>
    /// Sends the bytes as they are, without encoding or encryption, so a test can also send frames
    /// that the client cannot read.
    /// </summary>
    public void SendFrame(byte[] frame) => Socket.SendAsync(frame, WebSocketMessageType.Binary, true, default).Wait();

    public void SendText(string text) =>
        Socket.SendAsync(System.Text.Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default).Wait();

    /// <summary>
    /// Sends the close frame without waiting for the client's own.
    /// </summary>
    public void Close(string reason) => Socket.CloseOutputAsync(WebSocketCloseStatus.EndpointUnavailable, reason, default).Wait();

    public void Dispose()
    {
        // Serve waits in ReceiveAsync without a time limit; aborting the socket ends that wait, so
        // that the server can stop.
        _socket?.Abort();
        _app.StopAsync().Wait();
        _app.DisposeAsync().AsTask().Wait();
    }

    private async Task Serve(HttpContext context)
    {
        // Noted before the refusal, so that refused attempts can be counted too.
        Queries.Enqueue(context.Request.Query);
        if (Refusal > 0)
        {
            context.Response.StatusCode = Refusal;
            return;
        }

        // Cleared before the key changes, so that a sender waits for the new socket and does not
        // pair the old one with the new key.
        _socket = null;
        // The client chooses the AES key and sends it in the query, encrypted with the public key.
        _key = SecurityHelper.RsaDecrypt(PrivateKey, context.Request.Query["aes_key"]!);
        using var socket = _socket = await context.WebSockets.AcceptWebSocketAsync();
        var frame = new byte[1024 * 1024];
        try
        {
            // Each receive is decoded as one complete request, so a request has to arrive in one
            // piece of at most 1 MiB. A close frame ends the loop.
            while (await socket.ReceiveAsync(frame.AsMemory(), default) is { MessageType: not WebSocketMessageType.Close } part)
            {
                var message = Encrypted ? SecurityHelper.AesDecrypt(_key, frame[..part.Count]) : frame[..part.Count];
                Assert.True(ProtoCodec.TryDecode<Request>(message, out var request));
                Requests.Enqueue(request);
                if (Answer(request) is { } response)
                {
                    Send(response);
                }
            }
        }
        catch (WebSocketException)
        {
            // The client or the test has hung up.
        }
    }
}
