using Protocol.@enum;

namespace ZubrTool;

/// <summary>Stands in for a platform in a debug build, so that signing in and binding can be tried on any machine.</summary>
public sealed class DebugSignIn(LoginType platform) : ISignInProvider
{
    /// <summary>Only the server inside a debug build takes this for a proof.</summary>
    public const string Token = "debug";

    public LoginType Platform => platform;

    public void SignIn(SignInCallback callback) =>
        callback(new SDKUserInfo { UserPlatform = platform, UserPlatformUid = $"debug-{platform}", Token = Token }, QVAuthError.None);

    public void SignOut(Action<bool> callback) => callback(true);
}
