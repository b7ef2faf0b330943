/*
 * Adds platform identities to the current account and removes them. BindSDK signs in, keeps the
 * identity in Auth.BindSDkUserInfo and passes on to SendBind; BindResult then sorts the server's
 * code and, on success, updates the saved login and the binding list in _record. After NeedsForce
 * the identity stays where it is, so ForceBind can send it again without another sign-in and has
 * to follow such an attempt. UnBindSDK needs no sign-in and touches the list only once the server
 * has confirmed.
 */
using Protocol.account;
using Protocol.@enum;
using Protocol.@struct;
using ZubrTool;

namespace Game.Net;

// Binding gives an account further platform identities to be opened with. Every call is answered once.
public sealed partial class AccountSDKProxy
{
    /// <param name="needForce">The identity owns another account; <see cref="ForceBind"/> takes it from there.</param>
    public delegate void BindCallback(bool result, bool needForce);

    public void BindSDK(LoginType platform, BindCallback bindCallBack, bool force = false)
    {
        (string, object?)[] attempt = [("platform", platform.ToString()), ("force", force)];
        BIEventHelper.SendEvent("BindSDK", attempt);
        Auth.SignIn(platform, (identity, error) =>
        {
            // A missing identity counts as failure even without an error. An error object alone
            // does not: it must also report IsSuccess as false.
            if (identity is null || error is { IsSuccess: false })
            {
                BIEventHelper.SendEvent(
                    "BindSDK_LoginError", [("MErrorCode", error?.MErrorCode), ("MErrorMsg", error?.MErrorMsg), .. attempt]);
                bindCallBack(false, false);
                return;
            }

            BIEventHelper.SendEvent("BindSDK_LoginSuccess", attempt);
            Auth.BindSDkUserInfo = identity;
            SendBind(platform, force, bindCallBack);
        });
    }

    /// <summary>Repeats the last attempt, taking the identity away from the account that owns it.</summary>
    public void ForceBind(LoginType platform, BindCallback bindCallBack) => SendBind(platform, force: true, bindCallBack);

    /// <summary>Removes a binding; answers with the server's reply, or null when none came.</summary>
    public void UnBindSDK(LoginType platform, string sdkuid, Action<AC_BindAccountResp?> result)
    {
        (string, object?)[] binding = [("sdkUid", sdkuid), ("platform", platform.ToString())];
        BIEventHelper.SendEvent("UnBindSDK", [.. binding, ("forceBind", false)]);
        var request = BindRequest(platform, sdkuid);
        request.unBind = true;
        ProtoRequest.Send<AC_BindAccountResp>(request, reply =>
        {
            if (reply.Message is null)
            {
                BIEventHelper.SendEvent(
                    "UnBindSDK_Error", [.. binding, ("resultCode", reply.ResultCode), ("response.respCode", (int)reply.RespCode)]);
            }
            else
            {
                BIEventHelper.SendEvent("UnBindSDK_Success", [.. binding, ("forceBind", false)]);
            }

            // The reply must both echo unBind and report Done; otherwise the local list stays as
            // it is. It is updated before the callback, so the caller already sees the binding
            // gone.
            if (reply.Message is { unBind: true, resultCode: BindResultCode.Done })
            {
                DeleteBindList(platform);
            }

            result(reply.Message);
        });
    }

    public BindSDKInfo? FindBinding(LoginType platform) => _record?.bindSDKInfoList.Find(binding => binding.channelId == (int)platform);

    private AC_BindAccountReq BindRequest(LoginType platform, string sdkuid) =>
        new() { appid = int.Parse(GameConstants.AppID), channel = (int)platform, sdkUid = sdkuid, accountID = _record?.accountID ?? "" };

    private void SendBind(LoginType platform, bool force, BindCallback bindCallBack)
    {
        // Nothing is sent without an identity, as when ForceBind is called with no attempt before
        // it or after AbandonBind has cleared it. The caller still gets its one answer.
        if (Auth.BindSDkUserInfo is not { } identity)
        {
            bindCallBack(false, false);
            return;
        }

        var request = BindRequest(platform, identity.UserPlatformUid);
        (request.token, request.forceBind) = (identity.Token ?? "", force);
        BIEventHelper.SendEvent(
            "BindSDK_SendToServer", ("platform", $"{request.channel}"), ("accountID", request.accountID), ("force", force));
        ProtoRequest.Send<AC_BindAccountResp>(request, reply =>
        {
            // Null when no message came, which makes both comparisons below false: the caller
            // hears of a failure that force would not help. BindResult goes first, so the callback
            // finds the bindings up to date.
            var resultCode = reply.Message?.resultCode;
            BindResult(identity, resultCode);
            bindCallBack(resultCode == BindResultCode.Done, resultCode == BindResultCode.NeedsForce);
        });
    }

    private void BindResult(SDKUserInfo identity, int? resultCode)
    {
        (string, object?) platform = ("platform", identity.UserPlatform.ToString());
        switch (resultCode)
        {
            // Without an answer the attempt is dropped, identity included. The cases for other
            // failures leave it in Auth.BindSDkUserInfo, which NeedsForce relies on.
            case null:
                AbandonBind();
                BIEventHelper.SendEvent("BindSDK_Error", platform);
                break;
            case BindResultCode.NeedsForce:
                BIEventHelper.SendEvent("BindSDK_Error", platform, ("msg", "Has Account Need Force Bind"), ("resp_resultCode", resultCode));
                break;
            case BindResultCode.Done:
                BIEventHelper.SendEvent("BindSDK_Success", platform);
                // The login and the record are changed before the message, so that its listeners
                // read the new binding.
                Auth.SetSDKUserInfo(identity, save: true);
                UpdateGameUserInfo(identity);
                MSG_Account_BIND.Post();
                break;
            default:
                BIEventHelper.SendEvent("BindSDK_Error", platform, ("resp_resultCode", resultCode));
                break;
        }
    }

    // The login that the player came in with is not touched.
    private void AbandonBind()
    {
        if (Auth.BindSDkUserInfo is { } identity && identity != Auth.GetSDKUserInfo())
        {
            Auth.SignOut(identity.UserPlatform, _ => { });
        }

        // From here on ForceBind fails at once, until BindSDK has signed in again.
        Auth.BindSDkUserInfo = null;
    }

    private void UpdateGameUserInfo(SDKUserInfo identity)
    {
        // Keeps one entry for each platform: binding a second identity of the same platform
        // replaces the uid in place instead of adding a rival entry. Without a record there is
        // nothing to update, and the call does nothing.
        if (FindBinding(identity.UserPlatform) is { } binding)
        {
            binding.sdkUid = identity.UserPlatformUid;
            return;
        }

        _record?.bindSDKInfoList.Add(new BindSDKInfo { channelId = (int)identity.UserPlatform, sdkUid = identity.UserPlatformUid });
    }

    private void DeleteBindList(LoginType platform)
    {
        if (_record is null || FindBinding(platform) is not { } binding)
        {
            return;
        }

        _record.bindSDKInfoList.Remove(binding);

        // The identity no longer opens this account, so remembering it would start the next run in an empty one.
        if (Auth.GetSDKUserInfo()?.UserPlatform == platform)
        {
            Auth.SetSDKUserInfo(_record.sdkUserInfo, save: true);
        }
    }
}
