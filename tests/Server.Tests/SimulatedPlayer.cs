/*
 * Acts as a game client over two channels. Send and Ask carry binary messages for login and chat,
 * while Sign, Post and Call carry signed forms for the game API. LogIn has to come first, because
 * it fills Account and then Login, whose tokens and URLs the rest depends on. Signing and posting
 * are separate steps so that a test can alter, delay or repeat a request in between.
 */
using Newtonsoft.Json.Linq;
using Protocol.account;
using Protocol.@enum;
using Protocol.@struct;
using Server.Saves;

namespace Server.Tests;

/// <summary>Speaks to a server the way the game does.</summary>
public sealed class SimulatedPlayer(HttpClient http, string secret)
{
    /// <summary>
    /// Raised before use, so the first proof carries 1; each signature takes a number even if its
    /// form is never posted.
    /// </summary>
    private long _sequence;

    /// <summary>The way to the server.</summary>
    public HttpClient Http { get; set; } = http;

    public AC_ServerListResp Account { get; private set; } = new();

    public AC_LoginAccountResp Login { get; private set; } = new();

    public static async Task<SimulatedPlayer> LogIn(HttpClient http, string secret, string id, LoginType platform = LoginType.Guest)
    {
        var player = new SimulatedPlayer(http, secret);
        player.Account =
            await player.Ask<AC_ServerListResp>(new AC_ServerListReq { sdkChannel = (int)platform, sdkUid = id, token = "valid" });
        // The second step needs the first: it sends the account's id and a listed server, and Send
        // adds the account token.
        player.Login = await player.Ask<AC_LoginAccountResp>(
            new AC_LoginAccountReq { loginServerAccountID = player.Account.accountID, serverId = player.Account.serverList[0].serverId });
        return player;
    }

    public async Task<ResponseData> Send(object message)
    {
        var name = message.GetType().Name;
        // The type name picks the route: CT_ messages go to the chat with the user's id and token,
        // others to the login with the account token, which is still unset for the first message.
        var (url, uid, token) = name.StartsWith("CT_") ? (Login.chatUrl, Login.userId, Login.token) : ("/login/", "", Account.accountToken);
        using var reply = await Http.PostAsync(url, new ByteArrayContent(ProtoCodec.WrapRequest(name, message, uid, token)));
        return ProtoCodec.UnwrapResponse(await reply.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync())!;
    }

    public async Task<TReply> Ask<TReply>(object message)
        where TReply : class
    {
        var record = await Send(message);
        return ProtoCodec.TryDecode<TReply>(record.respData, out var reply)
            ? reply
            : throw new InvalidOperationException($"{message.GetType().Name} was answered with {(ProtoErrorCode)record.respCode}.");
    }

    /// <summary>A signed request that can still be tampered with before it is posted.</summary>
    public SignedForm Sign(string api, params (string Name, string Value)[] fields)
    {
        var form = new Dictionary<string, string> { ["uid"] = Login.userId, ["os"] = "android", ["version"] = "1.0.0", ["config"] = "a" };
        // Given fields replace the defaults of the same name, so a test can sign a foreign uid.
        Array.ForEach(fields, field => form[field.Name] = field.Value);
        // The signature is computed before it is stored, so it does not cover itself.
        var signature = form[RequestSignature.Field] = RequestSignature.Compute(form, secret);
        return new SignedForm($"{Login.serverUrl}/{api}", form, Prove(api, signature));
    }

    /// <summary>The header that ties one signed request to this login.</summary>
    public string Prove(string api, string signature) =>
        SessionProof.Create(Login.token, Interlocked.Increment(ref _sequence), api, signature);

    /// <summary>
    /// Leaves the status to the caller, whereas Call throws on failure. The content is built from
    /// the fields at each call, so a form without its own body can be posted repeatedly.
    /// </summary>
    public Task<HttpResponseMessage> Post(SignedForm form) => Http.SendAsync(new HttpRequestMessage(HttpMethod.Post, form.Url)
    {
        Content = form.Body ?? new FormUrlEncodedContent(form.Fields),
        Headers = { { SessionProof.Header, form.Proof } },
    });

    public async Task<string> Call(string api, params (string Name, string Value)[] fields)
    {
        using var reply = await Post(Sign(api, fields));
        return await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }

    /// <summary>How a request such as "joinunion unionId=1001" ends.</summary>
    public async Task<int> Result(string request)
    {
        // Splits on spaces and equals signs, so values can contain neither.
        var words = request.Split(' ');
        var reply = await Call(words[0], [.. words.Skip(1).Select(field => (field.Split('=')[0], field.Split('=')[1]))]);
        return (int)JObject.Parse(reply)["Result"]!;
    }

    public string PackSave(params (string Module, string Text)[] modules) => PackSave(0, modules);

    public string PackSave(double time, params (string Module, string Text)[] modules)
    {
        // A module named twice throws here.
        var texts = modules.ToDictionary(module => module.Module, string? (module) => module.Text);
        return Convert.ToBase64String(SaveCodec.Pack(new() { UserID = Login.userId, UUID = "lineage", TimeStamp = time, Modules = texts }));
    }

    /// <summary>
    /// Copies made with "with" share the same Fields dictionary.
    /// </summary>
    public sealed record SignedForm(string Url, Dictionary<string, string> Fields, string Proof, HttpContent? Body = null);
}
