using System.Net;

namespace Engine.Net;

/// <summary>Carries web requests to the network, to the local disk for "file://" addresses, or to a test's handler.</summary>
public static class WebTransport
{
    // A system proxy cannot reach this machine's own ports.
    private static readonly Lazy<HttpMessageInvoker> Direct = new(() => new(new SocketsHttpHandler { UseProxy = false }));
    private static readonly Lazy<HttpMessageInvoker> Outside = new(() => new(new SocketsHttpHandler()));

    static WebTransport() => Stage.Resetting += () => Handler = null;

    /// <summary>Stands in for the network until the stage is reset; it is called on the thread that starts the request.</summary>
    public static HttpMessageHandler? Handler { get; set; }

    /// <summary>Starts the work where it belongs. A headless host waits for real input and output, but not for a silent stand-in.</summary>
    internal static Task Start(Uri? address, Func<Task> work) =>
        Handler is not null && address is { IsFile: false } ? work() : Background.Track(Task.Run(work));

    internal static Task<HttpResponseMessage> Send(HttpRequestMessage message, CancellationToken cancellation)
    {
        var address = message.RequestUri ?? throw new HttpRequestException("The address is not valid.");
        if (address.IsFile)
        {
            return Task.FromResult(OpenFile(address.LocalPath));
        }

        var invoker = Handler is { } handler ? new HttpMessageInvoker(handler, false) : (address.IsLoopback ? Direct : Outside).Value;
        return invoker.SendAsync(message, cancellation);
    }

    private static HttpResponseMessage OpenFile(string path) => File.Exists(path)
        ? new HttpResponseMessage(HttpStatusCode.OK) { Content = new StreamContent(File.OpenRead(path)) }
        : new HttpResponseMessage(HttpStatusCode.NotFound);
}
