namespace Engine;

/// <summary>An event whose listeners may come, go and fail while it is raised.</summary>
public sealed class Signal : Listeners<Action>
{
    public void Raise()
    {
        foreach (var listener in Snapshot)
        {
            Guard.Run(listener);
        }
    }
}

/// <summary>An event with a value whose listeners may come, go and fail while it is raised.</summary>
public sealed class Signal<T> : Listeners<Action<T>>
{
    public void Raise(T value)
    {
        foreach (var listener in Snapshot)
        {
            Guard.Run(listener, value, listener);
        }
    }
}
