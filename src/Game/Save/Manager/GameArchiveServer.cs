/*
 * Answers who is logged in by asking the account SDK anew at each read, so a change of account
 * shows at once, and posts requests for the archive manager.
 */
using Protocol.@enum;

namespace Game.Save;

public sealed class GameArchiveServer : IArchiveServer
{
    public string UserID => AccountSDKProxy.GetInstance().IsLogin() ? User.UserID : "";

    public string Country => AccountSDKProxy.GetInstance().GetGameUserInfo()?.country ?? "";

    public bool IsOnThisDevice => IsGuest && ServerAddresses.NeedsLocalServer;

    /// <summary>
    /// A guest login whose platform id differs from this device's id does not count, nor does
    /// missing user info.
    /// </summary>
    public bool IsGuest => AccountSDKProxy.GetInstance().GetGameUserInfo()?.sdkUserInfo is { UserPlatform: LoginType.Guest } guest
        && guest.UserPlatformUid == ZubrTool.GameUtils.GetUniqueId();

    public void Post(string api, Dictionary<string, string> fields, Action<string?> onReply) =>
        NetWorkHelper.UserPostRequest(api, GameConstants.ReqTimeOut, fields, (stage, text, _) =>
        {
            // Wait calls nothing back; every stage other than it and Success is logged and replies
            // null.
            if (stage == ConnectStage.Success)
            {
                onReply(text);
            }
            else if (stage != ConnectStage.Wait)
            {
                Log.Error($"Request /{api} {stage} ");
                onReply(null);
            }
        });
}
