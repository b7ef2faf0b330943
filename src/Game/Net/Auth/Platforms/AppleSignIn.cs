/*
 * Chooses the first step from what is stored and from the manager's three-way reply, and falls
 * back to the sheet when a quieter step finds no user. Successful routes all end in Finish, which
 * stores the user id in Preferences and the token in Credentials. The two belong together: Forget
 * removes both, and SignIn needs both.
 */
using Protocol.@enum;

namespace ZubrTool;

/// <summary>Signs in with Apple in the least intrusive way that works: the stored credential, the quick login, then the sheet.</summary>
public sealed class AppleSignIn(IAppleAuthManager manager) : ISignInProvider
{
    public const string AppleUserIdKey = "AppleUserId";
    public const string AppleUserIdToken = "AppleUserToken";

    public LoginType Platform => LoginType.Apple;

    public void SignIn(SignInCallback callback)
    {
        // If either half is missing there is nothing to check, so the sheet comes at once.
        if (!Preferences.HasKey(AppleUserIdKey) || Credentials.Instance.Get(AppleUserIdToken) is not { } token)
        {
            LoginAppleWithID(callback);
            return;
        }

        var userId = Preferences.GetString(AppleUserIdKey);
        manager.IsAuthorized(userId, authorized =>
        {
            // True reuses the stored pair without another login, false tries the quick login
            // first, and null skips that and opens the sheet.
            Action<SignInCallback> next = authorized switch
            {
                true => done => Finish((userId, token), done),
                false => LoginAppleQuick,
                null => LoginAppleWithID,
            };
            next(callback);
        });
    }

    public void LoginAppleQuick(SignInCallback callback)
    {
        // The old pair goes before the attempt, so a failed login leaves nothing for the next
        // SignIn to reuse.
        Forget();
        manager.QuickLogin(found =>
        {
            if (found is { } user)
            {
                Finish(user, callback);
                return;
            }

            LoginAppleWithID(callback);
        });
    }

    public void LoginAppleWithID(SignInCallback callback)
    {
        Forget();
        manager.LoginWithAppleId(user => Finish(user, callback), reason =>
        {
            Log.Info("Sign in with Apple failed " + reason);
            callback(null, new QVAuthError(AuthErrorType.Error, reason));
        });
    }

    public void SignOut(Action<bool> callback)
    {
        // Only the stored pair is removed; the manager is not asked, so the answer is true at
        // once.
        Forget();
        callback(true);
    }

    public void Update() => manager.Update();

    private static void Forget()
    {
        Preferences.DeleteKey(AppleUserIdKey);
        Credentials.Instance.Set(AppleUserIdToken, null);
    }

    /// <summary>
    /// For a stored pair that is still authorized this writes the same values back.
    /// </summary>
    private void Finish((string UserId, string Token) user, SignInCallback callback)
    {
        Preferences.SetString(AppleUserIdKey, user.UserId);
        Credentials.Instance.Set(AppleUserIdToken, user.Token);
        callback(new SDKUserInfo { UserPlatform = Platform, UserPlatformUid = user.UserId, Token = user.Token }, QVAuthError.None);
    }
}
