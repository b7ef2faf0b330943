namespace Game.Core;

/// <summary>
/// Runs a method in a phase of the game flow, so that no shared list has to name every feature. The method is static or belongs to a
/// singleton, and takes nothing or the frame time as a <see cref="float"/>.
/// </summary>
/// <param name="phase">When the step runs.</param>
/// <param name="order">Steps run by ascending order.</param>
/// <param name="then">The place among the steps of the same order.</param>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true, Inherited = false)]
public sealed class GameStepAttribute(GamePhase phase, int order, int then = 0) : Attribute
{
    public GamePhase Phase { get; } = phase;

    public int Order { get; } = order;

    public int Then { get; } = then;
}
