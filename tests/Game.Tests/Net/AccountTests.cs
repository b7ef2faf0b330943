/*
 * Takes an account through its life against the test server: login, stored credentials, choice of
 * server, binding to a platform, logout and deletion. FakePlatforms plays the sign-in services;
 * tests set its token, cancellation or replies and read back its calls. Network.Overrides replaces
 * or delays the server's answer by request name. Remembered reads the credential store rather than
 * the account in memory, so it shows which login outlives the session.
 */
using Newtonsoft.Json;
using Protocol.account;
using Protocol.@enum;
using Protocol.@struct;
using ZubrTool;

namespace Game.Tests;

public sealed class AccountTests : NetTest
{
    private readonly FakePlatforms _platforms;

    /// <summary>
    /// Created in the constructor body, which runs after the base constructor; a field initialiser
    /// would run before it.
    /// </summary>
    public AccountTests() => _platforms = new FakePlatforms();

    /// <summary>
    /// Null means that no login is stored.
    /// </summary>
    private static LoginType? Remembered =>
        Credentials.Instance.Get(VuVariRUV.LAST_USER_INFO) is { } json
            ? JsonConvert.DeserializeObject<SDKUserInfo>(json)!.UserPlatform
            : null;

    [Fact]
    public void GuestGetsTheSameAccountEveryTimeAndNoCredentialLiesInThePlainPreferences()
    {
        Assert.Equal(("", "null"), (User.UserID, Account.Config));
        Assert.True(LogIn().IsSuccess);
        var first = User.UserID;
        Account.Logout(forBind: false);
        Assert.Equal((false, "", null), (Account.IsLogin(), User.UserID, Remembered));

        // Logout has erased the remembered login, so the guest has to be recognised by something
        // else that is kept on the device.
        LogIn();

        Assert.Equal((true, first, "a", LoginType.Guest), (Account.IsLogin(), User.UserID, Account.Config, Remembered));
        Assert.False(Preferences.HasKey(VuVariRUV.LAST_USER_INFO) || Preferences.HasKey("ZUBR_GameUtils_UniqueId"));
    }

    [Fact]
    public void LoginFoundInThePlainPreferencesMovesToTheProtectedStore()
    {
        // The 4 is read back as LoginType.Google below.
        Preferences.SetString(VuVariRUV.LAST_USER_INFO, """{ "UserPlatform": 4, "UserPlatformUid": "old", "Token": "secret" }""");

        Account.Init();

        Assert.Equal((LoginType.Google, false), (Remembered, Preferences.HasKey(VuVariRUV.LAST_USER_INFO)));
        // The printed form of the user must not reveal the token, since such texts easily end up
        // in logs.
        Assert.DoesNotContain("secret", Auth.GetSDKUserInfo()!.ToString());
    }

    [Fact]
    public void SecondTapInOneSecondIsDroppedAndALateReplyOfAnOlderLoginChangesNothing()
    {
        // GameDebug logins are refused without this flag, as the next test shows.
        GameConstants.DEBUG_MODEL = true;
        var held = new TaskCompletionSource<HttpResponseMessage>();
        HttpResponseMessage? late = null;
        // The server handles the older login at once, but its genuine reply is held back until the
        // test releases it.
        Network.Overrides[nameof(AC_LoginAccountReq)] = async server =>
        {
            late = await server();
            return await held.Task.ConfigureAwait(false);
        };
        Assert.True(Account.Login(LoginType.GameDebug, (_, _) => Assert.Fail("Superseded."), "older"));
        Assert.False(Account.Login(LoginType.Guest, (_, _) => Assert.Fail("Dropped.")));
        // Goes past the second in which a further tap is dropped, so the newer login is accepted.
        Host.Advance(2);
        // Cleared so that the newer login is answered at once; the older one is already waiting
        // inside its override.
        Network.Overrides.Clear();
        LogIn(LoginType.GameDebug, "newer");
        var newer = (User.UserID, Account.GetGameUserInfo()!.token);

        // The late reply is released on a background thread, and the following second gives the
        // game time to mishandle it.
        Background.Run(() => held.SetResult(late!));
        Host.Advance(1);

        Assert.Equal(newer, (User.UserID, Account.GetGameUserInfo()!.token));
    }

    [Fact]
    public void TypedIdOpensNoAccountOutsideDebugBuilds()
    {
        GameConstants.DEBUG_MODEL = false;

        Assert.False(LogIn(LoginType.GameDebug, "anybody").IsSuccess);
        // The refusal comes before anything is sent, so it does not depend on the server.
        Assert.Empty(Network.Requests);
    }

    /// <summary>
    /// A last server that is on the list is kept, as with 9. With 0 or the unlisted 5 the first
    /// entry, 7, is taken.
    /// </summary>
    [Theory]
    [InlineData(0, 7)]
    [InlineData(9, 9)]
    [InlineData(5, 7)]
    public void LastServerIsChosenWhileItIsListed(int last, int chosen)
    {
        var list = new AC_ServerListResp { accountID = "1", lastLoginServer = last };
        list.serverList.AddRange([new() { serverId = 7 }, new() { serverId = 9 }]);
        // The list is encoded first and then wrapped in a ResponseData, the nesting in which the
        // game expects a reply.
        var body = ProtoCodec.WrapResponse(new ResponseData { respData = ProtoCodec.Encode(list) });
        Network.Overrides[nameof(AC_ServerListReq)] =
            _ => Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(body) });

        LogIn();

        Assert.Equal(chosen, Account.ServerID);
    }

    [Fact]
    public void RejectedPlatformTokenForgetsTheLogin()
    {
        _platforms.Token = "expired";

        Assert.False(LogIn(LoginType.Facebook).IsSuccess);
        // Both the stored login and the platform's own session have to go, or the same rejected
        // token could be used again.
        Assert.Equal((null, null), (Remembered, _platforms.CurrentUser));
    }

    /// <summary>
    /// The first "sheet" comes from the first login. An authorized credential then needs no further
    /// call, a rejected one costs a quick attempt before the sheet, and an unknown state leads
    /// straight to the sheet.
    /// </summary>
    [Theory]
    [InlineData(true, "sheet")]
    [InlineData(false, "sheet quick sheet")]
    [InlineData(null, "sheet sheet")]
    public void AppleShowsItsSheetAgainOnlyWhenTheStoredCredentialIsNoGood(bool? authorized, string calls)
    {
        LogIn(LoginType.Apple);
        _platforms.AppleAuthorized = authorized;

        Assert.True(LogIn(LoginType.Apple).IsSuccess);
        Assert.Equal(calls, string.Join(' ', _platforms.Calls));
    }

    [Fact]
    public void LogoutIsAnnouncedOnlyOnceTheWindowHasFocus()
    {
        LogIn();
        var announced = 0;
        MSG_UI_DISPLAY_LOGOUT_VIEW.Listen(Stage.Root.Scope, () => announced++);
        // Focus is lost before the logout, so the announcement has to be held back and then made
        // once, not dropped.
        Stage.SetFocus(false);

        Account.Logout(forBind: false);
        Host.Advance(1);
        Assert.Equal(0, announced);
        Stage.SetFocus(true);
        Host.Advance(1);

        Assert.Equal(1, announced);
    }

    [Fact]
    public void PlayerStaysLoggedInUnlessTheServerReallyDeletedTheAccount()
    {
        Assert.False(AnswerOf<bool>(Account.DeleteAccount));
        LogIn();
        var record = Account.GetGameUserInfo()!;
        var userId = record.userId;

        // The record is changed in place, so the request names another user. The deletion then
        // fails and the player stays logged in; with the right id it succeeds and ends the login.
        record.userId = "somebody else";
        Assert.Equal((false, true), (AnswerOf<bool>(Account.DelectAccount), Account.IsLogin()));
        record.userId = userId;
        Assert.Equal((true, false), (AnswerOf<bool>(Account.DelectAccount), Account.IsLogin()));
    }

    [Theory]
    [InlineData(LoginType.Facebook, true)]
    [InlineData(LoginType.Google, true)]
    [InlineData(LoginType.Facebook, false)]
    [InlineData(LoginType.Twitter, false)]
    public void CancelledOrFailedBindingLeavesTheGuestsOwnLoginAlone(LoginType platform, bool cancelled)
    {
        LogIn();
        _platforms.Cancels = cancelled;
        // The server refuses the binding in all four cases; Cancels decides whether the attempt
        // gets that far.
        Network.Overrides[nameof(AC_BindAccountReq)] = TestNetwork.Refusal;

        Assert.Equal((false, false), Bind(platform));
        Assert.Equal((LoginType.Guest, null, null), (Remembered, Auth.BindSDkUserInfo, _platforms.CurrentUser));
    }

    [Fact]
    public void IdentityOfAnotherAccountIsBoundByForceAndUnbindingBringsTheGuestLoginBack()
    {
        // This login gives the Google identity an account of its own, so binding it to the guest
        // later meets a conflict that needs force.
        LogIn(LoginType.Google);
        LogIn();
        var guest = User.UserID;

        Assert.Equal((false, true), Bind(LoginType.Google));
        Assert.True(AnswerOf<bool>(answer => Account.ForceBind(LoginType.Google, (done, _) => answer(done))));
        Assert.Equal((LoginType.Google, "google user"), (Remembered, Account.FindBinding(LoginType.Google)?.sdkUid));
        AnswerOf<AC_BindAccountResp?>(answer => Account.UnBindSDK(LoginType.Google, "google user", answer));
        Assert.Null(Account.FindBinding(LoginType.Google));

        // Logs in with whatever platform is remembered after unbinding, which has to lead to the
        // guest's account.
        LogIn(Remembered!.Value);
        Assert.Equal(guest, User.UserID);
    }

    /// <summary>
    /// No reply, a reply that is not JSON, and JSON without the picture's fields.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<html>")]
    [InlineData("{}")]
    public void FacebookLetsThePlayerInWithoutAPicture(string? reply)
    {
        _platforms.PictureReply = reply;

        Assert.True(LogIn(LoginType.Facebook).IsSuccess);
    }

    [Fact]
    public void LimitedFacebookLoginShowsItsSheetUntilThePlayerAgrees()
    {
        var facebook = new FacebookSignIn(_platforms);
        var answers = new List<(string?, AuthErrorType?)>();

        // The third round would cancel again, yet it succeeds: after the consent of the second
        // round no sheet is shown, so two calls are recorded for three logins.
        foreach (var cancels in new[] { true, false, true })
        {
            _platforms.Cancels = cancels;
            facebook.LoginFB_Limit((user, error) => answers.Add((user?.headUrl, error?.MErrorCode)));
        }

        (string?, AuthErrorType?) success = ("limited.png", AuthErrorType.Success);
        Assert.Equal([(null, AuthErrorType.Cancel), success, success], answers);
        Assert.Equal(["limited", "limited"], _platforms.Calls);
    }

    /// <summary>
    /// Packs the two callback arguments into one tuple, as AnswerOf hands over a single value.
    /// </summary>
    private (bool Done, bool NeedsForce) Bind(LoginType platform) =>
        AnswerOf<(bool, bool)>(answer => Account.BindSDK(platform, (done, needsForce) => answer((done, needsForce))));
}
