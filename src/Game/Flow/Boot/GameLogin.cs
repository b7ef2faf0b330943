/*
 * Holds the player at the login screen until a user ID is known. The allow-to-enter message starts
 * loading the player's tables and, after a short delay, EnterIfLoggedIn looks at the ID. Only with
 * an ID does it set the flag that the transition waits for.
 */
using static Game.Core.BIEventEnum;

namespace Game.Flow;

/// <summary>Shows the login screen until it reports that a user may enter.</summary>
public sealed class GameLogin(GameControl owner) : GameState(GameConstants.GAME_STATE_LOGIN, owner)
{
    private const long EnterDelayMilliseconds = 480;

    private bool _allowedToEnterGame;

    public override void BindStateTransiform() => AddTransition(GameConstants.GAME_STATE_INITIALIZE, () => _allowedToEnterGame);

    protected override void Enter(object? parameter)
    {
        // The player comes back here after a logout or a failed archive load; a flag left from the
        // earlier login would let them straight through.
        _allowedToEnterGame = false;
        MSG_UI_LOGIN_ALLOW_TO_ENTER_GAME.Listen(Scope, OnAllowedToEnter);
        ApplyLanguage();
        DeviceCopy.ReadAhead();
        BIEventHelper.SendStageOfEnterGameEvent(eStageOfEnterGame.EnterButtonShown);

        SoundManager.GetInstance().Init();
        SoundManager.GetInstance().PlayMusic("title");

        var views = UIManager.GetInstance();
        // Opened before the loading and archive views go, so that there is no step with none of
        // them up.
        views.Open<UILoginView>();
        LoadingScreen.Hide();
        views.Close<UILoadArchiveView>();
        if (GameConstants.DEBUG_MODEL && GameConstants.DEBUG_GM && views.Views.Exists(UIManager.DebugConsole))
        {
            views.Open("UITestView");
        }

        if (!Player.GetInstance().PlayerAgreedPrivatePolicyAndTermsofuse)
        {
            views.Open<UIAgreementView>();
        }
    }

    private static void ApplyLanguage()
    {
        var settings = SettingProxy.GetInstance();
        // With no language saved, the detected one is stored first, so SetLanguage reads the
        // setting in either case.
        if (string.IsNullOrEmpty(settings.SettingLanguage))
        {
            Localization.CheckLanguage();
            settings.SettingLanguage = LocalizationHelper.LanguageTypeFormat(Localization.GetLanguageType());
        }

        Localization.SetLanguage(settings.SettingLanguage);
    }

    private void OnAllowedToEnter()
    {
        // Begins before the delay and the ID check, so that the wait is already used for loading.
        GameInitialize.LoadAhead();
        Scope.After(EnterDelayMilliseconds, EnterIfLoggedIn, Scheduler.TimeType.UpdateTimeIngorePause);
    }

    private void EnterIfLoggedIn()
    {
        var userId = User.UserID;
        // Without an ID the flag stays false and the login state holds; the logout view is asked
        // for instead.
        if (string.IsNullOrEmpty(userId))
        {
            DebugLog.Error("UserID Is NULL or Empty");
            MSG_UI_DISPLAY_LOGOUT_VIEW.Post();
            return;
        }

        CrashlyticsInit.SetUser(userId);
        BISystem.GetInstance().Login();
        BIEventHelper.SendStageOfEnterGameEvent(eStageOfEnterGame.EnterButtonClicked);
        _allowedToEnterGame = true;
    }
}
