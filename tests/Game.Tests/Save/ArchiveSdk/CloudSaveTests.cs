/*
 * Runs the archive SDK inside a booted game and connects it to a Kestrel server built over that
 * game's own backend. Results arrive through the two listener interfaces, which the class
 * implements itself, and gather as text in one event list that the tests compare as a whole.
 * Because the backend belongs to the game and not to the web application, a server can be stopped
 * and another one started on the same data. Waiting goes through Until, which keeps the game
 * stepping while the server works on its own threads.
 */
using System.Diagnostics;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Server.Archive;
using Server.Http;
using Server.Tests;

namespace Game.Tests;

/// <summary>The archive SDK in the whole game, against the real server on a loopback port.</summary>
public sealed class CloudSaveTests : IKWDGetArchiveListener, IKWDKickOutListener, IDisposable
{
    private readonly TestGame _game = TestGame.Boot();
    private readonly List<string> _events = [];
    /// <summary>
    /// Counts up with each session proof, so that no two proofs of one test carry the same number;
    /// the first is 901.
    /// </summary>
    private long _proofs = 900;
    private WebApplication _app;

    public CloudSaveTests() => _app = Serve();

    /// <summary>
    /// The port is chosen when the server starts, so the address is known only after Serve and
    /// changes with a new server.
    /// </summary>
    private string Address => _app.Urls.First();

    void IKWDGetArchiveListener.OnGetArchiveSuccess(Dictionary<string, string> archive) =>
        _events.Add(string.Join(' ', archive.Select(root => $"{root.Key}={root.Value}")));

    void IKWDGetArchiveListener.OnGetArchiveFail(ArchiveFail archiveFail, string errorMsg) => _events.Add($"{archiveFail}: {errorMsg}");

    void IKWDKickOutListener.OnUseAlreadyLogin() => _events.Add("elsewhere");

    void IKWDKickOutListener.OnKickOut() => _events.Add("out");

    public void Dispose()
    {
        // The server goes first because it works on the backend of the game that is disposed next.
        Stop();
        _game.Dispose();
    }

    [Fact]
    public void ChangesAreReadBackBothWaysAndThoseMadeOfflineSurviveARestart()
    {
        Connect();
        KWDArchiveSDK.AddOrUpdateArchive([.. Enumerable.Range(0, 120).Select(i => new KWDArchiveItem($"bag.item{i}", i))]);
        KWDArchiveSDK.AddOrUpdateArchive(new KWDArchiveItem("name", "Größe"));
        // A change stays in the local log until the server has acknowledged it, so an empty log
        // means that all 121 changes have arrived.
        Until(() => CountOfRows() == 0, "the acknowledgements");
        Assert.Equal("""119""", ReadOverHttp("bag.item119"));

        Stop();
        Until(() => !SendState.WsConnectSuccess, "the loss");
        // Replacing the whole of "bag" has to displace the 120 items stored beneath it. Together
        // with the deletion that makes two rows, which must outlast the restart and be sent once
        // the new server is up.
        KWDArchiveSDK.AddOrUpdateArchive(new KWDArchiveItem("bag", new { item = 7 }));
        KWDArchiveSDK.DeleteArchive("name");
        Assert.Equal(2, CountOfRows());
        _game.Restart();
        _app = Serve();
        Connect();
        KWDArchiveSDK.GetArchive(["bag", "name"], this);
        Until(() => _events.Count > 0, "the archive");

        // A deleted root is still listed in the answer, with an empty value.
        Assert.Equal(["""bag={"item":7} name="""], _events);
        Assert.Equal("""{"item":7}""", ReadOverHttp("bag"));
    }

    [Fact]
    public void LargeChangesGoOutInSeveralMessagesAndImpossibleOnesHoldNothingUp()
    {
        _game.Expect("too deep: deep.deep", "too deep: huge");
        // Three of these already reach the limit before paths and framing are added. So "huge" can
        // never be sent, while the four "large" items fit only when spread over several messages.
        var large = new string('x', ArchiveService.MaxMessageBytes / 3);
        Connect();
        KWDArchiveSDK.AddOrUpdateArchive(
        [
            new(string.Join('.', Enumerable.Repeat("deep", ArchiveService.MaxPathDepth + 1)), 1),
            new("huge", large + large + large),
            .. Enumerable.Range(0, 4).Select(i => new KWDArchiveItem($"large{i}", large)),
            new("last", 1),
        ]);
        // Asked while the large changes are still unsent, this read fails, because they would have
        // to go ahead of it in the same message. The same kind of read succeeds once the log is
        // empty.
        KWDArchiveSDK.GetArchive(["last"], this);
        Until(() => CountOfRows() == 0, "the acknowledgements");
        KWDArchiveSDK.GetArchive(["deep", "huge", "last"], this);
        Until(() => _events.Count == 2, "the archive");

        Assert.Equal(
            ["UnknownError: The changes that have to be sent first do not fit into one message.", "last=1 deep= huge="], _events);
    }

    [Fact]
    public async Task TheUsersDevicesTakeOverFromEachOther()
    {
        using var tablet = await ConnectTablet(force: false);
        KWDArchiveSDK.SetKwdKickOffListener(this);
        // Init and not Connect, since the tablet holds the session and the connection is refused
        // at first; Connect would wait until its time limit.
        Init();
        Until(() => _events.Count == 1, "the refusal");
        KWDArchiveSDK.TickOutOtherDevicesUser();
        Until(() => SendState.WsConnectSuccess, "the take-over");
        Assert.Equal(com.archive.pb.OperateType.OUT, (await tablet.Receive())!.type);

        // This time the tablet forces its way in, so the game is the one that is thrown out and
        // hears "out".
        using var again = await ConnectTablet(force: true);
        Until(() => !SendState.WsConnectSuccess, "the end");

        Assert.Equal(["elsewhere", "out"], _events);
    }

    private static void Until(Func<bool> condition, string what)
    {
        for (var watch = Stopwatch.StartNew(); !condition();)
        {
            Assert.True(watch.Elapsed < TimeSpan.FromSeconds(30), $"Waited in vain for {what}.");
            // The game only moves on when it is stepped, and the short sleep gives the server's
            // threads real time to answer.
            Stage.Step(0.01);
            Thread.Sleep(1);
        }
    }

    private static int CountOfRows()
    {
        // Null means that the query has not answered yet, which an empty list could not be told
        // apart from.
        List<ArchiveLogTable>? rows = null;
        new KWDDBStorage().QueryArchiveLog(User.UserID, found => rows = found);
        Until(() => rows != null, "the log");
        return rows!.Count;
    }

    private void Connect()
    {
        Init();
        Until(() => SendState.WsConnectSuccess, "the connection");
    }

    private void Init()
    {
        // The SDK has to encrypt for the key of this very backend, so the key is supplied before
        // Init connects.
        ServerAddresses.Instance.LocalArchiveKey = () => _game.Network.Backend.Get<ArchiveKey>().PublicKey;
        // Dropping the four letters of "http" and putting "ws" in front turns the server's address
        // into that of its socket.
        KWDArchiveSDK.Init(User.UserID, User.DeviceID, $"ws{Address[4..]}{ArchiveService.SocketPath}", isDebug: false);
    }

    private string ReadOverHttp(string path)
    {
        var answers = new List<string>();
        // Failures land in the same list as values, so a failed read ends the wait and shows up in
        // the caller's assertion.
        KWDArchiveSDK.GetRemoteArchive(
            Address + ArchiveService.ReadPath, User.UserID, path, answers.Add, (code, message) => answers.Add($"{code} {message}"));
        Until(() => answers.Count > 0, "the value");
        return Assert.Single(answers);
    }

    private Task<ArchivePeer> ConnectTablet(bool force)
    {
        // The tablet logs in with the game's own account, which makes the two rivals for one
        // session.
        var login = AccountSDKProxy.GetInstance().GetGameUserInfo()!;
        return ArchivePeer.Connect(
            Address,
            _game.Network.Backend.Get<ArchiveKey>().PublicKey,
            login.userId,
            (name, sign) => SessionProof.Create(login.token, ++_proofs, name, sign),
            "tablet",
            force);
    }

    private WebApplication Serve()
    {
        // Port 0 lets the system pick a free port, so servers of tests running side by side do not
        // collide.
        var app = KestrelHost.Build(_game.Network.Backend, builder => builder.WebHost.UseUrls("http://127.0.0.1:0"));
        app.StartAsync().Wait();
        return app;
    }

    private void Stop()
    {
        _app.StopAsync().Wait();
        _app.DisposeAsync().AsTask().Wait();
    }
}
