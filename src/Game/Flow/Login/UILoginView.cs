/*
 * Opening the screen shows the buttons, fetches the announcement and then tries an automatic
 * login. Automatic and chosen logins both run through Begin, which locks the screen, and
 * LoginCallBack, which unlocks it. Success posts the messages that let the player into the game; a
 * cancelled or failed login brings the buttons back through ShowButtonGroup. Waiting is bounded by
 * the timeouts of the top mask, both for the announcement and for the login.
 */
using Notice;
using Protocol.@enum;
using ZubrTool;

namespace Game.Flow;

/// <summary>The title screen. A new player picks a way in; a returning one enters with the last.</summary>
public sealed class UILoginView : UIBaseView<UILoginComponents>
{
    private const float BusyAlpha = 0.4f;
    private const float GuestTop = 12;
    private const float LoneGuestTop = 110;

    // The announcement must never keep anybody out for long; a login is two requests of at most 30 seconds each.
    private const int NoticePatienceSeconds = 4;
    /// <summary>
    /// Two requests of 30 seconds make 60, which leaves 5 seconds for the login's own error to
    /// arrive before the mask gives up.
    /// </summary>
    private const int LoginPatienceSeconds = 65;

    private static UIManager Views => UIManager.GetInstance();

    private static NoticeProxy Notices => NoticeProxy.GetInstance();

    private static VuVariRUV Auth => VuVariRUV.Instance;

    protected override void OnLoadedFunction()
    {
        Ui.Guest.Clicked.Add(() => Login(LoginType.Guest));
        Ui.Apple.Clicked.Add(() => Login(LoginType.Apple));
        Ui.Google.Clicked.Add(() => Login(LoginType.Google));
        Ui.Facebook.Clicked.Add(() => Login(LoginType.Facebook));
        // Without a remembered platform this falls back to a guest login.
        Ui.Enter.Clicked.Add(() => Login(Auth.GetSDKUserInfo()?.UserPlatform ?? LoginType.Guest));
        Ui.LogOut.Clicked.Add(OnLogout);
        Ui.Notice.Clicked.Add(ShowNotice);
        Ui.Terms.Clicked.Add(WebPage.OpenTermsOfUse);
        Ui.Privacy.Clicked.Add(WebPage.OpenPrivacyPolicy);
    }

    protected override void OnOpenFunction()
    {
        NetWorkHelper.SelectServerSet();
        if (Views.PanelIsOpen<UIUpgradeConfirmView>())
        {
            UpgradeSoftStrategy.MarkShownToday();
        }

        Ui.Version.Text = GameVersion.GetInstance().CompleteFullVersion;
        Ui.Debug.Active = GameConstants.DEBUG_MODEL;
        if (GameConstants.DEBUG_MODEL)
        {
            Ui.Debug.Refresh();
        }

        ShowButtonGroup();
        // Ignores whether the announcement came, so a failed or slow fetch does not prevent the
        // automatic login. Only a fetched announcement that reports the servers offline does.
        CheckServers(_ => CheckAutoLogin());
    }

    private void ShowButtonGroup()
    {
        // Null means that no sign-in is remembered; this decides between the choice of platforms
        // and the single button for returning players.
        var remembered = Auth.GetSDKUserInfo()?.UserPlatform;
        Ui.ButtonGroup.Active = true;
        Ui.ButtonGroup.Alpha = 1;
        Ui.Runner.Active = false;
        Ui.Choice.Active = remembered is null;
        Ui.Returning.Active = remembered is not null;
        Ui.LastType.Show(remembered switch
        {
            LoginType.Apple => "common_icon_apple",
            LoginType.Facebook => "common_icon_fb",
            LoginType.Google => "common_icon_google",
            _ => "ui-glyph-guest",
        });

        Ui.Apple.Active = Auth.Supports(LoginType.Apple);
        // Reads the state that the line above has just set, so Apple must be decided first. Where
        // both are supported, only Apple is shown.
        Ui.Google.Active = Auth.Supports(LoginType.Google) && !Ui.Apple.Active;
        Ui.Facebook.Active = Auth.Supports(LoginType.Facebook);
        Ui.Guest.Top = Auth.HasPlatforms ? GuestTop : LoneGuestTop;
        Ui.GuestText.Key = Auth.HasPlatforms ? "login_guest" : "login_play";
        Ui.Hint.Key = remembered is not null ? "login_hint_returning" : Auth.HasPlatforms ? "login_hint_guest" : "login_hint_local";
    }

    /// <summary>Fetches the announcement and shows it if the servers are offline; otherwise goes on, with whether it came.</summary>
    private void CheckServers(Action<bool> goOn)
    {
        // The answer and the timeout can both arrive, and only the first may continue. An answer
        // after the 4 seconds still updates the notice button and its unread mark, but neither
        // closes a later mask nor starts a second login.
        var isWaiting = true;
        Views.Open<UITopMaskView>(new UITopMaskModel(true, NoticePatienceSeconds) { timeOutCallback = () => StopWaiting(fetched: false) });
        Notices.ReqNotice((_, error) =>
        {
            Ui.Notice.Active = !error && Notices.HasNotice();
            Ui.Unread.Active = Notices.IsUnread();
            StopWaiting(!error);
        });

        void StopWaiting(bool fetched)
        {
            if (!isWaiting)
            {
                return;
            }

            isWaiting = false;
            Views.CloseTopMask();
            // The offline state counts only if this fetch succeeded. In that case goOn is not
            // called at all, so the login stops at the announcement.
            if (fetched && Notices.IsServerOffline())
            {
                ShowNotice();
            }
            else if (IsOpen)
            {
                goOn(fetched);
            }
        }
    }

    private void ShowNotice()
    {
        Ui.Unread.Active = false;
        Notices.Show();
    }

    private void CheckAutoLogin()
    {
        // A debug build always stops here, since its panel decides where the login goes.
        if (!GameConstants.DEBUG_MODEL && Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse)
        {
            Begin(AccountSDKProxy.GetInstance().CheckAutoLogin);
        }
    }

    private void Login(LoginType type)
    {
        if (!Auth.Supports(type))
        {
            UICommonTools.ShowTips("login_unavailable", type);
            return;
        }

        // Only a guest login in a debug build asks for an id; reading it from the panel also
        // stores it for the next start.
        var debugId = type == LoginType.Guest && GameConstants.DEBUG_MODEL ? DebugId() : "";
        // If the last known announcement says offline, it is fetched again before the login is
        // refused. Servers that are back let Start run, servers still down show the notice, and a
        // failed fetch counts as a failed login.
        if (!Notices.IsServerOffline())
        {
            Start();
            return;
        }

        CheckServers(fetched =>
        {
            if (fetched)
            {
                Start();
            }
            else
            {
                ShowFailure();
            }
        });

        void Start() => Begin(answer => AccountSDKProxy.GetInstance().Login(debugId == "" ? type : LoginType.GameDebug, answer, debugId));
    }

    /// <summary>
    /// An id already set in gm_userid takes precedence, and then the panel's field is neither read
    /// nor stored.
    /// </summary>
    private string DebugId() => AccountSDKProxy.GetInstance().gm_userid is { Length: > 0 } id ? id : Ui.Debug.TakeUserId();

    // The screen is only locked for a login that was accepted and is still running, as nothing else would unlock it.
    private void Begin(Func<AccountSDKProxy.LoginCallback, bool> login)
    {
        var isAnswered = false;
        var isAccepted = login((_, error) =>
        {
            isAnswered = true;
            LoginCallBack(error);
        });
        // The callback may run before login returns. Its CloseTopMask would then precede the Open
        // below, and the mask would stay until its timeout.
        if (!isAccepted || isAnswered)
        {
            return;
        }

        Ui.ButtonGroup.Alpha = BusyAlpha;
        Ui.Runner.Active = true;
        Ui.Hint.Key = "login_hint_busy";
        Views.Open<UITopMaskView>(new UITopMaskModel(true, LoginPatienceSeconds) { timeOutCallback = ShowFailure });
    }

    private void LoginCallBack(QVAuthError error)
    {
        // Comes first because the outcomes below give the screen back or leave it, and none of
        // them removes the mask.
        Views.CloseTopMask();
        switch (error.MErrorCode)
        {
            case AuthErrorType.Success:
                Ui.ButtonGroup.Active = false;

                // Opened while the login was under way, it would lie over the game.
                Views.Close<UINoticeView>();
                MSG_UI_LOGIN_ALLOW_TO_ENTER_GAME.Post();
                MSG_ACCOUNT_NOTIFY_USERINFO.Post();
                break;
            case AuthErrorType.Cancel:
                ShowButtonGroup();
                break;
            default:
                ShowFailure();
                break;
        }
    }

    private void ShowFailure()
    {
        // Must precede the hint, since ShowButtonGroup sets a hint of its own. It also undoes the
        // dimmed buttons and the runner, which matters when this is called as the timeout of the
        // login mask.
        ShowButtonGroup();
        Ui.Hint.Key = "login_failed";
        Ui.Hint.Refuse();
        UICommonTools.ShowTips("login_failed");
    }

    private void OnLogout() => Auth.Logout(signedOut =>
    {
        // The remembered user is erased only after a confirmed sign-out; otherwise the returning
        // player's button stays as it is.
        if (signedOut)
        {
            Auth.SetSDKUserInfo(null, save: true);
            ShowButtonGroup();
        }
    });
}
