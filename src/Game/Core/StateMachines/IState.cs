namespace Game.Core;

/// <summary>One state of a <see cref="IStateMachine{T}"/>; <typeparamref name="T"/> is the owner passed into every call.</summary>
public interface IState<T>
{
    int StateID { get; }

    IStateMachine<T>? StateMachine { get; set; }

    /// <summary>The ways out, in order of priority.</summary>
    IReadOnlyList<ITransition<T>> Transitions { get; }

    void Entry(T owner, object? parameter);

    void Exit(T owner, object? parameter);

    void Update(T owner);

    void AddTransition(ITransition<T>? transition);
}
