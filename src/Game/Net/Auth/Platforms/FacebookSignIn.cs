using Newtonsoft.Json.Linq;
using Protocol.@enum;

namespace ZubrTool;

/// <summary>Signs in with Facebook, showing its sheet only when nobody is logged in there.</summary>
public sealed class FacebookSignIn : ISignInProvider
{
    private readonly IFacebookSdk _sdk;

    public FacebookSignIn(IFacebookSdk sdk)
    {
        _sdk = sdk;
        sdk.Activate();
    }

    public LoginType Platform => LoginType.Facebook;

    public void SignIn(SignInCallback callback)
    {
        if (_sdk.CurrentUser is { } known)
        {
            Finish(known, callback);
            return;
        }

        _sdk.LogIn(["public_profile"], outcome =>
        {
            if (outcome.IsSuccess && _sdk.CurrentUser is { } user)
            {
                Finish(user, callback);
                return;
            }

            _sdk.LogOut();
            VuVariRUV.Instance.ForgetLoginOf(Platform);
            callback(null, outcome.MErrorCode == AuthErrorType.Cancel ? QVAuthError.Cancelled : outcome);
        });
    }

    public void SignOut(Action<bool> callback)
    {
        _sdk.LogOut();
        callback(true);
    }

    public void GetFbHeadIconUrl(Action<string> callback) => _sdk.Query("me/picture?type=large&redirect=false", reply =>
        callback(reply is null ? "" : JObject.Parse(reply).SelectToken("data.url")?.ToString() ?? ""));

    private void Finish((string UserId, string Token) user, SignInCallback callback) => GetFbHeadIconUrl(url =>
        callback(
            new SDKUserInfo { UserPlatform = Platform, UserPlatformUid = user.UserId, Token = user.Token, headUrl = url },
            QVAuthError.None));
}
