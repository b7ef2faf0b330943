/// <summary>
/// Base of the top-level states. <see cref="GameControl"/> finds every subclass by itself; each takes the control as its only argument.
/// A message never switches states: it leaves a request that the machine follows at its next step.
/// </summary>
public abstract class GameState(int id, GameControl owner) : State<GameControl>(id)
{
    protected const int InvalidTransferTarget = -1;

    private readonly Dictionary<int, Transition<GameControl>> _transfers = [];
    private readonly List<(Message Message, TriggerValue<bool> Heard)> _messageTriggers = [];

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
        foreach (var (message, heard) in _messageTriggers)
        {
            heard.Reset();
            message.Listen(Scope, () => heard.Value = true);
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

        transition.EntryParameter = parameter;
        TransferTarget = id;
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
        string? problem = id < 1 ? "无效" : _transfers.ContainsKey(id) ? "已注册" : StateMachine?.GetState(id) is GameState ? null : "不存在";
        if (problem != null)
        {
            DebugLog.Error($" >>>> RegisterTransition {id} {problem}");
            return;
        }

        _transfers[id] = AddTransition(id, () => TransferTarget == id);
    }

    /// <summary>Adds a transition that is taken once the message was posted during the stay.</summary>
    protected Transition<GameControl> AddTransition(int id, Message message)
    {
        var heard = new TriggerValue<bool>(false);
        _messageTriggers.Add((message, heard));
        return AddTransition(id, () => heard.Value);
    }
}
