/*
 * Checks the web request helpers against an in-process handler instead of a network. The
 * constructor installs a Recorder as the transport, which notes each request and answers with the
 * status and body a test has set. Requests make progress only while the host steps or advances, so
 * tests send, step and then compare. Note collects callback results in Calls.
 */
using System.IO.Compression;
using System.Net;
using VURUD.Plugin;

namespace Game.Tests;

public sealed class HXWebRequestTests : StageTest
{
    private const string Url = "http://sdk.test/files";

    // The smallest PNG: one pixel.
    private static readonly byte[] Picture = Convert.FromBase64String(
        "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==");

    private readonly Recorder _service = new();

    public HXWebRequestTests() => WebTransport.Handler = _service;

    [Fact]
    public void EachKindOfRequestCarriesItsBodyAndReportsTheReply()
    {
        var headers = new Dictionary<string, string> { ["X-Id"] = "7" };
        HXCommUtil.WebGet(Url, headers, Note);
        HXCommUtil.WebPost(Url, new Dictionary<string, string> { ["a"] = "1 2", ["b"] = "ü" }, headers, Note);
        HXCommUtil.WebPost(Url, "{}", headers, Note);
        // The caller's content type replaces the XML default although its name is in lower case.
        HXWebRequest.PostWithCallback(Url, RequestPostType.Xml, "", Note, new Dictionary<string, string> { ["content-type"] = "text/own" });
        // This request has no callback, so five requests are recorded but only four replies are
        // noted.
        HXWebRequest.PostWithCallback(Url, RequestPostType.Xml, "<a/>", null);
        Host.Step(2);

        // Each entry holds method, X-Id, content type and body, joined by single spaces. An absent
        // part leaves its spaces behind, hence the two at the end of the GET entry.
        Assert.Equal(
            [
                "GET 7  ", "POST 7 application/x-www-form-urlencoded a=1+2&b=%C3%BC", "POST 7 application/json {}", "POST  text/own ",
                "POST  text/xml <a/>",
            ],
            _service.Requests);
        Assert.Equal(Enumerable.Repeat("True reply", 4), Calls);
    }

    [Fact]
    public void FailuresReachTheCallbackAsTheirReason()
    {
        _service.Status = HttpStatusCode.NotFound;
        HXWebRequest.GetWithCallback(Url, Note);
        Host.Step(2);
        _service.IsSilent = true;
        HXWebRequest.GetWithCallback(Url, Note);
        // The silent service never answers, so only the request's own time limit can bring the
        // callback.
        Host.Advance(60);

        Assert.Equal(["False HTTP 404 Not Found", "False The request timed out."], Calls);
        // A kind outside the enum's range throws at the call itself, and the count below shows
        // that nothing was sent.
        Assert.Throws<InvalidOperationException>(() => HXWebRequest.Get(Url, (RequestGetType)3));
        Assert.Throws<InvalidOperationException>(() => HXWebRequest.Post(Url, (RequestPostType)3, ""));
        Assert.Equal(2, _service.Requests.Count);
    }

    [Fact]
    public void TheLogTellsOfAnExchangeButNotItsSignature()
    {
        HXPluginComm.SetLogEnable(true);
        Log.Written += entry => Calls.Add(entry.Text.Replace("[QuendrilSDK HXPluginComm] ", ""));
        HXWebRequest.PostWithCallback(
            Url, RequestPostType.Json, "{}", null, new Dictionary<string, string> { ["Sign"] = "secret", ["random"] = "1" });
        Host.Step(2);
        // Logging is switched off before the comparison, so that it does not stay on if the
        // assertion fails.
        HXPluginComm.Log.SetLogEnable(false);

        // The Sign header is missing from the logged headers while random remains.
        Assert.Equal(
            [
                "post url " + Url, "post content {}", """post headers {"random":"1"}""",
                "post complete isDone=TrueisHttpError=FalseisNetworkError=False",
            ],
            Calls);
    }

    [Fact]
    public async Task PicturesAndBundledAssetsAreFoundByName()
    {
        _service.Body = Picture;
        // The trailing slash must not be doubled, as the recorded path is /files/Hero.png.
        var picture = HXWebRequest.GetTexture(Url + "/", "Hero.png");
        Host.Step(2);
        // The Recorder reads Body and Status when it answers, so the host has to step before they
        // are changed for the next request.
        _service.Body = Bundle("hero.txt", "text of the hero"u8.ToArray());
        // The bundle's address is in lower case, while picture names keep their case. The asset is
        // then found as hero.txt although neither case nor extension matches the request.
        var text = HXWebRequest.GetAssetBundle<string>(Url, "Hero");
        Host.Step(2);
        _service.Status = HttpStatusCode.NotFound;
        var missing = HXWebRequest.GetAssetBundle<string>(Url, "Villain");
        var missingPicture = HXWebRequest.GetTexture(Url, "Villain.png");
        Host.Step(2);

        Assert.Equal(Vector2.One, (await Ended(picture))!.Size);
        Assert.Equal("text of the hero", await Ended(text));
        Assert.Equal((null, null), (await Ended(missing), await Ended(missingPicture)));
        Assert.Equal(["/files/Hero.png", "/files/hero.bundle", "/files/villain.bundle", "/files/Villain.png"], _service.Paths);
    }

    /// <summary>
    /// With a zero limit an unfinished task throws a TimeoutException, so a test fails at once
    /// instead of hanging.
    /// </summary>
    private static Task<T> Ended<T>(Task<T> task) => task.WaitAsync(TimeSpan.Zero);

    private static byte[] Bundle(string name, byte[] asset)
    {
        var bytes = new MemoryStream();
        // The archive writes its directory when disposed, so the bytes may be taken only after
        // this block. ToArray still works on the stream that the archive closes.
        using (var zip = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var entry = zip.CreateEntry(name).Open())
        {
            entry.Write(asset);
        }

        return bytes.ToArray();
    }

    private void Note(bool success, string text) => Calls.Add($"{success} {text}");

    private sealed class Recorder : HttpMessageHandler
    {
        public List<string> Requests { get; } = [];

        public List<string> Paths { get; } = [];

        public HttpStatusCode Status { get; set; } = HttpStatusCode.OK;

        public byte[] Body { get; set; } = "reply"u8.ToArray();

        public bool IsSilent { get; set; }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var id = request.Headers.TryGetValues("X-Id", out var values) ? values.Single() : "";
            var body = request.Content is null ? "" : await request.Content.ReadAsStringAsync(cancellationToken);
            Requests.Add($"{request.Method} {id} {request.Content?.Headers.GetValues("Content-Type").Single()} {body}");
            // Recording comes before the silent wait, so a request that times out is counted too.
            Paths.Add(request.RequestUri!.AbsolutePath);
            if (IsSilent)
            {
                // Only cancellation ends this wait.
                await Task.Delay(Timeout.Infinite, cancellationToken);
            }

            return new HttpResponseMessage(Status) { Content = new ByteArrayContent(Body) };
        }
    }
}
