namespace Game.Flow;

/// <summary>The main play state: the main screen is up and the team plays the main line. Every mode is entered from here.</summary>
public sealed class GameLevel(GameControl owner) : GameState(GameConstants.GAME_STATE_LEVEL, owner)
{
    private Action? _onArrival;
    private bool _logsOutOnArrival;

    /// <summary>What the current stay was entered with, such as the battle that a mode wants played here.</summary>
    public object? Contexts { get; private set; }

    /// <summary>Closes every view but the cut scene, behind which the next state starts.</summary>
    [GameStep(GamePhase.LevelExited, 3)]
    public static void CloseView()
    {
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
        UIManagerExtension.CloseDefaultMainViews();
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }

    public override void BindStateTransiform()
    {
        RegisterTransition(GameConstants.GAME_STATE_LOGOUT);
        foreach (var mode in Owner.Modes)
        {
            RegisterTransition(mode.StateID);
        }
    }

    public override void Update(GameControl owner) => GameSteps.GetInstance().Run(GamePhase.LevelFrame);

    /// <summary>Shows a player who is leaving a mode something on the main screen, once they are there.</summary>
    public void ShowOnArrival(Action show)
    {
        if (StateMachine?.CurrentState == this)
        {
            show();
            return;
        }

        _onArrival = show;
    }

    public void GoTo(ModeState mode, object? parameter = null) => TransferTo(mode.StateID, parameter);

    public void GoBehindCutScene(ModeState mode, object? parameter) => BehindCutScene(() => GoTo(mode, parameter));

    protected override void Enter(object? parameter)
    {
        Contexts = parameter;
        foreach (var mode in Owner.Modes)
        {
            mode.ListenForEntry(this);
        }

        GameSteps.GetInstance().Run(GamePhase.LevelEntering);
        GameSteps.GetInstance().Run(GamePhase.LevelEntered);
        MSG_MAIN_GAME_STATUS_CHANGED.Post(true);

        ShowWhatWaits();

        // A mode that ended before it was ready has not lifted its own.
        UIManager.GetInstance().Close<UICutSceneView>();
        Stage.LiftCurtain();
    }

    protected override void Leave()
    {
        MSG_MAIN_GAME_STATUS_CHANGED.Post(false);
        GameSteps.GetInstance().Run(GamePhase.LevelExited);
    }

    // After a login nobody is on the way from anywhere.
    private void ShowWhatWaits()
    {
        var (show, logsOut) = (_onArrival, _logsOutOnArrival);
        (_onArrival, _logsOutOnArrival) = (null, false);
        if (StateMachine?.PreviousState is not ModeState)
        {
            return;
        }

        if (logsOut)
        {
            TransferTo(GameConstants.GAME_STATE_LOGOUT);
        }
        else if (show != null)
        {
            Guard.Run(show, this);
        }
    }

    // Some modes have no way to the logout of their own, and it follows when the player is back.
    private void LogOut()
    {
        if (StateMachine?.CurrentState == this)
        {
            TransferTo(GameConstants.GAME_STATE_LOGOUT);
        }
        else
        {
            _logsOutOnArrival = true;
        }
    }

    [GameStep(GamePhase.Start, 9, 3)]
    private static void ListenForLogout() =>
        MSG_GAMESTATE_TRANS_2_LOGOUT.Listen(SingletonManager.GameScope, GameControl.State<GameLevel>().LogOut);

    [GameStep(GamePhase.LevelEntering, 2)]
    private static void UseMainProgress() => PropertyManager.GetInstance().Init(GameConstants.GAME_STATE_LEVEL);

    [GameStep(GamePhase.LevelEntering, 3)]
    private static void OpenView()
    {
        UIManagerExtension.OpenDefaultMainViews();
        BIEventHelper.SendStageOfEnterGameEvent(BIEventEnum.eStageOfEnterGame.MainScreenEntered);
    }
}
