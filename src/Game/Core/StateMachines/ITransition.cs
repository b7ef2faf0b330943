namespace Game.Core;

/// <summary>A guarded way from one state to another.</summary>
public interface ITransition<T>
{
    IState<T>? FromState { get; set; }

    IState<T>? ToState { get; set; }

    object? EntryParameter { get; set; }

    object? ExitParameter { get; set; }

    void TransitionEnd();

    bool Transitioning();

    bool CanTransition();
}
