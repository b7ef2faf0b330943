/*
 * Drives the title screen as a player would, from the terms and the version check through login to
 * the first level. The tests run against TestNetwork, whose Overrides replace the answer to a
 * named request and whose Requests list shows what the game asked for. Await finds the moment a
 * widget can be tapped, and ReachTheGame confirms that a login went through. Overrides must be in
 * place before the step that sends the request.
 */
using Protocol.account;
using Protocol.@enum;
using Protocol.@struct;

namespace Game.Tests;

public sealed class LoginScreenTests : IDisposable
{
    private const string Guest = "UILoginView/Guest";
    private const string Enter = "UILoginView/Enter";
    private const string Dialog = "UIUpgradeConfirmView/";
    private const string NoConnection = "UICommonPopupTipsView/Confirm";

    /// <summary>
    /// Each answer is a function that receives the normal server call and returns the response to
    /// deliver. Most ignore that call. "cut short" performs it and passes on the first 20 bytes, so
    /// the server has handled the request although the game cannot read the reply; the range needs
    /// a reply of at least 20 bytes.
    /// </summary>
    private static readonly Dictionary<string, TestNetwork.Answer> BadAnswers = new()
    {
        ["refused"] = TestNetwork.Refusal,
        ["none"] = TestNetwork.Silence,
        ["status 500"] = TestNetwork.Reply("{}", 500),
        ["empty"] = TestNetwork.Reply(""),
        ["a web page"] = TestNetwork.Reply("<html>Sign in to this network</html>"),
        ["a number out of range"] = TestNetwork.Reply("""{ "code": 1e99, "save": 1e999 }"""),
        ["an error code"] = _ => Bytes(ProtoCodec.WrapResponse(new ResponseData { respCode = (int)ProtoErrorCode.SERVER_ERROR })),
        ["a hollow message"] = _ => Bytes(ProtoCodec.WrapResponse(new ResponseData { respData = [] })),
        ["cut short"] = async server => await Bytes((await (await server()).Content.ReadAsByteArrayAsync())[..20]),
    };

    private readonly TestGame _game = TestGame.Launch();

    /// <summary>
    /// Names of the requests made on the way in, as used for keys in Overrides and entries in
    /// Requests. "version" comes before the title screen, which is why the test treats it
    /// differently from the other three.
    /// </summary>
    public static TheoryData<string> Steps => ["version", nameof(AC_ServerListReq), nameof(AC_LoginAccountReq), "getrecord"];

    private static UIManager Views => UIManager.GetInstance();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void NewPlayerAcceptsTheTermsAndAReturningOneEntersWithOneTapOrByTheSwitchWithNone()
    {
        var messages = new List<string>();
        // Both listeners write to one list, so the later assertion checks the order of the
        // messages as well as that each came once.
        MSG_UI_LOGIN_ALLOW_TO_ENTER_GAME.Listen(Stage.Root.Scope, () => messages.Add("allowed"));
        MSG_ACCOUNT_NOTIFY_USERINFO.Listen(Stage.Root.Scope, () => messages.Add("user"));
        Await("UIAgreementView/Accept");
        // Escape must not dismiss the terms: the taps on Privacy and Accept further down need this
        // view still open after the notice has come and gone.
        _game.Host.Press(Key.Escape);
        _game.Tap("UILoginView/Notice");
        Await("UINoticeView/Close");
        _game.Tap("UINoticeView/Close");
        _game.Play(1);
        _game.Tap("UIAgreementView/Privacy");
        var page = new Uri(Device.Current.OpenedAddress!);
        Assert.Contains("Privacy policy", Fetch(page.AbsoluteUri));
        // The style sheet is resolved relative to the policy page, so this also proves that the
        // page's neighbouring file is served.
        Assert.Contains(":target", Fetch(new Uri(page, "page.css").AbsoluteUri));
        _game.Tap("UIAgreementView/Accept");
        Await(Guest);
        Assert.Equal((false, false, false),
            (_game.IsShown("UILoginView/Google"), _game.IsShown("UILoginView/Apple"), _game.IsShown(Enter)));

        _game.Tap(Guest);
        ReachTheGame();
        var userId = User.UserID;
        Assert.Equal(["allowed", "user"], messages);

        // The first pass enters with one tap on the remembered login; the second sets the
        // automatic login and taps nothing. Both must lead to the same user id as the guest login.
        foreach (var isAutomatic in new[] { false, true })
        {
            _game.Restart();
            AccountSDKProxy.GetInstance().EnableAutoLogin = isAutomatic;
            if (!isAutomatic)
            {
                Await(Enter);
                Assert.False(_game.IsShown(Guest));
                _game.Tap(Enter);
            }

            ReachTheGame();
            Assert.Equal(userId, User.UserID);
        }
    }

    [Theory]
    [MemberData(nameof(Steps))]
    public void EveryBadAnswerAtAStepEndsInAMessageAndAWorkingRetry(string step)
    {
        _game.Allow("log_error_upgrade", "The archive server's reply cannot be read", "The server copy of the save is damaged");
        // Accepting the terms in advance keeps the agreement view from covering the buttons this
        // test taps.
        Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse = true;
        // A failed version check is retried from a pop-up, as there is no title screen yet; later
        // failures return to the title with its Enter button.
        var retry = step == "version" ? NoConnection : Enter;
        // One refusal up front brings the retry button on screen, so that every pass of the loop
        // can begin by tapping it.
        _game.Network.Overrides[step] = TestNetwork.Refusal;
        if (step != "version")
        {
            Await(Guest);
            _game.Tap(Guest);
        }

        Await(retry);
        foreach (var (name, answer) in BadAnswers)
        {
            _game.Play(5);
            _game.Network.Overrides[step] = answer;
            // Emptying the list makes the wait below see the request of this retry and not one
            // left from an earlier attempt.
            _game.Network.Requests.Clear();
            _game.Tap(retry);
            _game.Until(() => _game.Network.Requests.Contains(step), $"a retry before '{name}'");
            Await(retry);
            Assert.True(ShowsFailure(), $"No message after '{name}'.");
        }

        _game.Network.Overrides.Clear();
        _game.Play(5);
        _game.Tap(retry);
        // In the version case no login has been started yet, so the guest button still has to be
        // tapped.
        if (step == "version")
        {
            Await(Guest);
            _game.Tap(Guest);
        }

        ReachTheGame();
    }

    [Fact]
    public void AnswersThatComeLateOrTwiceAndImpatientTapsLockNothing()
    {
        // Completed by hand further down, which lets the answer arrive long after the request was
        // made.
        var late = new TaskCompletionSource<HttpResponseMessage>();
        _game.Network.Overrides["notice.ab"] = TestNetwork.Silence;
        _game.Network.Overrides[nameof(AC_ServerListReq)] = TestNetwork.Refusal;
        OpenTitle();
        _game.Tap(Guest);
        _game.Host.Step(2);
        // Taps Enter while the login begun two steps earlier may still be running; the screen must
        // come back usable.
        _game.Tap(Enter);
        Await(Enter);

        _game.Network.Overrides[nameof(AC_ServerListReq)] = _ => late.Task;
        _game.Play(1);
        _game.Tap(Enter);
        _game.Play(40);
        // The empty response arrives after 40 seconds of play and must not leave the screen
        // blocked.
        late.SetResult(new HttpResponseMessage());
        Await(Enter);

        // The server handles both requests twice and the game gets the second reply, so repeating
        // a request must do no harm on the server's side.
        _game.Network.Overrides[nameof(AC_ServerListReq)] = _game.Network.Overrides[nameof(AC_LoginAccountReq)] = async server =>
        {
            await server();
            return await server();
        };
        _game.Tap(Enter);
        ReachTheGame();
    }

    [Fact]
    public void OfflineAnnouncementIsShownInsteadOfALoginUntilTheServersAreBack()
    {
        _game.Network.Overrides["notice.ab"] = TestNetwork.Reply("##serverOffline##true##title_en##Back soon\n");
        Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse = true;
        // The first tap on Guest happens with the servers still announced as offline and must
        // bring the notice back without asking for the server list. In the second pass the
        // override is removed just before the tap, so that login goes through.
        for (var i = 0; i < 2; i++)
        {
            Await("UINoticeView/Close");
            Assert.Equal("Back soon", _game.TextOf("UINoticeView/Headline"));
            Assert.DoesNotContain(nameof(AC_ServerListReq), _game.Network.Requests);
            _game.Tap("UINoticeView/Close");
            _game.Play(10);
            if (i == 1)
            {
                _game.Network.Overrides.Clear();
            }

            _game.Tap(Guest);
        }

        ReachTheGame();
    }

    [Fact]
    public void AfterALogoutThePlayerChoosesAndCanForgetTheLogin()
    {
        _game.LogIn();
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        Await(Enter);
        _game.Play(5);

        // Forgetting the login swaps the Enter button for the guest choice while the game stays in
        // the login state.
        _game.Tap("UILoginView/LogOut");

        Assert.Equal((true, GameConstants.GAME_STATE_LOGIN), (_game.IsShown(Guest), _game.StateId));
    }

    [Fact]
    public void DebugBuildLogsInToTheTypedAccount()
    {
        _game.LogIn();
        var own = User.UserID;
        // Switched on after the first login, so that `own` is the id of the ordinary guest account
        // and can be compared with the typed one.
        GameConstants.DEBUG_MODEL = true;
        GameConstants.DEBUG_GM = false;
        MSG_GAMESTATE_TRANS_2_LOGOUT.Post();
        Await(Enter);

        _game.Tap("UILoginView/UserId");
        _game.Host.Type("1234");
        _game.Tap(Enter);
        ReachTheGame();

        Assert.NotEqual(own, User.UserID);
        Assert.Equal("1234", Preferences.GetString("DebugUserID"));
    }

    [Fact]
    public void ForcedUpdateCannotBeLeft()
    {
        _game.Network.Overrides["version"] = TestNetwork.Reply("{'data':{'app':{'is_up':true,'force':true,'ver':'9.0.0'}}}");
        Await(Dialog + "ButtonConfirm");

        // The second tap works only if confirming leaves the dialog open, and both taps must be
        // counted in the events. Neither they nor Escape may move the game out of its first state.
        _game.Tap(Dialog + "ButtonConfirm");
        _game.Tap(Dialog + "ButtonConfirm");
        _game.Host.Press(Key.Escape);
        _game.Play(5);

        Assert.Contains("Updating", Fetch(Device.Current.OpenedAddress!));
        Assert.EndsWith(" -> 9.0.0", _game.TextOf(Dialog + "TextContent"));
        Assert.Equal((false, GameConstants.GAME_STATE_AWAKE), (_game.IsShown(Dialog + "ButtonCancel"), _game.StateId));
        Assert.Equal(2, _game.Events.Count(sent => sent.Name == "click_force_upgrade"));
    }

    [Fact]
    public void OptionalUpdateIsOfferedOnceADay()
    {
        // The version file below names no folder of resources.
        _game.Allow("[file://resources_version.json]");
        var version = GameVersion.GetInstance().ClientVersion;
        // The path includes the client's own version, so the game finds this file through its
        // normal version request and no override is needed across the three launches.
        var folder = Directory.CreateDirectory(Path.Combine(_game.Network.ContentFolder, "Formal", version, "Android"));
        File.WriteAllText(Path.Combine(folder.FullName, "version"), "{'data':{'app':{'is_up':true,'ver':'9.0.0'}}}");

        // Hours are counted from the launch before. The third launch comes 13 + 2 = 15 hours after
        // the first offer and shows the dialog again, so a new offer does not need 24 hours to
        // pass.
        foreach (var (hoursAway, offered) in new[] { (0, true), (13, false), (2, true) })
        {
            _game.Restart(TimeSpan.FromHours(hoursAway));
            _game.Play(3);
            Assert.Equal(offered, _game.IsShown(Dialog + "ButtonCancel"));
            if (offered)
            {
                _game.Tap(Dialog + "ButtonCancel");
            }

            _game.UntilState(GameConstants.GAME_STATE_LOGIN);
        }
    }

    private static Task<HttpResponseMessage> Bytes(byte[] body) =>
        Task.FromResult(new HttpResponseMessage { Content = new ByteArrayContent(body) });

    /// <summary>
    /// Searches every label under the main canvas, because the message may be in a pop-up or on the
    /// title; hidden labels do not count.
    /// </summary>
    private static bool ShowsFailure() => CanvasRoot.Main.GetAllBelow<Label>()
        .Any(label => label.ActiveInTree && label.Text.Contains("try again", StringComparison.OrdinalIgnoreCase));

    private string Fetch(string address)
    {
        using var request = WebRequest.Get(address);
        // The request completes while the game is being played forward, so waiting has to go
        // through the game.
        _game.Until(() => request.IsDone);
        return request.Text;
    }

    private void OpenTitle()
    {
        Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse = true;
        Await(Guest);
    }

    /// <summary>Plays until a widget can be tapped: shown, at rest and not under the input mask.</summary>
    private void Await(string widget)
    {
        // Lets the previous tap take effect first; otherwise a widget about to disappear could
        // satisfy the condition at once.
        _game.Play(0.3);
        // The limit is generous because an unanswered request ends only when the game itself gives
        // up on it.
        _game.Until(() => _game.IsShown(widget) && !Views.PanelIsOpen<UITopMaskView>(), widget, limitSeconds: 130);
        _game.Play(0.4);
    }

    private void ReachTheGame()
    {
        // Marks the opening video as seen, so it does not stand between the login and the level.
        Player.GetInstance().SetVideoPlayed(GameConstants.VideoName_StartGame);
        _game.UntilState(GameConstants.GAME_STATE_LEVEL);
    }
}
