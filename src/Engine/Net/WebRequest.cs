using System.Text;
using Headers = System.Collections.Generic.IEnumerable<System.Collections.Generic.KeyValuePair<string, string>>;

namespace Engine.Net;

/// <summary>One HTTP or "file://" exchange to poll or to yield from a routine; it never ends in the frame that began it.</summary>
public sealed class WebRequest : IWaitable, IDisposable
{
    private const int ChunkBytes = 64 * 1024;
    private const string TimedOut = "The request timed out.";

    private readonly CancellationTokenSource _abandon = new();
    private readonly long _startFrame = Time.FrameCount;
    private readonly double _deadline;
    private readonly Task _transfer;
    private Outcome? _finished;
    private Outcome? _outcome;
    private HttpResponseMessage? _response;
    private long _downloadedBytes;

    private WebRequest(HttpMethod method, string url, HttpContent? body, Headers? headers, float timeoutSeconds, string? file)
    {
        Url = url;
        _deadline = timeoutSeconds > 0 ? Time.RealTime + timeoutSeconds : double.MaxValue;
        var message = new HttpRequestMessage(method, ParseAddress(url)) { Content = body };
        foreach (var (name, value) in headers ?? [])
        {
            if (!message.Headers.TryAddWithoutValidation(name, value))
            {
                body?.Headers.TryAddWithoutValidation(name, value);
            }
        }

        _transfer = WebTransport.Start(message.RequestUri, async () => _finished = await Transfer(message, file).ConfigureAwait(false));
    }

    public string Url { get; }

    public WebResult Result => Poll()?.Result ?? WebResult.InProgress;

    public bool IsDone => Result != WebResult.InProgress;

    /// <summary>Why the request failed, or null.</summary>
    public string? Error => Poll()?.Error;

    /// <summary>The HTTP status, or 0 while no reply has come.</summary>
    public int StatusCode => (int)(_response?.StatusCode ?? 0);

    /// <summary>The text beside the HTTP status, or null while no reply has come.</summary>
    public string? StatusText => _response?.ReasonPhrase;

    /// <summary>The bytes of the body received so far.</summary>
    public long DownloadedBytes => Interlocked.Read(ref _downloadedBytes);

    /// <summary>The body of a successful request; empty otherwise, and for a download.</summary>
    public byte[] Bytes => Poll()?.Body ?? [];

    public string Text => Encoding.UTF8.GetString(Bytes).TrimStart('\uFEFF');

    /// <summary>A time-out of 0 waits for ever.</summary>
    public static WebRequest Get(string url, float timeoutSeconds = 0, Headers? headers = null) =>
        new(HttpMethod.Get, url, null, headers, timeoutSeconds, null);

    public static WebRequest Post(string url, HttpContent? body, float timeoutSeconds = 0, Headers? headers = null) =>
        new(HttpMethod.Post, url, body, headers, timeoutSeconds, null);

    /// <summary>Gets the body into a file, creating its folder; the file is only replaced once the body is whole.</summary>
    public static WebRequest Download(string url, string file, float timeoutSeconds = 0) =>
        new(HttpMethod.Get, url, null, null, timeoutSeconds, file);

    /// <summary>The first value of a header of the reply.</summary>
    public string? ResponseHeader(string name) =>
        _response is { } response && response.Headers.NonValidated.TryGetValues(name, out var values) ? values.First() : null;

    /// <summary>Blocks until the request has ended, for the rare caller that cannot go on without the answer.</summary>
    public void Finish()
    {
        var left = _deadline - Time.RealTime;
        if (!_transfer.Wait(left > int.MaxValue / 1000 ? Timeout.InfiniteTimeSpan : TimeSpan.FromSeconds(Math.Max(0, left))))
        {
            Abandon(TimedOut);
        }

        _outcome ??= _finished;
    }

    /// <summary>Abandons the request if it is still running.</summary>
    public void Dispose() => Abandon("The request was abandoned.");

    private static Uri? ParseAddress(string url)
    {
        const string fileScheme = "file://";
        if (!url.StartsWith(fileScheme, StringComparison.Ordinal))
        {
            return Uri.TryCreate(url, UriKind.Absolute, out var address) ? address : null;
        }

        // Callers put the scheme before a plain path, in which "#" and "%" mean nothing special.
        var path = url[fileScheme.Length..].Replace("%", "%25").Replace("#", "%23").Replace("?", "%3F");
        return Uri.TryCreate(fileScheme + path, UriKind.Absolute, out var file) ? file : null;
    }

    private Outcome? Poll()
    {
        if (_outcome is not null || Time.FrameCount == _startFrame)
        {
            return _outcome;
        }

        if (_transfer.IsCompleted)
        {
            _outcome = _finished;
        }
        else if (Time.RealTime >= _deadline)
        {
            Abandon(TimedOut);
        }

        return _outcome;
    }

    private void Abandon(string reason)
    {
        _outcome ??= new Outcome(WebResult.ConnectionError, reason);
        _abandon.Cancel();
    }

    private async Task<Outcome> Transfer(HttpRequestMessage message, string? file)
    {
        try
        {
            using var response = _response = await WebTransport.Send(message, _abandon.Token).ConfigureAwait(false);
            if (StatusCode >= 400)
            {
                return new Outcome(WebResult.ProtocolError, $"HTTP {StatusCode} {response.ReasonPhrase}");
            }

            if (file is not null)
            {
                await ReceiveFile(response.Content, file).ConfigureAwait(false);
                return new Outcome(WebResult.Success);
            }

            using var body = new MemoryStream();
            await Receive(response.Content, body).ConfigureAwait(false);
            return new Outcome(WebResult.Success, Body: body.ToArray());
        }
        catch (Exception error)
        {
            var isLocal = error is UnauthorizedAccessException or IOException { InnerException: null } and not HttpIOException;
            return new Outcome(isLocal ? WebResult.DataProcessingError : WebResult.ConnectionError, error.Message);
        }
    }

    private async Task ReceiveFile(HttpContent content, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        var partial = $"{file}.{Guid.NewGuid():N}.part";
        try
        {
            using (var target = File.Create(partial))
            {
                await Receive(content, target).ConfigureAwait(false);
            }

            File.Move(partial, file, overwrite: true);
        }
        finally
        {
            File.Delete(partial);
        }
    }

    private async Task Receive(HttpContent content, Stream target)
    {
        var source = await content.ReadAsStreamAsync(_abandon.Token).ConfigureAwait(false);
        var chunk = new byte[Math.Clamp(content.Headers.ContentLength ?? ChunkBytes, 1, ChunkBytes)];
        int count;
        while ((count = await source.ReadAsync(chunk, _abandon.Token).ConfigureAwait(false)) > 0)
        {
            target.Write(chunk, 0, count);
            Interlocked.Add(ref _downloadedBytes, count);
        }
    }

    private sealed record Outcome(WebResult Result, string? Error = null, byte[]? Body = null);
}
