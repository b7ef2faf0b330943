/*
 * Wraps one method found by reflection as a call that takes the frame time. The first Run has Bind
 * check the signature, fetch the owning singleton and build the call, which _call keeps for later
 * runs. When binding fails, _call stays null, so the next Run tries and logs again.
 */
using System.Reflection;

namespace Game.Core;

/// <summary>One declared step. A failure is logged and never stops the steps after it.</summary>
public sealed class GameStep(MethodInfo method)
{
    /// <summary>
    /// FlattenHierarchy is needed because GetInstance and Instance are statics of the generic
    /// singleton bases, not of the class that declares the step.
    /// </summary>
    private const BindingFlags InheritedStatics = BindingFlags.Public | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    private Action<float>? _call;

    public string Name { get; } = $"{method.DeclaringType!.Name}.{method.Name}";

    /// <summary>Whether the method has an owner that can be found and one of the two allowed signatures.</summary>
    public bool IsWellFormed =>
        (method.IsStatic || OwnerGetter != null) && !method.ContainsGenericParameters && (TakesFrameTime || method.GetParameters() is []);

    private bool TakesFrameTime => method.GetParameters() is [var only] && only.ParameterType == typeof(float);

    private MethodInfo? OwnerGetter =>
        method.DeclaringType!.GetMethod("GetInstance", InheritedStatics, [])
        ?? method.DeclaringType.GetProperty("Instance", InheritedStatics)?.GetMethod;

    public void Run(float deltaTime)
    {
        try
        {
            (_call ??= Bind())(deltaTime);
        }
        catch (Exception error)
        {
            Log.Exception(error, Name);
        }
    }

    private Action<float> Bind()
    {
        if (!IsWellFormed)
        {
            throw new InvalidOperationException($"Step {Name} must be static or belong to a singleton, and take nothing or one float.");
        }

        // Asking for the owner creates the singleton if it does not exist yet.
        var owner = method.IsStatic ? null : Invoke(OwnerGetter!, null, null);
        if (method.ReturnType != typeof(void))
        {
            // An Action cannot be bound to a method that returns a value, so this one is invoked
            // by reflection on each run and its result is dropped.
            return deltaTime => Invoke(method, owner, TakesFrameTime ? [deltaTime] : null);
        }

        if (TakesFrameTime)
        {
            return method.CreateDelegate<Action<float>>(owner);
        }

        var call = method.CreateDelegate<Action>(owner);
        return _ => call();
    }

    /// <summary>
    /// Without DoNotWrapExceptions the log would show a TargetInvocationException around the real
    /// error.
    /// </summary>
    private static object? Invoke(MethodInfo target, object? owner, object[]? arguments) =>
        target.Invoke(owner, BindingFlags.DoNotWrapExceptions, null, arguments, null);
}
