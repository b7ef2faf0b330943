using System.Text;
using Newtonsoft.Json.Linq;
using Protocol.common;
using Protocol.@enum;
using Server;
using Server.Accounts;
using Server.Api;
using Server.Http;

namespace Game.Tests;

/// <summary>
/// The real server on the stage's clock, answering without a socket, with a way to spoil its answers. Create it after the host;
/// its database lies in the host's data folder, so it survives a restart on the same folder.
/// </summary>
public sealed class TestNetwork : DelegatingHandler, IIdentityVerifier
{
    /// <summary>The one platform token that the server accepts.</summary>
    public const string ValidToken = "valid";

    private static readonly string[] CommonFields = ["uid", "os", "version", "config", RequestSignature.Field];

    public TestNetwork()
    {
        Backend = new Backend(new ServerOptions
        {
            DatabasePath = Path.Combine(Device.Current.DataFolder, "server.db"),
            ContentFolder = ContentFolder,
            BuiltInFiles = Settings.PATH_STREAMING,
            SigningSecrets = SigningSecrets.All,
            Clock = Time.Clock,
            IdentityVerifier = this,
            LogError = text => Log.Exception(new InvalidOperationException(text), "The server"),
        });
        ServerAddresses.Instance.LocalGuest = Backend.Get<AccountStore>().NewestGuest;
        InnerHandler = new InProcessHandler(Backend);
        WebTransport.Handler = this;
    }

    /// <summary>Answers a request in the server's place; it may ask <paramref name="server"/> first.</summary>
    public delegate Task<HttpResponseMessage> Answer(Func<Task<HttpResponseMessage>> server);

    public Backend Backend { get; }

    public string ContentFolder { get; } = Path.Combine(Device.Current.DataFolder, "server-content");

    /// <summary>Every request so far, by the name of its API, protocol message or file.</summary>
    public List<string> Requests { get; } = [];

    /// <summary>The latest request to each API whose answer is replaced: its method and own fields, such as "GET refresh=false".</summary>
    public Dictionary<string, string> Sent { get; } = [];

    /// <summary>Answers that replace the server's, by the same names.</summary>
    public Dictionary<string, Answer> Overrides { get; } = [];

    /// <summary>The name and path of each request whose answer was replaced.</summary>
    public HashSet<string> Replaced { get; } = [];

    public static Answer Reply(string body, int status = 200) =>
        _ => Task.FromResult(new HttpResponseMessage((System.Net.HttpStatusCode)status) { Content = new StringContent(body) });

    /// <summary>The server's own reply with a change.</summary>
    public static Answer Edited(Action<JObject> change) => async server =>
    {
        var reply = await server().ConfigureAwait(false);
        var body = JObject.Parse(await reply.Content.ReadAsStringAsync().ConfigureAwait(false));
        change(body);
        reply.Content = new StringContent(body.ToString());
        return reply;
    };

    public static Task<HttpResponseMessage> Silence(Func<Task<HttpResponseMessage>> server) =>
        new TaskCompletionSource<HttpResponseMessage>().Task;

    public static Task<HttpResponseMessage> Refusal(Func<Task<HttpResponseMessage>> server) => throw new HttpRequestException("Refused.");

    /// <summary>The server does what it is asked, and nobody hears of it.</summary>
    public static async Task<HttpResponseMessage> LostAnswer(Func<Task<HttpResponseMessage>> server)
    {
        await server().ConfigureAwait(false);
        throw new HttpRequestException("The answer got lost.");
    }

    public bool Verify(LoginType platform, string platformUserId, string token) => token == ValidToken;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
    {
        var name = request.RequestUri!.Segments[^1];
        var body = request.Content is { } content && name.EndsWith('/') ? await content.ReadAsByteArrayAsync(cancellationToken) : null;
        if (ProtoCodec.TryDecode<Request>(body, out var envelope))
        {
            name = envelope.reqProto;
        }

        Requests.Add(name);
        if (Overrides.ContainsKey(name) && request.RequestUri.AbsolutePath.StartsWith(Routes.Game, StringComparison.Ordinal))
        {
            var form = request.Content is FormUrlEncodedContent fields
                ? await fields.ReadAsByteArrayAsync(cancellationToken)
                : Encoding.UTF8.GetBytes(request.RequestUri.Query.TrimStart('?'));
            var own = FormFields.Parse(form).Where(field => !CommonFields.Contains(field.Key)).OrderBy(field => field.Key);
            Sent[name] = $"{request.Method} {string.Join('&', own.Select(field => $"{field.Key}={field.Value}"))}";
        }

        if (Overrides.ContainsKey(name))
        {
            Replaced.UnionWith([name, request.RequestUri.AbsolutePath]);
        }

        var answer = Overrides.GetValueOrDefault(name, server => server());
        return await answer(() => base.SendAsync(request, cancellationToken)).ConfigureAwait(false);
    }

    protected override void Dispose(bool disposing)
    {
        Backend.Dispose();
        base.Dispose(disposing);
    }
}
