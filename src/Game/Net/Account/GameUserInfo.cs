using Protocol.@struct;
using ZubrTool;

namespace Game.Net;

/// <summary>The login record: the account first, and the game login once that has succeeded.</summary>
public sealed class GameUserInfo
{
    public required string accountID { get; init; }
    public required string accountToken { get; init; }
    public required int lastLoginServerID { get; init; }
    public required List<ServerList> serverList { get; init; }
    public required List<BindSDKInfo> bindSDKInfoList { get; init; }

    /// <summary>The platform sign-in that started this login.</summary>
    public required SDKUserInfo sdkUserInfo { get; set; }

    public string userId { get; set; } = "";
    public string token { get; set; } = "";
    public string serverUrl { get; set; } = "";
    public string chatUrl { get; set; } = "";
    public string attrUrl { get; set; } = "";
    public string country { get; set; } = "";
    public int moveState { get; set; }
}
