using Newtonsoft.Json;
using Protocol.@enum;

namespace ZubrTool;

/// <summary>Signs in with Google through the host's own code.</summary>
public sealed class GoogleSignIn(IGoogleSignInBridge bridge) : ISignInProvider
{
    private Action<bool>? _signedOut;

    public LoginType Platform => LoginType.Google;

    public void SignIn(SignInCallback callback) => bridge.SignIn(json =>
    {
        if (Parse(json) is not { code: 0, uid: { } uid } answer)
        {
            callback(null, new QVAuthError(AuthErrorType.Error, ""));
            return;
        }

        callback(
            new SDKUserInfo { UserPlatform = Platform, UserPlatformUid = uid, Token = answer.token, headUrl = answer.head },
            QVAuthError.None);
    });

    public void SignOut(Action<bool> callback)
    {
        _signedOut = callback;
        bridge.Logout();
    }

    /// <summary>Called when the host has signed the player out.</summary>
    public void OnSignedOut() => _signedOut?.Invoke(true);

    private static Answer? Parse(string json)
    {
        try
        {
            return JsonConvert.DeserializeObject<Answer>(json);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private sealed record Answer(int code, string? uid, string? token, string? head);
}
