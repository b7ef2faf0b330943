using Newtonsoft.Json;
using Protocol.@enum;

namespace ZubrTool;

/// <summary>Who a platform says the player is. It holds credentials, so its text form names only the platform.</summary>
public sealed class SDKUserInfo
{
    public LoginType UserPlatform { get; set; }
    public string UserPlatformUid { get; set; } = "";
    public string? Token { get; set; }
    public string UniqueId { get; set; } = GameUtils.GetUniqueId();
    public byte[]? headData { get; set; }
    public string? headUrl { get; set; }

    /// <summary>The user id as analytics and logs may see it. A guest's own id is all it takes to open their account.</summary>
    [JsonIgnore]
    public string PublicUid => UserPlatform == LoginType.Guest ? Secrets.Fingerprint(UserPlatformUid) : UserPlatformUid;

    public override string ToString() => $"{UserPlatform} sign-in";
}
