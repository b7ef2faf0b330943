/*
 * Checks the key exchange with the SDK service and the encryption and signed headers built on it.
 * SecretService plays the other side: it decrypts the client's public key with ServiceKey, makes a
 * session key and returns it encrypted for that client. The constructor installs it as the
 * transport and puts the matching public key into the settings, which must happen before the first
 * exchange. RequestAES, WaitReady and CheckReady then make progress only as the host steps or
 * advances.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json.Linq;
using VURUD.Plugin;
using VURUD.Plugin.CommSettings;
using VURUD.Plugin.Encrypt;

namespace Game.Tests;

public sealed class HttpSecurityTests : StageTest
{
    /// <summary>
    /// The client's whole public key in PEM form must fit into one RSA block. With PKCS #1 padding,
    /// 4096 bits leave room for 501 bytes. The key is static because creating one this long is
    /// slow.
    /// </summary>
    private static readonly RSA ServiceKey = RSA.Create(4096);

    private readonly SecretService _service = new();

    public HttpSecurityTests()
    {
        WebTransport.Handler = _service;
        SettingLoader.CommSetting!.HttpPublicKey = ServiceKey.ExportSubjectPublicKeyInfoPem();
    }

    private static HttpSecurity Security => HttpSecurity.Instance;

    [Fact]
    public async Task BothSidesReadWhatTheOtherEncrypts()
    {
        // Before an exchange has succeeded there is no key, so encryption yields empty data and
        // decryption yields null instead of throwing.
        Assert.Equal("""{"data":""}""", Security.MakeEncryptHttpReqJson("early"));
        Assert.Null(Security.DecryptHttpResponse("early"));

        var first = Security.RequestAES();
        // A second request during a running exchange gets the same task, which is why the service
        // sees a single body.
        Assert.Same(first, Security.RequestAES());
        Host.Step(5);

        Assert.True(await Ended(first));
        Assert.Single(_service.Bodies);
        var sent = JObject.Parse(Security.MakeEncryptHttpReqJson("größe"))["data"]!.ToString();
        Assert.Equal("größe", _service.Decrypt(sent));
        // The Base64 padding is cut off here, and the client has to read the text without it.
        Assert.Equal("größe", Security.DecryptHttpResponse(sent.TrimEnd('=')));

        var oldKey = _service.SessionKey;
        Log.Written += entry => Calls.Add(entry.Text);
        // Debug mode sends the next exchange to the test address and logs its reply, as the host
        // list and the single log entry show.
        Security.SetDebug();
        // A key is already present, so only a forced refresh leads to another exchange.
        var second = Security.RequestAES(forceRefresh: true);
        Host.Step(5);
        Assert.True(await Ended(second));
        Assert.NotEqual(oldKey, _service.SessionKey);
        Assert.Equal("new", _service.Decrypt(Security.EncryptHttpParam("new")!));
        Assert.Equal([AppSettings.Get("sdk.url"), AppSettings.Get("sdk.testUrl")], _service.Hosts);
        Assert.StartsWith("交换密钥返回：", Assert.Single(Calls));
    }

    /// <summary>
    /// The cases are a reply that is not JSON, an error code, a success code with data the client
    /// cannot decrypt, and a server error. Each has to count as a failed exchange.
    /// </summary>
    [Theory]
    [InlineData("junk", 200)]
    [InlineData("""{"code":3}""", 200)]
    [InlineData("""{"code":0,"data":"AAAA"}""", 200)]
    [InlineData("", 500)]
    public void AFailedExchangeIsTriedAgainWhileAWaiterGivesUp(string reply, int status)
    {
        _service.Override = (reply, (HttpStatusCode)status);
        // The waiter gives up after its own 3 seconds, although the exchange goes on being retried
        // behind it.
        Security.WaitReady(3, isReady => Calls.Add($"{isReady} at {Time.RealTime:0}"));
        Host.Advance(4);
        Assert.Equal(["False at 3"], Calls);

        // Without an override the service answers properly again, so the next retry succeeds
        // within the second waiter's time.
        _service.Override = null;
        Security.WaitReady(3, isReady => Calls.Add($"{isReady}"));
        Host.Advance(3);

        Assert.Equal("True", Calls[^1]);
        Assert.Equal(2, _service.Bodies.Count);
        // PKCS #1 encryption is randomised, so two identical bodies mean that the retry sent the
        // stored request again rather than encrypting the key anew.
        Assert.Single(_service.Bodies.Distinct());
        Host.Advance(20);
        // Once a key has arrived no further retry may be sent.
        Assert.Equal(2, _service.Bodies.Count);
    }

    [Fact]
    public void HoweverManyAskOnlyOneRetryIsDue()
    {
        _service.Override = ("", HttpStatusCode.ServiceUnavailable);
        // Four calls one second apart all meet a failing service. If each started its own chain of
        // retries, the count would go far beyond 8. One chain over these 24 seconds, at roughly
        // three seconds a try, gives 7 or 8.
        for (var i = 0; i < 4; i++)
        {
            Security.RequestAES();
            Host.Advance(1);
        }

        Host.Advance(20);
        Assert.InRange(_service.Bodies.Count, 7, 8);
    }

    [Fact]
    public async Task ASilentServiceDoesNotBlockTheNextExchange()
    {
        _service.IsSilent = true;
        var ready = Security.RequestAES();
        // The first request hangs until it is cancelled, after which a retry must complete the
        // task handed out at the start.
        Host.Advance(20);
        _service.IsSilent = false;
        Host.Advance(20);
        Assert.True(await Ended(ready));
    }

    [Fact]
    public async Task AnUnusableServiceKeyIsNotRemembered()
    {
        SettingLoader.CommSetting!.HttpPublicKey = "bad key";
        var refused = Security.RequestAES();
        Host.Step(5);
        Assert.False(await Ended(refused));

        SettingLoader.CommSetting.HttpPublicKey = ServiceKey.ExportSubjectPublicKeyInfoPem();
        // The setting is read again here. Had the failed key been kept, this exchange would fail
        // as well.
        var ready = Security.RequestAES(forceRefresh: true);
        Host.Step(5);
        Assert.True(await Ended(ready));
    }

    /// <summary>
    /// Zero stands for no key at all and 1024 for one that is too short. Both must be refused
    /// before anything is sent.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1024)]
    public async Task WithoutAServiceKeyThatIsLongEnoughNobodyWaits(int bits)
    {
        using var key = bits > 0 ? RSA.Create(bits) : null;
        SettingLoader.CommSetting!.HttpPublicKey = key?.ExportSubjectPublicKeyInfoPem() ?? "";
        for (var attempt = 0; attempt < 2; attempt++)
        {
            var ready = Security.CheckReady(9);
            Host.Step(5);
            Assert.False(await Ended(ready));
        }

        // Two attempts log one error between them, so a missing key does not flood the log.
        Assert.Single(Host.Logged, line => line.Level is LogLevel.Error or LogLevel.Exception);
        Assert.Empty(_service.Bodies);
    }

    [Fact]
    public void HeadersCarryASignatureThatNeedsTheToken()
    {
        var settings = SettingLoader.CommSetting!;
        var headers = Security.MakeHeaders(new Dictionary<string, string> { ["Velbrant-App-Version"] = "own" });

        // The signature covers the token, timestamp, random value, app ID and SDK ID. They are
        // passed in reverse to show that their order does not change the result.
        string?[] signed = [settings.UniSdkToken, headers["timestamp"], headers["random"], "1001", Security.SDK_ID];
        Assert.Equal(HttpSecurity.MakeSign([.. signed.Reverse()]), headers["sign"]);
        // A header given by the caller wins over the default of the same name.
        Assert.Equal(("1001", "own"), (headers["Velbrant-App-ID"], headers["Velbrant-App-Version"]));
        Assert.Equal("2.1.0", headers["Velbrant-Sdk-Version"]);
        // The token takes part in the signature but must not be sent itself.
        Assert.DoesNotContain(settings.UniSdkToken, headers.Values);
        Assert.Equal([1, 2], HttpSecurity.JsonArrayToList<int>("[1,2]"));
    }

    [Fact]
    public void TheFirstEntryOfAPlatformCounts()
    {
        var settings = new CommonSetting
        {
            PlatformData =
            {
                new AppPlatformData { AppID = "none" },
                new AppPlatformData { Platform = AppPlatform.Android, AppID = "first" },
                new AppPlatformData { Platform = AppPlatform.Android, AppID = "second" },
            },
        };
        settings.SetUpdateTime(11);
        settings.SetUpdateTime(8);

        Assert.Equal("first", settings.CurPlatformAppId);
        Assert.Equal("2026-03-04T10:00:00", settings.GetUpdateTime(AppPlatform.Android));
        // Only the first Android entry receives the time, the same one that supplies the app ID.
        // The entry before it has no platform set and the later duplicate is ignored.
        Assert.Equal([null, "2026-03-04T10:00:00", null], settings.PlatformData.Select(data => data.UpdateTime));
        Assert.Null(settings.GetAppID(AppPlatform.iOS));
        Assert.Null(SettingLoader.Load<MissingSetting>());
        Assert.Equal("1001", SettingLoader.Load<CommonSetting>()!.CurPlatformAppId);
    }

    private static Task<bool> Ended(Task<bool> task) => task.WaitAsync(TimeSpan.Zero);

    private sealed class MissingSetting : BaseSetting;

    /// <summary>The other side of the exchange.</summary>
    private sealed class SecretService : HttpMessageHandler
    {
        public List<string> Bodies { get; } = [];

        public List<string> Hosts { get; } = [];

        public string SessionKey { get; private set; } = "";

        public (string Reply, HttpStatusCode Status)? Override { get; set; }

        public bool IsSilent { get; set; }

        public string Decrypt(string text)
        {
            using var aes = Aes.Create();
            // The 32 hexadecimal characters are used as bytes just as they are, not decoded, which
            // gives a 256 bit key.
            aes.Key = Encoding.UTF8.GetBytes(SessionKey);
            return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text), "9E7D2C4B1A6F3D0C"u8));
        }

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            Assert.Equal("/v2/secret", request.RequestUri!.AbsolutePath);
            Hosts.Add(request.RequestUri.GetLeftPart(UriPartial.Authority));
            Bodies.Add(await request.Content!.ReadAsStringAsync(cancellationToken));
            if (IsSilent)
            {
                await Task.Delay(Timeout.Infinite, cancellationToken);
            }

            // Answer runs only without an override, so a failed exchange leaves SessionKey
            // unchanged.
            var (reply, status) = Override ?? (Answer(Bodies[^1]), HttpStatusCode.OK);
            return new HttpResponseMessage(status) { Content = new StringContent(reply) };
        }

        private string Answer(string body)
        {
            // This object holds only the client's public key, imported from the request, which is
            // enough to encrypt the reply.
            using var client = RSA.Create();
            var secret = Convert.FromBase64String(JObject.Parse(body)["pub_secret"]!.ToString());
            client.ImportFromPem(Encoding.UTF8.GetString(ServiceKey.Decrypt(secret, RSAEncryptionPadding.Pkcs1)));
            // Each answered exchange makes a new key, so a test can tell a refresh from a reused
            // key.
            SessionKey = RandomNumberGenerator.GetHexString(32);
            var data = client.Encrypt(Encoding.UTF8.GetBytes(SessionKey), RSAEncryptionPadding.Pkcs1);
            return new JObject { ["code"] = 0, ["message"] = "", ["data"] = Convert.ToBase64String(data) }.ToString();
        }
    }
}
