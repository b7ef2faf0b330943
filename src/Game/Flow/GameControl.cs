namespace Game.Flow;

/// <summary>Owns the top-level state machine, and answers the pause, sleep and store-page messages of the whole game.</summary>
public sealed class GameControl : SingletonObject<GameControl>
{
    private const int NoState = -1;

    private List<GameState> _states = [];

    public StateMachine<GameControl> GameStateMachine { get; } = new(0);

    public NotificationController Notifications { get; } = new();

    /// <summary>The states that the main level can be left for, by id.</summary>
    public IEnumerable<ModeState> Modes => _states.OfType<ModeState>();

    /// <summary>The one state of a class; there are none before the start sequence has built them.</summary>
    public static T State<T>() where T : GameState => GetInstance()._states.OfType<T>().Single();

    /// <summary>One of the GAME_STATE constants, or -1 before the first step.</summary>
    public static int GetCurrentStateId() => GetInstance().GameStateMachine.CurrentState?.StateID ?? NoState;

    public static int GetPreviousStateId() => GetInstance().GameStateMachine.PreviousState?.StateID ?? NoState;

    [GameStep(GamePhase.Frame, 1, 2)]
    public void Update()
    {
        GameStateMachine.Update(this);
        Time.Hurries = GetCurrentStateId() < GameConstants.GAME_STATE_LEVEL;
    }

    /// <summary>While nobody can see the game, its sounds rest and its reminders are shown.</summary>
    public void OnAway(bool away)
    {
        Mixer.Current.Paused = away;
        Notifications.Reset();
        if (away)
        {
            Notifications.DispatchNotification();
        }
    }

    [GameStep(GamePhase.Frame, 1, 1)]
    private static void UpdatePlayLogic()
    {
        if (GetCurrentStateId() >= GameConstants.GAME_STATE_LEVEL)
        {
            SystemLogicUpdater.GetInstance().Update();
        }
    }

    private static void OnSleep(bool sleep)
    {
        var server = GameServer.GetInstance();
        if (server.inSleepMode == sleep)
        {
            return;
        }

        server.inSleepMode = sleep;
        if (sleep)
        {
            UIManager.GetInstance().Open<UISleepView>();
        }
        else
        {
            UIManager.GetInstance().Close<UISleepView>();
        }

        MSG_SYSTEM_MODULE_SLEEP.Post(sleep);
        BIEventHelper.SendEvent("Power", ("power", sleep ? "1" : "0"));
    }

    [GameStep(GamePhase.Start, 3)]
    private void Init()
    {
        var scope = SingletonManager.GameScope;
        Scheduler.Scheduler.GetInstance().AddListeners();
        MSG_SYSTEM_PAUSE.Listen(scope, OnPause);
        MSG_SYSTEM_SLEEP.Listen(scope, OnSleep);
        MSG_SYSTEM_JUMP_TO_APPSTORE.Listen(scope, WebPage.OpenStorePage);
        MSG_SYSTEM_APPSTORE_REVIEW.Listen(scope, WebPage.OpenStorePage);

        var handler = GameServer.GetInstance().eventHub.notificationHandler;
        handler.SetHandler(Notifications);
        handler.AddListener(PauseNotifications.GetInstance().AddNotification);
        BindingGameState();
    }

    [GameStep(GamePhase.Frame, 1, 4)]
    private void ShowDueNotifications() => Notifications.Update();

    // By ascending id, which makes the first state of the boot chain the default one.
    private void BindingGameState()
    {
        _states = AssemblyIndex.ClassesBelow(typeof(GameState))
            .Select(type => (GameState)Activator.CreateInstance(type, this)!)
            .OrderBy(state => state.StateID)
            .ToList();
        _states.ForEach(GameStateMachine.RegisterState);
        _states.ForEach(state => state.BindStateTransiform());
    }

    private void OnPause(bool pause) => OnAway(pause || Stage.IsHidden);
}
