namespace Game.Flow;

/// <summary>
/// Base of the top-level states. <see cref="GameControl"/> finds every subclass by itself; each takes the control as its only argument.
/// A message never switches states: it leaves a request that the machine follows at its next step.
/// </summary>
public abstract class GameState(int id, GameControl owner) : State<GameControl>(id)
{
    protected const int InvalidTransferTarget = -1;

    private readonly Dictionary<int, Transition<GameControl>> _transfers = [];
    private readonly Dictionary<int, object?> _requests = [];
    private readonly List<(int Id, Message Message)> _requestMessages = [];

    public GameControl Owner { get; } = owner;

    /// <summary>Owns the listeners, timers and routines of the current stay; it ends when the state is left.</summary>
    public Scope Scope { get; } = new();

    protected int TransferTarget { get; private set; } = InvalidTransferTarget;

    /// <summary>Creates the ways out, in order of priority. Called once, after all states are registered.</summary>
    public abstract void BindStateTransiform();

    public sealed override void Entry(GameControl owner, object? parameter)
    {
        base.Entry(owner, parameter);
        TransferTarget = InvalidTransferTarget;
        _requests.Clear();
        UIManager.GetInstance().NoteArrival();
        foreach (var (target, message) in _requestMessages)
        {
            message.Listen(Scope, () => Request(target));
        }

        Guard.Run(Enter, parameter, this);
    }

    public sealed override void Exit(GameControl owner, object? parameter)
    {
        base.Exit(owner, parameter);
        TransferTarget = InvalidTransferTarget;

        // A failure here must not strand the machine in a state that is half torn down.
        Guard.Run(Leave, this);
        Scope.Dispose();
    }

    /// <summary>Requests a transition made by <see cref="RegisterTransition"/>; of two requests in one frame the later wins.</summary>
    public void TransferTo(int id, object? parameter = null)
    {
        if (!_transfers.TryGetValue(id, out var transition))
        {
            DebugLog.Error($" >>>> TransferTo {id} {(id < 1 ? "无效" : "不存在")}");
            return;
        }

        if (MayLeadTo(id))
        {
            transition.EntryParameter = parameter;
            TransferTarget = id;
            HoldTapsOnTheWayTo(id);
        }
    }

    /// <summary>Sets the state up, with the parameter of the transition that led here.</summary>
    protected virtual void Enter(object? parameter)
    {
    }

    protected virtual void Leave()
    {
    }

    /// <summary>Adds a transition that waits for <see cref="TransferTo"/>.</summary>
    protected void RegisterTransition(int id)
    {
        var problem = id < 1 ? "无效" : _transfers.ContainsKey(id) ? "已注册" : StateMachine?.GetState(id) is GameState ? null : "不存在";
        if (problem != null)
        {
            DebugLog.Error($" >>>> RegisterTransition {id} {problem}");
            return;
        }

        _transfers[id] = AddTransition(id, () => TransferTarget == id);
    }

    /// <summary>Adds a transition that waits for <see cref="Request"/>.</summary>
    protected void AddRequestedTransition(int id)
    {
        var transition = AddTransition(id, () => _requests.ContainsKey(id));
        transition.OnTransitionEnd = () => transition.EntryParameter = _requests[id];
    }

    /// <summary>Adds a transition that the message requests.</summary>
    protected void AddTransition(int id, Message message)
    {
        AddRequestedTransition(id);
        _requestMessages.Add((id, message));
    }

    /// <summary>Of two requests in one frame, the one whose transition was added first wins.</summary>
    protected void Request(int id, object? parameter = null)
    {
        if (MayLeadTo(id))
        {
            _requests[id] = parameter;
            HoldTapsOnTheWayTo(id);
        }
    }

    /// <summary>Lets the cut scene down, and acts once it hides the screen, unless the state has been left by then.</summary>
    protected void BehindCutScene(Action action) => UIManager.GetInstance().Open<UICutSceneView>(new UICutSceneModel(() =>
    {
        if (StateMachine?.CurrentState == this)
        {
            action();
            return;
        }

        UIManager.GetInstance().Close<UICutSceneView>();
    }));

    // The machine takes its next step only after the input of the next frame, in which the same button would start another fight.
    private void HoldTapsOnTheWayTo(int id)
    {
        if (StateMachine?.CurrentState == this && Transitions.Any(transition => transition.ToState?.StateID == id))
        {
            Scope.Add(UIManager.GetInstance().HoldTaps());
        }
    }

    // An answer that arrives when its asker's place is left takes nobody into a mode.
    private bool MayLeadTo(int id) => !UIManager.GetInstance().IsElsewhere || StateMachine?.GetState(id) is not ModeState;
}
