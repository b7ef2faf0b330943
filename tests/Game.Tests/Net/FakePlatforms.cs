/*
 * Stands in for the Facebook, Apple and Google sign-in so that tests can log in without a real
 * platform. Creating it registers the three sign-ins with the shared VuVariRUV.Instance. Tests
 * then set the properties, and the methods pass the arranged outcome to the callback before they
 * return.
 */
using ZubrTool;

namespace Game.Tests;

/// <summary>The three sign-in platforms, answering at once as the test has arranged.</summary>
public sealed class FakePlatforms : IFacebookSdk, IAppleAuthManager, IGoogleSignInBridge
{
    public FakePlatforms()
    {
        VuVariRUV.Instance.Register(new FacebookSignIn(this));
        VuVariRUV.Instance.Register(new AppleSignIn(this));
        VuVariRUV.Instance.Register(new GoogleSignIn(this));
    }

    /// <summary>
    /// Notes just the limited, quick and sheet logins, in order; the other calls leave no trace.
    /// </summary>
    public List<string> Calls { get; } = [];

    /// <summary>
    /// Applies to Facebook and Google. The Apple methods do not look at it.
    /// </summary>
    public bool Cancels { get; set; }

    public string Token { get; set; } = TestNetwork.ValidToken;

    public bool? AppleAuthorized { get; set; } = true;

    public (string UserId, string Token)? CurrentUser { get; private set; }

    public (string UserId, string Token, string ImageUrl)? LimitedUser { get; private set; }

    public string? PictureReply { get; set; } = """{ "data": { "url": "http://pictures.test/me.png" } }""";

    public void Activate()
    {
    }

    public void LogIn(IReadOnlyList<string> permissions, Action<QVAuthError> done)
    {
        // Set before the callback runs, so that it can already read the user.
        CurrentUser = Cancels ? null : ("facebook user", Token);
        done(Cancels ? QVAuthError.Cancelled : QVAuthError.None);
    }

    public void LogInLimited(IReadOnlyList<string> permissions, string nonce, Action<QVAuthError> done)
    {
        Calls.Add("limited");
        LimitedUser = Cancels ? null : ("limited user", Token, "limited.png");
        done(Cancels ? QVAuthError.Cancelled : QVAuthError.None);
    }

    public void LogOut() => (CurrentUser, LimitedUser) = (null, null);

    public void Query(string path, Action<string?> done) => done(PictureReply);

    public void IsAuthorized(string userId, Action<bool?> done) => done(AppleAuthorized);

    public void QuickLogin(Action<(string UserId, string Token)?> done)
    {
        Calls.Add("quick");
        // Quick login never finds a user here, which leaves the sheet as Apple's way in.
        done(null);
    }

    public void LoginWithAppleId(Action<(string UserId, string Token)> done, Action<string> failed)
    {
        Calls.Add("sheet");
        done(("apple user", Token));
    }

    public void Update()
    {
    }

    /// <summary>
    /// Cancelling changes just the code, to 5; uid and token are still sent.
    /// </summary>
    public void SignIn(Action<string> done) =>
        done($$"""{ "code": {{(Cancels ? 5 : 0)}}, "uid": "google user", "token": "{{Token}}", "head": "" }""");

    public void Logout() => VuVariRUV.Instance.LogoutGoogleCallBack();
}
