/*
 * Checks the public surface of the archive SDK: what it refuses, what it logs, how it signs and
 * how it protects addresses. Most tests call KWDArchiveSDK and then look at the rows of the local
 * log, the answers that a Reader collected and what the scripted service received. A few go
 * straight to the signing, address and observer classes. The class is itself a model observer and
 * writes what it hears into a list, which the first test also uses for the exit callback.
 */
using System.Net;

namespace Game.Tests;

public sealed class ArchiveFacadeTests : ArchiveSdkTest, IKWDModelObserver
{
    private readonly List<string> _heard = [];

    void IKWDModelObserver.AddOrUpdate(string path, string variableType, string oldValue, string? newValue) => _heard.Add($"set {path}");

    void IKWDModelObserver.Delete(string path, string variableType, string oldValue, string? newValue) => _heard.Add($"delete {path}");

    [Fact]
    public void BeforeInitEveryOperationSaysWhatIsMissingAndDoesNothing()
    {
        var reader = new Reader();
        // With a user id in place, the call to Init is all that is lacking.
        AppConfig.UserId = "ann";

        Add("a", 1);
        KWDArchiveSDK.DeleteArchive("a");
        KWDArchiveSDK.DeleteCurrentUserLocalDbData();
        KWDArchiveSDK.GetArchive(["a"], reader);
        KWDArchiveSDK.TickOutOtherDevicesUser();
        KWDArchiveSDK.ExitArchive(() => _heard.Add("exit"));
        Host.Advance(1);

        // Six calls give six lines, one for each operation. The exit callback is not run either,
        // so the list stays empty.
        Assert.Equal(
            6, Host.Logged.Count(line => line.Text.EndsWith("Please call KwdArchiveSDK Init method at first and wait it completed.")));
        Assert.Equal((0, 0, 0, 0), (Rows().Count, reader.Answers.Count, _heard.Count, Service.Queries.Count));
    }

    [Fact]
    public void UnusablePathsAndValuesAreRefusedAndTheOthersKept()
    {
        var reader = new Reader();
        // The refused connection keeps accepted changes in the log, where they can be counted, and
        // makes a valid read end with WebSocketClose instead of ParameterError.
        Service.Refusal = 503;
        KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug: true);

        KWDArchiveSDK.GetArchive(null, reader);
        KWDArchiveSDK.GetArchive(["a.b", ""], reader);
        // One usable root is enough for the request to pass the check, while the call before it
        // has none and is refused.
        KWDArchiveSDK.GetArchive(["a.b", "a"], reader);
        KWDArchiveSDK.DeleteArchive([""]);
        KWDArchiveSDK.DeleteArchive(["", "gone"]);
        Add("nothing", null);
        Add("numbers", new[] { 1, 2 });
        Add("texts", new List<string>());
        Add("faulty", new Endless());
        Add("good", "");

        // Type 2 is the deletion and 0 the addition. Null, the array, the empty list and the
        // object that contains itself leave no row, but an empty string is a value and is kept.
        Assert.Equal([(2, "gone"), (0, "good")], Rows().Select(row => (row.OperationType, row.Path)));
        Assert.Equal(["ParameterError", "ParameterError", "WebSocketClose"], reader.Answers);
    }

    [Fact]
    public void NoLineShowsAKeyOrASignatureAndOnlyDebugLinesShowValues()
    {
        var lines = new List<string>();
        Engine.Log.Written += entry =>
        {
            // The lock is needed because lines can be written by threads other than the test's
            // while the connection is at work.
            lock (lines)
            {
                lines.Add(entry.Text);
            }
        };
        foreach (var isDebug in new[] { true, false })
        {
            // Without this the second round would find the first round's request and stop waiting
            // too early.
            Service.Requests.Clear();
            KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug);
            Add("a", "a secret diary");
            Until(() => Service.Requests.Count > 0 && Rows().Count == 0, "the acknowledgement");
            lock (lines)
            {
                Assert.Equal(isDebug, lines.Exists(line => line.Contains("a secret diary")));
                // The key travels in the address, so it is looked for in its URL-encoded form. The
                // queries of both rounds are checked each time.
                Assert.DoesNotContain(lines, line => Service.Queries.Any(
                    query => line.Contains(query["sign"]!) || line.Contains(WebUtility.UrlEncode(query["aes_key"]!))));
                lines.Clear();
            }
        }
    }

    [Fact]
    public void AWrongPublicKeyIsReportedAndChangesWaitForARightOne()
    {
        AppConfig.PublicKey = "AAAA";
        KWDArchiveSDK.Init("ann", "phone", Service.Url, isDebug: false);
        var reader = new Reader();
        Add("a", 1);
        KWDArchiveSDK.GetArchive(["a"], reader);
        Host.Advance(1);

        Assert.Equal(["WebSocketClose"], reader.Answers);
        Assert.Contains(Host.Logged, line => line.Text.Contains("archive.publicKey"));
        // The change stays in the log, so it can still be sent after a later Init with a usable
        // key.
        Assert.Single(Rows());
    }

    /// <summary>
    /// An HTTP error gives its status and the first value of the error header. Replies with status
    /// 200 that cannot be used give code 0, with the service's own message if there is one.
    /// </summary>
    [Theory]
    [InlineData(500, "", "500 first")]
    [InlineData(200, "", "0 body is null")]
    [InlineData(200, """{"code":"7","message":"no","data":""}""", "0 no")]
    [InlineData(200, """{"code":"0","message":"","data":"AAAA"}""", "0 The reply cannot be read")]
    [InlineData(200, "<html>", "0 The reply cannot be read")]
    public void AFailedReadOverHttpSaysWhy(int status, string body, string expected)
    {
        var answers = new List<string>();
        WebTransport.Handler = new Answering(() => new HttpResponseMessage((HttpStatusCode)status)
        {
            Content = new StringContent(body),
            Headers = { { "velbrant-error", ["first", "second"] } },
        });

        KWDArchiveSDK.GetRemoteArchive("http://server.test", "ann", "a", answers.Add, (code, message) => answers.Add($"{code} {message}"));
        KWDArchiveSDK.GetRemoteArchive("http://server.test", "", "a", answers.Add, (code, message) => answers.Add($"{code} {message}"));
        Host.Advance(1);

        // The call without a user is made second but answered first, since it needs no request.
        // Cutting at the colon leaves out details that follow the message.
        Assert.Equal(["3 用户Id参数为空", expected], answers.Select(answer => answer.Split(':')[0]));
    }

    [Fact]
    public void SignaturesOrderTheValuesAndIgnoreTheirNames()
    {
        AppConfig.UserId = "ann";
        // The values 2, 10 and 1 are sorted as text into 1, 10, 2 and joined to 1102. The null is
        // left out, and the names a to d play no part.
        Assert.Equal(
            MD5Of("1102"), SignHelper.GetSign(new() { ["b"] = "2", ["a"] = "10", ["c"] = "1", ["d"] = null }));
        Assert.Equal(["app_id", "id", "device_id", "sdkToken", "sign"], SignHelper.GetHeader().Keys);
        Assert.NotEqual(SignHelper.GetHttpHeader()["sign"], SignHelper.GetHttpHeader()["sign"]);

        // The server refuses what seems old, and a device's clock may be wrong.
        ServerTimeManager.Instance.SetServerTime(1_700_000_000);
        // The server time is set in seconds and sent in milliseconds, hence the three extra zeros.
        Assert.Equal("1700000000000", SignHelper.GetHttpHeader()["timestamp"]);
    }

    /// <summary>
    /// The scheme is replaced while host, path and an explicit port stay: port 80 remains 80 under
    /// https. The loopback address is left as it is.
    /// </summary>
    [Theory]
    [InlineData("ws://example.com/document", "wss://example.com/document")]
    [InlineData("http://example.com:80/a", "https://example.com:80/a")]
    [InlineData("ws://127.0.0.1:5080/document", "ws://127.0.0.1:5080/document")]
    public void OnlyThisMachineIsSpokenToInTheClear(string setting, string used) => Assert.Equal(used, ArchiveAddress.Protect(setting));

    [Fact]
    public void AModelObserverHearsEachChangeOnce()
    {
        KWDModelObserverManager.Instance.AddKwdModelObserver(this);
        KWDModelObserverManager.Instance.AddKwdModelObserver(this);
        var channel = ModelDataObserver.GetSingleton();
        // The loop runs one past the last known operation. That fifth value, 4, must reach nobody,
        // so four events are heard although five were sent.
        for (var operation = KwdModelConstant.MODEL_DATA_ADD; operation <= KwdModelConstant.MODEL_DATA_CLEAR + 1; operation++)
        {
            channel.Update($"{operation}", "Int32", operation, "1", "2");
        }

        KWDModelObserverManager.Instance.RemoveKwdModelObserver(this);
        channel.Update("late", "Int32", KwdModelConstant.MODEL_DATA_ADD, "1", "2");

        Assert.Equal(["set 0", "set 1", "delete 2", "delete 3"], _heard);
    }

    private static string MD5Of(string text) =>
        Convert.ToHexStringLower(System.Security.Cryptography.MD5.HashData(System.Text.Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// Serializing this never comes to an end by itself, because each Inner leads back to the same
    /// object.
    /// </summary>
    private sealed class Endless
    {
        public Endless Inner => this;
    }

    /// <summary>
    /// Takes a function and not a response, so every request gets a fresh one whose content has not
    /// been read or disposed.
    /// </summary>
    private sealed class Answering(Func<HttpResponseMessage> answer) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken) =>
            Task.FromResult(answer());
    }
}
