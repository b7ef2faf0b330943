using Protocol.account;
using Protocol.@enum;
using Protocol.@struct;

namespace Game.Net;

/// <summary>Sends protocol messages to the account server and the chat server. Every call is answered once.</summary>
public static class ProtoRequest
{
    /// <summary>Sends to the account server.</summary>
    public static void Request(string protoName, object message, Action<long, ResponseData?> callBack)
    {
        var token = AccountSDKProxy.GetInstance().GetGameUserInfo()?.accountToken ?? "";
        NetWorkHelper.RequestPost(NetWorkHelper.GetQvLoginServerURL(), ProtoCodec.WrapRequest(protoName, message, "", token), callBack);
    }

    /// <summary>Sends to the chat server at <paramref name="url"/>.</summary>
    public static void Request(string protoName, object message, string url, Action<long, ResponseData?> callBack)
    {
        var token = AccountSDKProxy.GetInstance().GetGameUserInfo()?.token ?? "";
        NetWorkHelper.RequestPost(url, ProtoCodec.WrapRequest(protoName, message, User.UserID, token), callBack);
    }

    /// <summary>Sends to the account server, or to <paramref name="url"/>, and reads the reply message.</summary>
    public static void Send<TReply>(object message, Action<ProtoReply<TReply>> callBack, string? url = null)
        where TReply : class
    {
        var token = AccountSDKProxy.GetInstance().GetGameUserInfo()?.token;
        if (url is null)
        {
            Request(message.GetType().Name, message, Read);
        }
        else
        {
            Request(message.GetType().Name, message, url, Read);
        }

        void Read(long resultCode, ResponseData? record)
        {
            var code = (ProtoErrorCode)(record?.respCode ?? 0);
            if (url is not null && code == ProtoErrorCode.TOKEN_ERROR)
            {
                AccountSDKProxy.GetInstance().OnLoginEnded(token);
            }

            var reply = code == ProtoErrorCode.SUCCESS && ProtoCodec.TryDecode<TReply>(record?.respData, out var read) ? read : null;
            callBack(new ProtoReply<TReply>(resultCode, code, reply));
        }
    }

    /// <summary>The serializer compiles code for each message on first use, which would stall the frame of the login.</summary>
    public static void WarmUp()
    {
        ProtoCodec.WrapRequest("", new AC_ServerListReq(), "", "");
        ProtoCodec.WrapResponse(new ResponseData());
        object[] loginMessages = [new AC_ServerListResp(), new AC_LoginAccountReq(), new AC_LoginAccountResp()];
        Array.ForEach(loginMessages, message => ProtoCodec.Encode(message));
    }
}
