/*
 * Creates, publishes and clears one instance per type argument; readers take the volatile field
 * without locking and call Create only when it is null.
 */
namespace Game.Core;

/// <summary>Holds the one instance of a type for the three singleton bases.</summary>
internal static class SingletonSlot<T>
    where T : class
{
    private static readonly Lock Gate = new();
    private static volatile T? _instance;

    public static T? Instance => _instance;

    public static T Create(Func<T> factory, bool resetsWithUser)
    {
        lock (Gate)
        {
            // Another thread may have filled the slot while this one waited for the lock.
            if (_instance is { } existing)
            {
                return existing;
            }

            var instance = factory();
            _instance = instance;
            SingletonManager.OnSlotFilled(Empty);
            if (resetsWithUser && instance is IChangeUser resettable)
            {
                SingletonManager.OnSingletonCreated(resettable);
            }

            return instance;
        }
    }

    /// <summary>
    /// A second call finds null and does nothing, so DropAll can run it for a slot that Destroy has
    /// already emptied.
    /// </summary>
    public static void Empty()
    {
        var instance = _instance;
        if (instance is IChangeUser resettable)
        {
            SingletonManager.Remove(resettable);
        }

        _instance = null;
        (instance as IDisposable)?.Dispose();
    }
}
