namespace Engine;

/// <summary>Owns subscriptions, timers, tweens and routines, and ends them together; it can be filled again afterwards.</summary>
public sealed class Scope : IDisposable
{
    private const int FirstSweep = 16;

    private readonly List<IDisposable> _owned = [];
    private int _nextSweep = FirstSweep;
    private bool _isClosed;

    /// <summary>The scope of everything that has been destroyed.</summary>
    internal static Scope Closed { get; } = new() { _isClosed = true };

    /// <summary>How many of the owned things have not ended yet.</summary>
    public int Count => _owned.Count(owned => !IsOver(owned));

    public T Add<T>(T owned) where T : IDisposable
    {
        if (_isClosed)
        {
            End(owned);
            return owned;
        }

        // A long-lived owner would otherwise keep every tween and timer it ever started.
        if (_owned.Count >= _nextSweep)
        {
            _owned.RemoveAll(IsOver);
            _nextSweep = Math.Max(FirstSweep, _owned.Count * 2);
        }

        _owned.Add(owned);
        return owned;
    }

    /// <summary>Runs an action when the scope ends.</summary>
    public void Defer(Action cleanUp) => Add(new Deferred(cleanUp));

    /// <summary>Ends everything owned, newest first.</summary>
    public void Dispose()
    {
        while (_owned.Count > 0)
        {
            var owned = _owned[^1];
            _owned.RemoveAt(_owned.Count - 1);
            End(owned);
        }
    }

    /// <summary>Ends the scope for good: whatever a late callback still adds ends at once.</summary>
    internal void Close()
    {
        _isClosed = true;
        Dispose();
    }

    private static void End(IDisposable owned) => Guard.Run(static it => it.Dispose(), owned, owned);

    private static bool IsOver(IDisposable owned) => owned is IWaitable { IsDone: true };

    private sealed class Deferred(Action cleanUp) : IDisposable
    {
        public void Dispose() => cleanUp();
    }
}
