/*
 * Loads the archive and sorts the outcome. Enter subscribes to the archive manager and starts it,
 * and the reported codes set one of two flags, each with its own transition. Leave tells the cases
 * apart by _getSuccess: success runs the StartUp steps, among them those declared below, and
 * failure shows a tip.
 */
namespace Game.Flow;

/// <summary>
/// Loads the player's archive and, on the way to the main level, starts every feature. A failed load leads back to the login.
/// </summary>
public sealed class GameStorage(GameControl owner) : GameState(GameConstants.GAME_STATE_STORAGE, owner)
{
    private bool _getSuccess;
    private bool _getFailed;

    public override void BindStateTransiform()
    {
        AddTransition(GameConstants.GAME_STATE_LEVEL, () => _getSuccess);
        AddTransition(GameConstants.GAME_STATE_LOGIN, () => _getFailed);
    }

    protected override void Enter(object? parameter)
    {
        // The state is entered again after a failed load or a new login, and an old flag would end
        // it at once.
        _getSuccess = _getFailed = false;
        var views = UIManager.GetInstance();
        views.Close<UILoginView>();
        views.Close<UIVideoView>();
        views.Open<UILoadArchiveView>();

        // Its picture moves on until the level has been entered.
        Stage.Curtain = views.GetPanelView<UILoadArchiveView>().Root;

        var archive = RTSManager.GetInstance();
        // Subscribed before Init, so that a code reported during Init is not missed; the deferred
        // call removes the listener with the scope.
        archive.AddRTSInfomationLinstener(OnUpdateRTSInfomation);
        Scope.Defer(() => archive.RemoveRTSInfomationListener(OnUpdateRTSInfomation));
        archive.Init();
    }

    protected override void Leave()
    {
        // The main level, which otherwise lifts the curtain, is not entered after a failure, so it
        // is lifted here. The archive view stays open until GameLogin closes it.
        if (!_getSuccess)
        {
            Stage.LiftCurtain();
            MSG_UI_TIPSBAR_SHOW.Post(Localization.Format("存档加载失败文字"));
            return;
        }

        UIManager.GetInstance().Close<UILoadArchiveView>();
        GameSteps.GetInstance().Run(GamePhase.StartUp);
    }

    [GameStep(GamePhase.StartUp, 37)]
    private static void AnnounceArchive() => MSG_GAME_ARCHIVE_LOADED.Post();

    [GameStep(GamePhase.StartUp, 45)]
    private static void OpenStoresToAnalytics() => BISystem.Archive_Loaded = true;

    [GameStep(GamePhase.StartUp, 55)]
    private static void AnnounceLogin() => MSG_LOGIN_GAME.Post();

    private void OnUpdateRTSInfomation(int code)
    {
        // A flag once set stays set during the stay, and codes other than these two change
        // nothing.
        _getSuccess |= code == ArchiveState.Loaded;
        _getFailed |= code == ArchiveState.Failed;
    }
}
