using System.Net;
using Protocol.@struct;
using DelReqHeadDate = Game.Net.NetworkConnect.DelReqHeadDate;
using Fields = System.Collections.Generic.Dictionary<string, string>;

namespace Game.Net;

/// <summary>The gateway of every server-backed feature: adds who is asking, signs the fields and sends them to the game server.</summary>
public static class NetWorkHelper
{
    /// <summary>The debug server choice that leaves the address of the login reply alone.</summary>
    public const string DefaultDebugServer = "Toggle_default";

    private const int ProtocolTimeout = 30000;

    /// <summary>Whether the version file marks this client as under store review.</summary>
    public static bool ReviewFlag
    {
        get => State.Instance.InReview;
        set => State.Instance.InReview = value;
    }

    /// <summary>The game servers that a debug build can be pointed at, by the name of their toggle on the login screen.</summary>
    public static Fields DebugServers => new()
    {
        [DefaultDebugServer] = "",
        ["Toggle_test"] = ServerAddresses.Instance.Game(ServerSet.Test),
        ["Toggle_lan"] = ServerAddresses.Instance.Game(ServerSet.Lan),
    };

    /// <summary>The preference that holds a debug build's choice of login server: 0 test, 1 LAN, 2 production.</summary>
    public static string LoginServerChoiceKey => AppContext.BaseDirectory + "LOGIN_SERVER_TEST";

    /// <summary>Selects a <see cref="ServerSet"/> by its number; any other number changes nothing.</summary>
    public static void SetServerStatus(int status)
    {
        if (Enum.IsDefined((ServerSet)status))
        {
            State.Instance.Set = (ServerSet)status;
            State.Instance.Url = null;
        }
    }

    [GameStep(GamePhase.Start, 7)]
    public static void SelectServerSet() => SetServerStatus((int)(GameConstants.DEBUG_MODEL ? ServerSet.Lan : ServerSet.Production));

    public static string GetMogoUrl() => State.Instance.Url ?? ServerAddresses.Instance.Game(State.Instance.Set);

    public static void SetMongoUrl(string url) => State.Instance.Url = url;

    public static string GetQvLoginServerURL()
    {
        if (GameConstants.DEBUG_MODEL)
        {
            var choice = Preferences.GetInt(LoginServerChoiceKey);
            return ServerAddresses.Instance.Login(choice switch { 1 => ServerSet.Lan, 2 => ServerSet.Production, _ => ServerSet.Test });
        }

        if (ReviewFlag)
        {
            Log.Warning("当前是审核服，上线前需要切换到正式服");
        }

        return ServerAddresses.Instance.Login(ReviewFlag ? ServerSet.Test : ServerSet.Production);
    }

    /// <summary>Posts a signed form. The map receives the added fields, so pass a fresh one each time.</summary>
    public static void UserPostRequest(string api, int timeout, Fields fields, DelReqHeadDate onResponse)
    {
        UserAppend(fields);
        var url = $"{GetMogoUrl()}/{api}";
        PostRequest(api, timeout, fields, (stage, text, code) =>
        {
            if (stage != ConnectStage.Success && GameConstants.DEBUG_MODEL)
            {
                DebugLog.Error($"UserPostRequest Error:{stage} URL:{url}");
            }

            onResponse(stage, text, code);
        });
    }

    /// <summary>Sends a signed GET; the callback also hears <c>Wait</c> in every frame.</summary>
    public static void UserGetRequest(string api, int timeout, Fields fields, DelReqHeadDate onResponse)
    {
        UserAppend(fields);
        GetRequest(api, timeout, fields, onResponse);
    }

    public static void PostRequest(string api, int timeout, Fields fields, DelReqHeadDate onResponse)
    {
        EncryptSign(fields);
        var proof = ProveSession(api, fields[RequestSignature.Field]);
        NetworkConnect.Instance.PostRequest($"{GetMogoUrl()}/{api}", timeout, fields, HeedEndOfLogin(onResponse), proof);
    }

    public static void GetRequest(string api, int timeout, Fields fields, DelReqHeadDate onResponse)
    {
        EncryptSign(fields);
        var query = string.Join('&', fields.Select(field => $"{field.Key}={EscapeQueryValue(field.Value)}"));
        var proof = ProveSession(api, fields[RequestSignature.Field]);
        NetworkConnect.Instance.GetRequest($"{GetMogoUrl()}/{api}?{query}", timeout, proof, HeedEndOfLogin(onResponse));
    }

    public static void UserAppend(Fields fields)
    {
        fields["uid"] = User.UserID;
        fields["os"] = "android";
        fields["version"] = GameVersion.GetInstance().ClientVersion;
        fields["config"] = AccountSDKProxy.GetInstance().Config;
    }

    public static void EncryptSign(Fields fields)
    {
        if (fields.ContainsValue(null!))
        {
            throw new ArgumentException("A field without a value cannot be signed.", nameof(fields));
        }

        var secret = State.Instance.Set == ServerSet.Production ? SigningSecrets.Production : SigningSecrets.Test;
        fields.Add(RequestSignature.Field, RequestSignature.Compute(fields, secret));
    }

    /// <summary>A signed GET whose answer nobody needs.</summary>
    public static void Request(string api) => GameRequest.Report.Get<object>(api, static _ => { });

    /// <summary>A signed POST whose answer nobody needs.</summary>
    public static void Report(string api, Fields fields) => UserPostRequest(api, GameConstants.ReqTimeOut, fields, IgnoreReply(api));

    /// <summary>A signed GET in the background; <see cref="GameRequest"/> has the other ways to ask.</summary>
    public static void Request<T>(string api, Action<T> onData, Action? onError, params (string Key, object Value)[] parameters) =>
        GameRequest.Report.Get(api, onData, onError, parameters);

    /// <summary>Posts a protocol envelope; answers (200, record), (400, null) for an unreadable reply, or (HTTP status, null).</summary>
    public static void RequestPost(string url, byte[] postData, Action<long, ResponseData?> callBack) =>
        NetworkConnect.Instance.PostRequestByte(url, ProtocolTimeout, postData, (stage, body, code) =>
        {
            if (body is null || code != (long)HttpStatusCode.OK)
            {
                LogFailure(url, stage, code);
                callBack(code, null);
                return;
            }

            var record = ProtoCodec.UnwrapResponse(body);
            callBack(record is null ? (long)HttpStatusCode.BadRequest : code, record);
        });

    /// <summary>The header that ties one signed request to the present login; null while there is none.</summary>
    public static Fields? ProveSession(string api, string signature) =>
        AccountSDKProxy.GetInstance().GetGameUserInfo() is { token: { Length: > 0 } token }
            ? new() { [SessionProof.Header] = SessionProof.Create(token, ++State.Instance.Sequence, api, signature) }
            : null;

    private static DelReqHeadDate HeedEndOfLogin(DelReqHeadDate onResponse)
    {
        var token = AccountSDKProxy.GetInstance().GetGameUserInfo()?.token;
        return (stage, text, code) =>
        {
            if (code == (long)HttpStatusCode.Unauthorized)
            {
                AccountSDKProxy.GetInstance().OnLoginEnded(token);
            }

            onResponse(stage, text, code);
        };
    }

    // Values travel as they are, except for the characters that would end the value or change what the server reads.
    private static string EscapeQueryValue(string value) =>
        value.Replace("%", "%25").Replace("&", "%26").Replace("+", "%2B").Replace("#", "%23").Replace(" ", "%20");

    private static DelReqHeadDate IgnoreReply(string api) => (stage, _, code) =>
    {
        if (stage is not (ConnectStage.Success or ConnectStage.Wait))
        {
            LogFailure(api, stage, code);
        }
    };

    private static void LogFailure(string what, ConnectStage stage, long code) =>
        Log.Error($"Net Work Error {what}, status {stage}, code {code}");

    private sealed class State : CSingleton<State>
    {
        public ServerSet Set { get; set; } = ServerSet.Lan;
        public string? Url { get; set; }
        public bool InReview { get; set; }
        public long Sequence { get; set; }
    }
}
