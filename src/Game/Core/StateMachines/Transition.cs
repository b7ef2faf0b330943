/*
 * A transition assembled from callbacks. StateMachine asks CanTransition, then calls
 * TransitionEnd, and reads the two ends and the parameters only afterwards, so the OnTransitionEnd
 * hook can still change them.
 */
namespace Game.Core;

/// <summary>A transition whose guard and hooks are callbacks.</summary>
public class Transition<T> : ITransition<T>
{
    public Transition()
    {
    }

    public Transition(
        IState<T>? fromState, IState<T>? toState, Func<bool>? canTransition, object? entryParameter = null, object? exitParameter = null)
    {
        FromState = fromState;
        ToState = toState;
        OnCanTransition = canTransition;
        EntryParameter = entryParameter;
        ExitParameter = exitParameter;
    }

    public IState<T>? FromState { get; set; }

    public IState<T>? ToState { get; set; }

    public object? EntryParameter { get; set; }

    public object? ExitParameter { get; set; }

    public Func<bool>? OnCanTransition { get; set; }

    public Func<bool>? OnTransitioning { get; set; }

    /// <summary>Runs when the transition is taken, before the source state is left.</summary>
    public Action? OnTransitionEnd { get; set; }

    public void TransitionEnd() => OnTransitionEnd?.Invoke();

    public bool Transitioning() => OnTransitioning?.Invoke() ?? false;

    /// <summary>
    /// Without a guard the answer is false, so a transition made with the empty constructor stays
    /// closed until OnCanTransition is set.
    /// </summary>
    public bool CanTransition() => OnCanTransition?.Invoke() ?? false;
}
