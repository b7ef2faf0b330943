/*
 * Tests the archive service over its two ways in: the websocket, through ArchivePeer, and the
 * signed HTTP read, through SignedRead. A real Kestrel host serves the websockets, while the HTTP
 * reads go through the test server's own client; both work on the same backend, so what one saves
 * the other can read. Each test starts with two joined players, Ann and Bob. The tests cover how
 * rows change the stored tree, who may enter, how a second device replaces the first, and how
 * little an error gives away.
 */
using System.Net;
using System.Text;
using com.archive.pb;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Protocol.account;
using Server.Archive;
using Server.Http;
using static Server.Tests.ArchivePeer;

namespace Server.Tests;

public sealed class ArchiveTests : IAsyncLifetime, IDisposable
{
    private readonly TestServer _server = new();
    private WebApplication _app = null!;
    private SimulatedPlayer _ann = null!;
    private SimulatedPlayer _bob = null!;

    /// <summary>
    /// Peers wrap their AES key with it, so it has to be the key of the backend that answers them.
    /// </summary>
    private string PublicKey => _server.Backend.Get<ArchiveKey>().PublicKey;

    /// <summary>
    /// Port 0 lets the system pick a free one, so the address is known only after the start and is
    /// read from Urls each time.
    /// </summary>
    public async Task InitializeAsync()
    {
        _app = KestrelHost.Build(_server.Backend, builder => builder.WebHost.UseUrls("http://127.0.0.1:0"));
        await _app.StartAsync();
        (_ann, _bob) = (await _server.Join("ann"), await _server.Join("bob"));
    }

    /// <summary>
    /// xUnit calls this before Dispose, so the host has stopped before the backend that it uses is
    /// disposed.
    /// </summary>
    public async Task DisposeAsync()
    {
        await _app.StopAsync();
        await _app.DisposeAsync();
    }

    public void Dispose() => _server.Dispose();

    [Fact]
    public async Task APathReplacesOrRemovesAllBelowItAndTheSameRowsAgainChangeNothing()
    {
        using var ann = await Connect(_ann);
        // The rows apply in order. The second "bag" drops "old"; gold becomes a number beyond the
        // range of a long, which must keep all its digits; "size" turns from 2 into an object to
        // hold "w"; and deleting a path that does not exist is no error.
        Row[] rows =
        [
            Save("bag", """{"old":1}"""),
            Save("bag", """{"coins":{"gold":5,"gems":1e3},"size":2}"""),
            Save("bag.coins.gold", "12345678901234567890", DataType.Number),
            Save("bag.size.w", "True", DataType.Boolean),
            Delete("bag.coins.gems"),
            Delete("bag.no.such"),
            Save("name", "12", DataType.String),
            Save("speed", "NaN", DataType.Float),
            Save("half", """{"a":"\ud83d"}"""),
            Save("gone", "1"),
            Delete("gone"),
        ];

        Assert.Equal(("1", OperateType.SAVE, "0"), Outcome(await ann.Ask(rows)));
        // Repeats the whole batch on the finished tree, which must end up the same; the
        // intermediate values may not leave traces.
        await ann.Ask(rows);
        // The save in this batch must already be visible to the read that follows it.
        var read = await ann.Ask(
            Save("late", "é", DataType.String), Read("bag"), Read("name"), Read("speed"), Read("half"), Read("gone"), Read("late"));

        // The id 3 is the peer's third request. NaN has no JSON number, so it comes back as text,
        // as does the object with half a surrogate pair, and "gone" is left out altogether.
        Assert.Equal(("3", OperateType.READ, "0"), Outcome(read));
        Assert.Equal(
            """{"bag":{"coins":{"gold":12345678901234567890},"size":{"w":true}},"name":"12","speed":"NaN","half":"{\"a\":\"\\ud83d\"}","late":"é"}""", read.data);
    }

    [Fact]
    public async Task ABatchWithARowThatDoesNotFitChangesNothing()
    {
        using var ann = await Connect(_ann);
        await ann.Ask(Save("a", "1"));

        // The first row alone would be fine. The second has a path of 33 levels, which is refused,
        // and it must take the first row down with it: "a" stays 1 and no part of "deep" appears.
        var refused = await ann.Ask(Save("a", "2"), Save(string.Join('.', Enumerable.Repeat("deep", 33)), "1"));

        Assert.NotEqual(Response.Success, refused.code);
        Assert.Equal("""{"a":1}""", (await ann.Ask(Read("a"), Read("deep"))).data);
    }

    [Fact]
    public async Task AnArchiveIsItsOwnersAndGoesWithTheAccount()
    {
        using var ann = await Connect(_ann);
        using var bob = await Connect(_bob);
        await ann.Ask(Save("a", "1"));
        await bob.Ask(Save("a", "2"), Save("b", "2"));

        Assert.Equal("""{"a":1}""", (await ann.Ask(Read("a"), Read("b"))).data);
        // Bob's id with a proof made by Ann's login must not open Bob's archive.
        using (var forged = await ArchivePeer.Connect(_app.Urls.First(), PublicKey, _bob.Login.userId, _ann.Prove))
        {
            Assert.Equal((int)HttpStatusCode.Forbidden, forged.Status);
        }

        // Ann's socket is still open after her account is gone, so the check has to happen with
        // each request and not just on entry: the save fails, and the read finds nothing.
        await _ann.Send(new AC_DeleteAccountReq { loginServerAccountID = _ann.Account.accountID });
        Assert.NotEqual(Response.Success, (await ann.Ask(Save("a", "3"))).code);
        Assert.Equal("{}", (await ann.Ask(Read("a"))).data);
    }

    [Fact]
    public async Task ASecondDeviceEntersOnlyByForceAndThenTheFirstIsSentOut()
    {
        using var phone = await Connect(_ann);
        await phone.Ask(Save("a", "1"));
        using (var refused = await Connect(_ann, "tablet"))
        {
            Assert.Equal(ArchiveService.UserIsElsewhere, refused.Status);
        }

        using var tablet = await Connect(_ann, "tablet", force: true);

        // The first device is told that it is out before the connection closes, which Receive
        // reports as null.
        Assert.Equal(OperateType.OUT, (await phone.Receive())!.type);
        Assert.Null(await phone.Receive());
        Assert.Equal("""{"a":1}""", (await tablet.Ask(Read("a"))).data);

        // A device whose connection broke is not its own rival.
        using var again = await Connect(_ann, "tablet");
        // The earlier tablet connection is not yet disposed, so the entry without force rests on
        // the device id being the same.
        Assert.Equal("""{"a":1}""", (await again.Ask(Read("a"))).data);
    }

    [Fact]
    public async Task AForeignKeyAndAGarbledFrameAreMetAlike()
    {
        // A valid RSA key of another pair, brought into the base64 form that Connect expects, so
        // the server receives a wrapped key that it cannot open.
        var foreign = SecurityHelper.GenerateKey(2048)[1];
        using var rsa = System.Security.Cryptography.RSA.Create();
        rsa.FromXmlString(foreign);
        using var stranger = await ArchivePeer.Connect(
            _app.Urls.First(), Convert.ToBase64String(rsa.ExportSubjectPublicKeyInfo()), _ann.Login.userId, _ann.Prove);
        using var garbler = await Connect(_bob);

        await stranger.SendFrame(SecurityHelper.AesEncryptToByteArray(new byte[32], new byte[300])!);
        await garbler.SendFrame([1, 2, 3]);

        // Both are admitted first, so the handshake does not tell the stranger that its key was
        // wrong.
        Assert.Equal((101, 101), (stranger.Status, garbler.Status));
        Assert.Null(await stranger.Receive());
        Assert.Null(await garbler.Receive());
        // The second half compares the two reasons with each other: an unreadable key and an
        // unreadable frame must look the same from outside.
        Assert.Equal(("The message cannot be read.", stranger.CloseReason), (garbler.CloseReason, garbler.CloseReason));
    }

    [Fact]
    public async Task ASignedReadIsAnsweredOnceAndOnlyForItsSender()
    {
        using (var ann = await Connect(_ann))
        {
            await ann.Ask(Save("bag", """{"gold":5}"""));
        }

        var key = SecurityHelper.GenerateAesKey();
        // One object keeps its time and random text, so posting it twice sends the same signed
        // request again.
        var request = new SignedRead(_ann, PublicKey, key, _server.Now);

        var reply = JObject.Parse(await (await Post(request)).Content.ReadAsStringAsync());
        Assert.Equal("0", (string?)reply["code"]);
        Assert.Equal("5", Encoding.UTF8.GetString(SecurityHelper.AesDecrypt(key, Convert.FromBase64String((string)reply["data"]!))!));

        // The repeat is refused as used, and a time one hour back gets the same status. The
        // requests after that are new objects with random texts of their own, so each fails for
        // its own reason.
        Assert.Equal(HttpStatusCode.Conflict, (await Post(request)).StatusCode);
        Assert.Equal(HttpStatusCode.Conflict, (await Post(new(_ann, PublicKey, key, _server.Now.AddHours(-1)))).StatusCode);
        Assert.Equal(HttpStatusCode.Forbidden, (await Post(new(_ann, PublicKey, key, _server.Now) { Token = "guess" })).StatusCode);

        var foreign = await Post(new(_ann, PublicKey, key, _server.Now) { Id = _bob.Login.userId });
        var garbled = await Post(new(_ann, PublicKey, key, _server.Now) { WrappedKey = "AAAA" });
        Assert.Equal((HttpStatusCode.BadRequest, HttpStatusCode.BadRequest), (foreign.StatusCode, garbled.StatusCode));
        // Asking for another's archive and sending a broken key must give the same error text as
        // well as the same status.
        Assert.Equal(foreign.Headers.GetValues(ArchiveService.ErrorHeader), garbled.Headers.GetValues(ArchiveService.ErrorHeader));
    }

    private static (string, OperateType, string) Outcome(Response response) => (response.id, response.type, response.code);

    private Task<ArchivePeer> Connect(SimulatedPlayer player, string device = "phone", bool force = false) =>
        ArchivePeer.Connect(_app.Urls.First(), PublicKey, player.Login.userId, player.Prove, device, force);

    private Task<HttpResponseMessage> Post(SignedRead read) => _server.Http.SendAsync(read.Message());

    /// <summary>
    /// Builds a correct signed read by default; a test overrides Id, Token or WrappedKey to make
    /// one thing wrong.
    /// </summary>
    private sealed record SignedRead(SimulatedPlayer Player, string PublicKey, byte[] Key, DateTimeOffset Time)
    {
        private readonly string _random = Guid.NewGuid().ToString();

        public string Id { get; init; } = Player.Login.userId;

        public string Token { get; init; } = AppSettings.Get("archive.token");

        public string WrappedKey { get; init; } = SecurityHelper.RsaEncrypt(SecurityHelper.RsaPublicKeyDoXml(PublicKey), Key);

        /// <summary>
        /// Makes a new message for each call, because HttpClient refuses to send the same
        /// HttpRequestMessage twice.
        /// </summary>
        public HttpRequestMessage Message()
        {
            var time = $"{Time.ToUnixTimeMilliseconds()}";
            // Signs the values that the headers below repeat, together with the token, which is
            // not sent itself. The session proof is then made for this signature, which ties the
            // player to the request.
            var sign = ArchiveService.Sign(["1", "archive", time, _random, Token]);
            var question = Encoding.UTF8.GetBytes(JsonConvert.SerializeObject(new { id = Id, key = "bag.gold" }));
            var body = new { key = WrappedKey, data = SecurityHelper.AesEncryptToBase64(Key, question) };
            return new HttpRequestMessage(HttpMethod.Post, ArchiveService.ReadPath)
            {
                Content = new StringContent(JsonConvert.SerializeObject(body)),
                Headers =
                {
                    { ArchiveService.AppIdHeader, "1" },
                    { ArchiveService.SdkIdHeader, "archive" },
                    { ArchiveService.TimestampHeader, time },
                    { ArchiveService.RandomHeader, _random },
                    { ArchiveService.SignHeader, sign },
                    { SessionProof.Header, Player.Prove(ArchiveService.ProofName, sign) },
                },
            };
        }
    }
}
