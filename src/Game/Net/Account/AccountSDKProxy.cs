using System.Collections;
using Protocol.account;
using Protocol.@enum;
using ZubrTool;

namespace Game.Net;

/// <summary>Owns the login record and ends it again; logging in and binding are in the other parts of this class.</summary>
public sealed partial class AccountSDKProxy : SingletonObject<AccountSDKProxy>
{
    private GameUserInfo? _record;
    private bool _isLogin;
    private string? _config;

    /// <summary>The game server chosen at the last login.</summary>
    public int ServerID { get; private set; }

    /// <summary>The configuration letter picked on the debug panel; empty for the server's own.</summary>
    public string GM_SelectConfig { get; set; } = "";

    /// <summary>The account that a tester's next guest login takes; empty for the device's own.</summary>
    public string gm_userid { get; set; } = "";

    /// <summary>The player's configuration letter, or "null" before a login. It holds for the whole run, as the tables do.</summary>
    public string Config
    {
        get
        {
            if (GameConstants.DEBUG_MODEL && GM_SelectConfig.Length > 0)
            {
                return GM_SelectConfig;
            }

            _config ??= _record?.attrUrl is [.., var letter] ? char.ToLowerInvariant(letter).ToString() : null;
            return _config ?? "null";
        }
    }

    private static VuVariRUV Auth => VuVariRUV.Instance;

    public void Init() => Auth.Init();

    public bool IsLogin() => _isLogin;

    public GameUserInfo? GetGameUserInfo() => _record;

    public GameUserInfo? GetUserInfo() => _record;

    public string? GetBiGuestUserID() => ZubrTool.GameUtils.GetBiGuestUserID();

    public string GetUserID()
    {
        if (string.IsNullOrEmpty(_record?.userId))
        {
            DebugLog.Error("无法获取UserID");
        }

        return _record?.userId ?? "";
    }

    /// <summary>
    /// The server has answered that the login of this token is over, as when the account was opened on another device.
    /// </summary>
    public void OnLoginEnded(string? token)
    {
        if (_isLogin && token == _record?.token)
        {
            RTSManager.GetInstance().OnKickOut();
        }
    }

    /// <summary>Signs out and leaves the game or, with <paramref name="forBind"/>, only gives up the binding in progress.</summary>
    public void Logout(bool forBind)
    {
        if (forBind)
        {
            AbandonBind();
            return;
        }

        Auth.SignOut(Auth.GetSDKUserInfo()?.UserPlatform ?? LoginType.Guest, signedOut =>
        {
            if (signedOut)
            {
                Auth.SetSDKUserInfo(null, save: true);
                GotoLogin();
            }
        });
    }

    /// <summary>Deletes the account and, if that worked, leaves the game.</summary>
    public void DelectAccount(Action<bool>? callBack)
    {
        (string, object?)[] ids = [("delete_userId", _record?.userId), ("delete_accountId", _record?.accountID)];
        BIEventHelper.SendEvent("DeleteAccountReq", ids);
        DeleteAccountReq(reply =>
        {
            var deleted = reply?.result ?? false;
            BIEventHelper.SendEvent(deleted ? "DeleteAccountReqSuccess" : "DeleteAccountReqError", ids);
            if (deleted)
            {
                GotoLogin();
            }

            callBack?.Invoke(deleted);
        });
    }

    /// <summary>Deletes the account without leaving the game.</summary>
    public void DeleteAccount(Action<bool> loginCallBack)
    {
        BIEventHelper.SendEvent("DeleteAccount");
        DeleteAccountReq(reply =>
        {
            if (reply is not null)
            {
                BIEventHelper.SendEvent(reply.result ? "DeleteAccount_Success" : "DeleteAccount_Failed");
            }

            loginCallBack(reply?.result ?? false);
        });
    }

    private void DeleteAccountReq(Action<AC_DeleteAccountResp?> callBack)
    {
        if (_record is null)
        {
            Log.Error("当前没有登录");
            callBack(null);
            return;
        }

        var request = new AC_DeleteAccountReq { userId = _record.userId, loginServerAccountID = _record.accountID };
        ProtoRequest.Send<AC_DeleteAccountResp>(request, reply =>
        {
            if (reply.RespCode != ProtoErrorCode.SUCCESS)
            {
                Log.Error($"The account was not deleted: {reply.RespCode}");
            }
            else if (reply.Message is { result: true })
            {
                RTSManager.GetInstance().ForgetDeletedAccount();
            }

            callBack(reply.Message);
        });
    }

    private void GotoLogin()
    {
        _isLogin = false;
        Routine.Start(NotifyLogout());
    }

    private IEnumerator NotifyLogout()
    {
        while (!Stage.HasFocus)
        {
            yield return null;
        }

        MSG_UI_DISPLAY_LOGOUT_VIEW.Post();
        _record = null;
    }
}
