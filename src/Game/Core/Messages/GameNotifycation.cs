namespace Game.Core;

/// <summary>The game-wide synchronous message bus. Listeners survive an account switch; they end with their owner.</summary>
/// <remarks>Multicast delegates are immutable, so a running post keeps the list it started with and allocates nothing.</remarks>
public sealed class GameNotifycation : SingletonObject<GameNotifycation>
{
    private readonly Dictionary<int, Delegate> _eventListeners = [];

    public delegate void NotifycationDelegate();

    public delegate void NotifycationDelegate<T1>(T1 arg1);

    public delegate void NotifycationDelegate<T1, T2>(T1 arg1, T2 arg2);

    public delegate void NotifycationDelegate<T1, T2, T3>(T1 arg1, T2 arg2, T3 arg3);

    public delegate void NotifycationDelegate<T1, T2, T3, T4>(T1 arg1, T2 arg2, T3 arg3, T4 arg4);

    public delegate void NotifycationDelegate<T1, T2, T3, T4, T5>(T1 arg1, T2 arg2, T3 arg3, T4 arg4, T5 arg5);

    /// <summary>Appends a listener. With an <paramref name="owner"/> it is removed again when the owner ends.</summary>
    public void AddEventListener<TListener>(MessageId<TListener> message, TListener listener, Scope? owner = null)
        where TListener : Delegate
    {
        _eventListeners[message.Id] = Delegate.Combine(ListenersOf(message), listener);
        owner?.Add(new Subscription<TListener>(this, message, listener));
    }

    /// <summary>Removes the last equal listener, if there is one.</summary>
    public void RemoveEventListener<TListener>(MessageId<TListener> message, TListener listener)
        where TListener : Delegate
    {
        if (Delegate.Remove(ListenersOf(message), listener) is { } remaining)
        {
            _eventListeners[message.Id] = remaining;
            return;
        }

        RemoveEventListener(message);
    }

    public void RemoveEventListener(MessageId message) => _eventListeners.Remove(message.Id);

    /// <summary>How many listeners there are in all, for finding leaks.</summary>
    public int CountListeners() => _eventListeners.Values.Sum(listeners => listeners.GetInvocationList().Length);

    public bool HasEventListener(MessageId message) => _eventListeners.ContainsKey(message.Id);

    public void Notify(Message message) => ListenersOf(message)?.Invoke();

    public void Notify<T1>(Message<T1> message, T1 arg1) => ListenersOf(message)?.Invoke(arg1);

    public void Notify<T1, T2>(Message<T1, T2> message, T1 arg1, T2 arg2) => ListenersOf(message)?.Invoke(arg1, arg2);

    public void Notify<T1, T2, T3>(Message<T1, T2, T3> message, T1 arg1, T2 arg2, T3 arg3) =>
        ListenersOf(message)?.Invoke(arg1, arg2, arg3);

    public void Notify<T1, T2, T3, T4>(Message<T1, T2, T3, T4> message, T1 arg1, T2 arg2, T3 arg3, T4 arg4) =>
        ListenersOf(message)?.Invoke(arg1, arg2, arg3, arg4);

    public void Notify<T1, T2, T3, T4, T5>(Message<T1, T2, T3, T4, T5> message, T1 arg1, T2 arg2, T3 arg3, T4 arg4, T5 arg5) =>
        ListenersOf(message)?.Invoke(arg1, arg2, arg3, arg4, arg5);

    internal TListener? ListenersOf<TListener>(MessageId<TListener> message)
        where TListener : Delegate => _eventListeners.TryGetValue(message.Id, out var listeners) ? (TListener)listeners : null;

    private sealed class Subscription<TListener>(GameNotifycation bus, MessageId<TListener> message, TListener listener) : IDisposable
        where TListener : Delegate
    {
        public void Dispose() => bus.RemoveEventListener(message, listener);
    }
}
