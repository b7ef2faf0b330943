namespace Engine;

/// <summary>Calls code whose failure is logged and must not end the frame.</summary>
public static class Guard
{
    public static bool Run(Action action, object? culprit = null) => Run(static it => it(), action, culprit ?? action);

    /// <summary>Passes the argument through, so that a static lambda can be used and nothing is allocated.</summary>
    public static bool Run<T>(Action<T> action, T argument, object? culprit)
    {
        try
        {
            action(argument);
            return true;
        }
        catch (Exception exception)
        {
            Log.Exception(exception, Describe(culprit));
            return false;
        }
    }

    private static string? Describe(object? culprit) =>
        culprit is Delegate callback ? $"{callback.Method.DeclaringType?.Name}.{callback.Method.Name}" : culprit?.ToString();
}
