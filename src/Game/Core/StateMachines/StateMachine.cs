/*
 * Runs a set of states keyed by id, one of them current. Each Update first lets CheckTransition
 * follow the open transitions, possibly several in a row, and then updates the state it ends in.
 * The first Update that finds a DefaultState also enters it. As the machine is itself a State, its
 * own callbacks run before those of the current child on entry, exit and update.
 */
namespace Game.Core;

/// <summary>A hierarchical state machine: being a state itself, it can be nested in another machine.</summary>
public class StateMachine<T>(int stateId) : State<T>(stateId), IStateMachine<T>
{
    // Far above any real chain; reached only by guards that stay true all round a cycle.
    private const int MaxTransitionsPerStep = 64;

    /// <summary>
    /// Keeps the order of registration, from which RemoveState picks the next default.
    /// </summary>
    private readonly OrderedDictionary<int, IState<T>> _states = [];

    public IState<T>? CurrentState { get; private set; }

    public IState<T>? PreviousState { get; private set; }

    /// <summary>The state entered at the first step: the first one registered, unless set.</summary>
    public IState<T>? DefaultState { get; set; }

    public object? DefaultEntryParameter { get; set; }

    public ITransition<T>? CurrentTransition { get; set; }

    /// <summary>When set, a step that took a transition does not also update the new state.</summary>
    public bool IgnoreTranslationUpdate { get; set; }

    public void RegisterState(IState<T>? state)
    {
        // A second state with an id already taken is ignored; the first one stays.
        if (state == null || !_states.TryAdd(state.StateID, state))
        {
            return;
        }

        DefaultState ??= state;
        state.StateMachine = this;
    }

    public IState<T>? GetState(int id) => _states.TryGetValue(id, out var state) ? state : null;

    public void RemoveState(IState<T>? state)
    {
        // The current state cannot be removed; the machine has to leave it first.
        if (state == null || state == CurrentState || !_states.Remove(state.StateID))
        {
            return;
        }

        state.StateMachine = null;
        if (DefaultState == state)
        {
            DefaultState = _states.Values.FirstOrDefault();
        }
    }

    public override void Entry(T owner, object? parameter)
    {
        base.Entry(owner, parameter);
        // Null on the very first entry, since the default state is entered by the first update.
        // Later the child that was current when the machine was left is entered again, because
        // Exit does not clear it.
        CurrentState?.Entry(owner, parameter);
    }

    public override void Exit(T owner, object? parameter)
    {
        base.Exit(owner, parameter);
        CurrentState?.Exit(owner, parameter);
    }

    public override void Update(T owner)
    {
        if (CheckTransition(owner) && IgnoreTranslationUpdate)
        {
            return;
        }

        base.Update(owner);
        CurrentState?.Update(owner);
    }

    /// <summary>Leaves the current state and enters the target of <see cref="CurrentTransition"/>.</summary>
    protected virtual void TransitionOver(T owner)
    {
        var transition = CurrentTransition!;
        CurrentState!.Exit(owner, transition.ExitParameter);
        if (transition.FromState == null || transition.ToState == null)
        {
            DebugLog.Error($"跳转失败 当前状态[{CurrentState.StateID}]");
            return;
        }

        PreviousState = transition.FromState;
        CurrentState = transition.ToState;
        CurrentState.Entry(owner, transition.EntryParameter);
    }

    private bool CheckTransition(T owner)
    {
        // Entering the default is not counted as a transition, so if no guard opens it is updated
        // in the same step even with IgnoreTranslationUpdate set.
        if (CurrentState == null)
        {
            CurrentState = DefaultState;
            CurrentState?.Entry(owner, DefaultEntryParameter);
        }

        for (var taken = 0; taken < MaxTransitionsPerStep; taken++)
        {
            if (FirstOpenTransition() is not { } transition)
            {
                // With open guards from state 1 to 2 and from 2 to 3, one step takes both: state 2
                // is entered and left without an update, taken is 2 and the result is true.
                return taken > 0;
            }

            CurrentTransition = transition;
            transition.TransitionEnd();
            TransitionOver(owner);
            // Without both ends the current state has not changed, so another round could pick the
            // same transition again.
            if (transition.FromState == null || transition.ToState == null)
            {
                return true;
            }
        }

        Log.Error($"State machine {StateID} of {typeof(T).Name} keeps changing state; stopped in state {CurrentState?.StateID}");
        return true;
    }

    /// <summary>
    /// The list order is the priority: guards after the first open one are not called.
    /// </summary>
    private ITransition<T>? FirstOpenTransition()
    {
        var transitions = CurrentState?.Transitions;
        for (var i = 0; i < transitions?.Count; i++)
        {
            if (transitions[i].CanTransition())
            {
                return transitions[i];
            }
        }

        return null;
    }
}
