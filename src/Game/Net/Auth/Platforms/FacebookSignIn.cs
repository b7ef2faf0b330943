/*
 * Offers a normal and a limited sign-in, which share LogInUnless: it skips the sheet for a user
 * who is already logged in and cleans up after a failed one. Both then read the user from the SDK
 * and turn it into an SDKUserInfo. The normal one also queries the picture address before it
 * answers, while the limited user brings its own.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Protocol.@enum;

namespace ZubrTool;

/// <summary>Signs in with Facebook, showing its sheet only when nobody is logged in there.</summary>
public sealed class FacebookSignIn : ISignInProvider
{
    private static readonly string[] Permissions = ["public_profile"];

    private readonly IFacebookSdk _sdk;

    public FacebookSignIn(IFacebookSdk sdk)
    {
        _sdk = sdk;
        sdk.Activate();
    }

    public LoginType Platform => LoginType.Facebook;

    public void SignIn(SignInCallback callback) =>
        LogInUnless(_sdk.CurrentUser != null, done => _sdk.LogIn(Permissions, done), callback, () =>
        {
            // The sheet reports only an outcome, so the user is read afresh here; there may still
            // be none, which counts as a failure.
            if (_sdk.CurrentUser is not var (userId, token))
            {
                callback(null, QVAuthError.Failed);
                return;
            }

            // A missing picture does not fail the sign-in: the address is then empty, and
            // Login2ServerBack requests no image.
            GetFbHeadIconUrl(url => callback(Identity(userId, token, url), QVAuthError.None));
        });

    /// <summary>The sign-in for a player who does not allow tracking.</summary>
    public void LoginFB_Limit(SignInCallback callback) =>
        LogInUnless(_sdk.LimitedUser != null, done => _sdk.LogInLimited(Permissions, Secrets.NewToken(), done), callback, () =>
        {
            var identity = _sdk.LimitedUser is var (userId, token, url) ? Identity(userId, token, url) : null;
            callback(identity, identity == null ? QVAuthError.Failed : QVAuthError.None);
        });

    public void SignOut(Action<bool> callback)
    {
        _sdk.LogOut();
        callback(true);
    }

    /// <summary>Answers with the empty text when there is no picture to be had.</summary>
    public void GetFbHeadIconUrl(Action<string> callback) =>
        _sdk.Query("me/picture?type=large&redirect=false", reply => callback(PictureUrlIn(reply)));

    private static string PictureUrlIn(string? reply)
    {
        try
        {
            // A reply of {"data":{"url":"x"}} gives "x". A null reply, a missing field or invalid
            // JSON gives empty text.
            return JObject.Parse(reply ?? "{}").SelectToken("data.url")?.ToString() ?? "";
        }
        catch (JsonException)
        {
            return "";
        }
    }

    /// <summary>
    /// Exactly one of the two paths runs: onLoggedIn, at once or after the sheet, or onFailure.
    /// </summary>
    private void LogInUnless(bool isLoggedIn, Action<Action<QVAuthError>> showSheet, SignInCallback onFailure, Action onLoggedIn)
    {
        if (isLoggedIn)
        {
            onLoggedIn();
            return;
        }

        showSheet(outcome =>
        {
            if (outcome.IsSuccess)
            {
                onLoggedIn();
                return;
            }

            // Cancelling counts as failure here too. The SDK's login and the remembered one are
            // dropped before the caller hears of it, so a retry from the callback starts clean.
            _sdk.LogOut();
            VuVariRUV.Instance.ForgetLoginOf(Platform);
            // A cancellation becomes the shared Cancelled value; other errors pass through with
            // their details.
            onFailure(null, outcome.MErrorCode == AuthErrorType.Cancel ? QVAuthError.Cancelled : outcome);
        });
    }

    private SDKUserInfo Identity(string userId, string token, string pictureUrl) =>
        new() { UserPlatform = Platform, UserPlatformUid = userId, Token = token, headUrl = pictureUrl };
}
