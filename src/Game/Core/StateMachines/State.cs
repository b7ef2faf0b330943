namespace Game.Core;

/// <summary>A state that is given its behaviour by callbacks or by overriding; overrides call the base first.</summary>
public class State<T>(int stateId) : IState<T>
{
    private readonly List<ITransition<T>> _transitions = [];

    public int StateID { get; } = stateId;

    public IStateMachine<T>? StateMachine { get; set; }

    public IReadOnlyList<ITransition<T>> Transitions => _transitions;

    public Action<T, object?>? OnEntry { get; set; }

    public Action<T>? OnUpdate { get; set; }

    public Action<T, object?>? OnExit { get; set; }

    public virtual void AddTransition(ITransition<T>? transition)
    {
        if (transition != null && !_transitions.Contains(transition))
        {
            _transitions.Add(transition);
        }
    }

    /// <summary>Adds a transition to the state with that id of the same machine, which must be registered already.</summary>
    public Transition<T> AddTransition(int targetId, Func<bool> canTransition)
    {
        var transition = new Transition<T>(this, StateMachine?.GetState(targetId), canTransition);
        AddTransition(transition);
        return transition;
    }

    public virtual void Entry(T owner, object? parameter) => OnEntry?.Invoke(owner, parameter);

    public virtual void Exit(T owner, object? parameter) => OnExit?.Invoke(owner, parameter);

    public virtual void Update(T owner) => OnUpdate?.Invoke(owner);
}
