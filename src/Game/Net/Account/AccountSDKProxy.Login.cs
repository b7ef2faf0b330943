/*
 * Carries a login from the player's choice to a game server through a chain of callbacks: Login,
 * OnSignedIn, GetServerList, Login2Server and Login2ServerBack. Each attempt is a LoginFlow that
 * is handed down the chain, and _flow holds the newest one, so a reply that belongs to a replaced
 * attempt is dropped without an answer. A failed step answers with no user and ends the chain. The
 * chain also writes _record, _isLogin and ServerID, which the rest of the class reads.
 */
using Newtonsoft.Json;
using Protocol.account;
using Protocol.@enum;
using ZubrTool;

namespace Game.Net;

// A login takes three steps: the platform names the player, the account server opens their account, a game server lets them in.
public sealed partial class AccountSDKProxy
{
    /// <summary>
    /// Unix time in whole seconds of the last accepted login; a refused call leaves it as it was.
    /// </summary>
    private long _lastClickTime;
    /// <summary>
    /// Logout leaves this set, and that is how CheckAutoLogin can tell that a login has already
    /// been started in this run.
    /// </summary>
    private LoginFlow? _flow;

    public delegate void LoginCallback(GameUserInfo? userInfo, QVAuthError error);

    /// <summary>Whether a returning player is let in without a tap on the login screen.</summary>
    public bool EnableAutoLogin { get; set; }

    /// <summary>Logs in with the remembered sign-in, but only as the first login of a run: after a logout the player chooses.</summary>
    public bool CheckAutoLogin(LoginCallback loginCallBack) =>
        EnableAutoLogin && _flow is null && Auth.GetSDKUserInfo() is { } remembered && Login(remembered.UserPlatform, loginCallBack);

    /// <summary>
    /// Starts a login and answers once, unless a newer login replaces it. False, with no answer, for a second call within
    /// one second and for a platform that the game does not know.
    /// </summary>
    public bool Login(LoginType loginType, LoginCallback callBack, string debugUserID = "")
    {
        var now = Time.Clock.GetUtcNow().ToUnixTimeSeconds();
        // Whole seconds are compared for equality: calls at 10.1 and 10.9 collide, while calls at
        // 10.9 and 11.1 do not. An unknown platform returns before the time is stored, so it does
        // not block the next call.
        if (now == _lastClickTime || PlatformStep(loginType, debugUserID) is not var (name, signIn))
        {
            return false;
        }

        _lastClickTime = now;
        // The flow must be in place before signIn runs, because a step may answer at once, as the
        // refused GameDebug does, and OnSignedIn would drop an answer whose flow is not current.
        // The callback captures the local variable, since the field may have moved on by then.
        var flow = _flow = new LoginFlow(callBack);
        signIn((identity, error) => OnSignedIn(flow, name, identity, error));
        return true;
    }

    /// <summary>
    /// Pairs the event name that OnSignedIn reports with the call that signs in. The guarded
    /// GameDebug case must come first; without debug mode the second one fails through the
    /// callback, so Login still returns true.
    /// </summary>
    private static (string Name, Action<SignInCallback> SignIn)? PlatformStep(LoginType loginType, string debugUserID) => loginType switch
    {
        LoginType.Guest => ("LoginGuest", Auth.LoginGuest),
        LoginType.Apple => ("LoginApple", Auth.LoginApple),
        LoginType.Facebook => ("LoginFb", Auth.LoginFb),
        LoginType.Google => ("LoginGoogle", Auth.LoginGoogle),
        LoginType.GameDebug when GameConstants.DEBUG_MODEL => ("LoginDebug", done => Auth.LoginDebug(done, debugUserID)),
        LoginType.GameDebug => ("LoginDebug", done => done(null, QVAuthError.Failed)),
        _ => null,
    };

    private static string Campaign()
    {
        var analytics = BISystem.GetInstance();
        var language = Device.Current.SystemCulture.EnglishName.Split(' ')[0];
        // The position gives each value its meaning, and a null one leaves its place empty between
        // the signs. The language is the first word of the culture's name: "English (United
        // States)" gives "English".
        return string.Join('#', analytics.GetAf("campaign"), analytics.GetAf("media_source"), language, analytics.GetClientInfo("country"));
    }

    /// <summary>
    /// The last server counts only while it is still listed: with last server 7 and servers 3 and 5
    /// the result is 3. The list must not be empty, which GetServerList checks before it goes on.
    /// </summary>
    private static int GetLoginServerID(GameUserInfo record) =>
        record.lastLoginServerID > 0 && record.serverList.Exists(server => server.serverId == record.lastLoginServerID)
            ? record.lastLoginServerID
            : record.serverList[0].serverId;

    private static string GameServerUrl(GameUserInfo record)
    {
        // A debug choice wins only if DebugServers holds a non-empty address for it; otherwise the
        // record's own serverUrl is used, so that must be filled in first.
        var choice = GameConstants.DEBUG_MODEL ? Preferences.GetString(GameConstants.GM_QV_SERVER, NetWorkHelper.DefaultDebugServer) : "";
        return NetWorkHelper.DebugServers.GetValueOrDefault(choice) is { Length: > 0 } url ? url : record.serverUrl;
    }

    private void OnSignedIn(LoginFlow flow, string step, SDKUserInfo? identity, QVAuthError? error)
    {
        // The platform's answer does not pass through Send, so it needs its own test for a
        // replaced flow.
        if (flow != _flow)
        {
            return;
        }

        if (identity is null || error is { IsSuccess: false })
        {
            // A missing identity may come with no error or even a successful one; Failed replaces
            // both, so that a null user is not reported as a success.
            flow.Answer(null, error is { IsSuccess: false } ? error : QVAuthError.Failed);
            return;
        }

        BIEventHelper.SendEvent(
            step, ("UserPlatformUid", identity.PublicUid), ("UserPlatform", identity.UserPlatform), ("Result", "Success"));
        // Saved before the account server has judged it. Only a TOKEN_ERROR reply clears it again;
        // after other failures it stays for a later try.
        Auth.SetSDKUserInfo(identity, save: true);
        GetServerList(flow, identity);
    }

    private void GetServerList(LoginFlow flow, SDKUserInfo identity)
    {
        var request = new AC_ServerListReq
        {
            appid = int.Parse(GameConstants.AppID),
            appVersion = GameVersion.GetInstance().ClientVersion,
            sdkChannel = (int)identity.UserPlatform,
            sdkUid = identity.UserPlatformUid,
            token = identity.Token ?? "",
            campaign = Campaign(),
        };
        BIEventHelper.SendEvent("GetServerList");
        Send<AC_ServerListResp>(flow, request, reply =>
        {
            // Both parts are needed further on: the account id for the next request, and at least
            // one server for GetLoginServerID to fall back on.
            if (reply.Message is { accountID.Length: > 0, serverList.Count: > 0 } account)
            {
                Login2Server(flow, OpenRecord(account, identity));
                return;
            }

            if (reply.RespCode == ProtoErrorCode.TOKEN_ERROR)
            {
                Auth.Logout(_ => Auth.SetSDKUserInfo(null, save: true));
            }

            BIEventHelper.SendEvent("GetServerListError", ("respCode", (int)reply.RespCode), ("resultCode", reply.ResultCode));
            flow.Answer(null, QVAuthError.Failed);
        });
    }

    private GameUserInfo OpenRecord(AC_ServerListResp account, SDKUserInfo identity)
    {
        BIEventHelper.SendEvent(
            "GetServerListSuccess",
            ("accountID", account.accountID),
            ("serverList", JsonConvert.SerializeObject(account.serverList)),
            ("lastLoginServerID", account.lastLoginServer),
            ("bindSDKInfoList", JsonConvert.SerializeObject(account.bindSDKInfoList)));
        // The new record is visible from here on, but its userId and token stay empty until the
        // game server replies. IsLogin must therefore be false, even if an earlier login had set
        // it.
        _isLogin = false;
        return _record = new GameUserInfo
        {
            accountID = account.accountID,
            accountToken = account.accountToken,
            lastLoginServerID = account.lastLoginServer,
            serverList = account.serverList,
            bindSDKInfoList = account.bindSDKInfoList,
            sdkUserInfo = identity,
        };
    }

    private void Login2Server(LoginFlow flow, GameUserInfo record)
    {
        // Set before the reply, so it names the server being tried even when the login then fails.
        ServerID = GetLoginServerID(record);
        var version = GameVersion.GetInstance().ClientVersion;
        var request = new AC_LoginAccountReq { loginServerAccountID = record.accountID, serverId = ServerID, appVersion = version };
        BIEventHelper.SendEvent("Login2Server", ("serverId", ServerID), ("loginServerAccountID", record.accountID));
        Send<AC_LoginAccountResp>(flow, request, reply =>
        {
            if (reply.Message is { userId.Length: > 0, serverUrl.Length: > 0 } login)
            {
                Login2ServerBack(flow, record, login);
                return;
            }

            BIEventHelper.SendEvent("Login2ServerError");
            flow.Answer(null, QVAuthError.Failed);
        });
    }

    private void Login2ServerBack(LoginFlow flow, GameUserInfo record, AC_LoginAccountResp login)
    {
        (record.userId, record.token, record.country, record.moveState) = (login.userId, login.token, login.country, login.moveState);
        (record.serverUrl, record.chatUrl, record.attrUrl) = (login.serverUrl, login.chatUrl, login.attrUrl);
        BIEventHelper.SendEvent(
            "Login2ServerSuccess",
            ("userId", login.userId),
            ("attrUrl", login.attrUrl),
            ("moveState", login.moveState),
            ("serverUrl", login.serverUrl));
        // The order matters: GameServerUrl reads the serverUrl just copied into the record, and
        // the address is set before anyone is told that the login succeeded.
        NetWorkHelper.SetMongoUrl(GameServerUrl(record));
        _isLogin = true;
        Auth.SaveLastLoginUserInfo();
        if (string.IsNullOrEmpty(record.sdkUserInfo.headUrl))
        {
            flow.Answer(record, QVAuthError.None);
            return;
        }

        // The answer waits for the picture request to call back, but ignores its result. IsLogin
        // is already true in the meantime.
        AvatarPictures.GetInstance().RequestImage(record.userId, record.sdkUserInfo.headUrl, _ => flow.Answer(record, QVAuthError.None));
    }

    // A late reply of an older login must not write its ids and tokens into a newer account's record.
    private void Send<TReply>(LoginFlow flow, object request, Action<ProtoReply<TReply>> onReply)
        where TReply : class => ProtoRequest.Send<TReply>(request, reply =>
        {
            if (flow == _flow)
            {
                onReply(reply);
            }
        });

    /// <summary>
    /// A class rather than a record, because flows are compared by reference: two logins with the
    /// same callback are still different attempts.
    /// </summary>
    private sealed class LoginFlow(LoginCallback answer)
    {
        public LoginCallback Answer { get; } = answer;
    }
}
