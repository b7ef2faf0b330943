/*
 * Sorts the marked methods and keeps one array of GameStep per phase, which Run walks in order.
 * The static lookup outlives the instance, so a GameSteps made after the singletons were dropped
 * reuses it but gets fresh GameStep objects, which bind to the new owners.
 */
using System.Reflection;

namespace Game.Core;

/// <summary>Finds every <see cref="GameStepAttribute"/> of the game and runs the steps of a phase in order.</summary>
public sealed class GameSteps : SingletonObject<GameSteps>
{
    private const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Static | BindingFlags.Instance | BindingFlags.DeclaredOnly;

    private static readonly ILookup<GamePhase, MethodInfo> GameMethods = InOrder(AssemblyIndex.MethodsWith<GameStepAttribute>());

    private readonly GameStep[][] _steps;

    public GameSteps()
        : this(GameMethods)
    {
    }

    /// <summary>The steps that the given types declare.</summary>
    public GameSteps(params Type[] types)
        : this(Discover(types))
    {
    }

    /// <summary>
    /// The index in the array is the number of the phase, which holds while GamePhase counts from 0
    /// without gaps. A phase without steps gets an empty array.
    /// </summary>
    private GameSteps(ILookup<GamePhase, MethodInfo> methods) =>
        _steps = [.. Enum.GetValues<GamePhase>().Select(phase => methods[phase].Select(method => new GameStep(method)).ToArray())];

    public IReadOnlyList<GameStep> Of(GamePhase phase) => _steps[(int)phase];

    public void Run(GamePhase phase)
    {
        // Read once, so the steps of one run share the same frame time.
        var deltaTime = Time.Delta;
        foreach (var step in _steps[(int)phase])
        {
            step.Run(deltaTime);
            Stage.Breathe();
        }
    }

    /// <summary>
    /// DeclaredOnly keeps an inherited method from being found again through a derived type. A
    /// method with two attributes gives two steps.
    /// </summary>
    private static ILookup<GamePhase, MethodInfo> Discover(Type[] types) => InOrder(
        from type in types
        from method in type.GetMethods(Declared)
        where !method.IsSpecialName
        from step in method.GetCustomAttributes<GameStepAttribute>(inherit: false)
        select (step, method));

    /// <summary>
    /// Order and then as pairs: (5, 9) runs before (10, 0), and that before (10, 1). Equal pairs go
    /// by "Type.Method", so the order does not hang on how reflection lists the methods; ToLookup
    /// keeps it within each phase.
    /// </summary>
    private static ILookup<GamePhase, MethodInfo> InOrder(IEnumerable<(GameStepAttribute Step, MethodInfo Method)> marked) => marked
        .OrderBy(found => (found.Step.Order, found.Step.Then))
        .ThenBy(found => $"{found.Method.DeclaringType!.Name}.{found.Method.Name}", StringComparer.Ordinal)
        .ToLookup(found => found.Step.Phase, found => found.Method);
}
