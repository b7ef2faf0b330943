/*
 * Runs web requests against files, a local server and a handler that never answers. The work goes
 * on in the background, but its result shows only when the host steps, so each test drives the
 * host itself. Timeouts are counted in the time of the stage.
 */
using System.Net.Sockets;
using System.Text;
using IPAddress = System.Net.IPAddress;

namespace Engine.Tests.Net;

public sealed class WebRequestTests : IDisposable
{
    private readonly HeadlessHost _host = new();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void LocalFileIsReadWithoutItsByteOrderMarkOnALaterFrame()
    {
        // The name has to be taken literally: neither cut off at the # nor unescaped from %25 to
        // %.
        var path = Path.Combine(_host.DataFolder, "odd #1 100%25.txt");
        // Encoding.UTF8 writes a byte order mark, which must not turn up in Text.
        File.WriteAllText(path, "größe", Encoding.UTF8);

        using var found = WebRequest.Get("file://" + path);
        using var missing = WebRequest.Get("file://" + path + ".gone");
        using var nonsense = WebRequest.Get("no address");
        Background.WaitIdle(TimeSpan.FromSeconds(10));
        // The reading is over by now, yet the request may not be done before the next step.
        Assert.False(found.IsDone);
        _host.Step();

        Assert.Equal("größe", found.Text);
        Assert.Equal((WebResult.ProtocolError, 404), (missing.Result, missing.StatusCode));
        Assert.Equal(WebResult.ConnectionError, nonsense.Result);
    }

    /// <summary>
    /// The body has three bytes. Announcing 99 makes it incomplete, and the 500 comes with a whole
    /// body that must not be kept either.
    /// </summary>
    [Theory]
    [InlineData("200 OK", 3, WebResult.Success, "new")]
    [InlineData("200 OK", 99, WebResult.ConnectionError, "old")]
    [InlineData("500 Broken", 3, WebResult.ProtocolError, "old")]
    public void DownloadReplacesTheFileOnlyWithAWholeBodyHoweverFastTimeRuns(string status, int length, WebResult result, string content)
    {
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(_host.DataFolder, "files")).FullName, "data");
        File.WriteAllText(file, "old");
        // Port 0 lets the system choose a free one.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _ = AnswerSlowly(listener, $"HTTP/1.1 {status}\r\nConnection: close\r\nContent-Length: {length}\r\n\r\nnew");

        // One second of timeout must not cut off an answer that takes 50 real milliseconds, at
        // whatever pace the host steps.
        using var request = WebRequest.Download($"http://{listener.LocalEndpoint}/data", file, timeoutSeconds: 1);
        _host.RunUntil(() => request.IsDone);

        Assert.Equal(result, request.Result);
        // Assert.Single also makes sure that no partial download is left beside the file.
        Assert.Equal(content, File.ReadAllText(Assert.Single(Directory.GetFiles(Path.GetDirectoryName(file)!))));
    }

    [Fact]
    public void SilentServerTimesOutInTheTimeOfTheStage()
    {
        WebTransport.Handler = new Silence();
        using var request = WebRequest.Get("http://example.test/", timeoutSeconds: 30);

        _host.Advance(29);
        Assert.False(request.IsDone);
        _host.Advance(2);
        Assert.Equal((WebResult.ConnectionError, 0), (request.Result, request.StatusCode));
    }

    private static async Task AnswerSlowly(TcpListener listener, string reply)
    {
        using var client = await listener.AcceptSocketAsync().ConfigureAwait(false);
        await client.ReceiveAsync(new byte[4096]).ConfigureAwait(false);
        await Task.Delay(50).ConfigureAwait(false);
        await client.SendAsync(Encoding.ASCII.GetBytes(reply)).ConfigureAwait(false);
    }

    /// <summary>
    /// Returns a task that never ends and ignores its cancellation token, so the timeout has to
    /// finish the request without help from the handler.
    /// </summary>
    private sealed class Silence : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            new TaskCompletionSource<HttpResponseMessage>().Task;
    }
}
