namespace Game.Save;

/// <summary>Whoever waits until what they have changed is on the disk.</summary>
internal sealed class SavedWaiters
{
    // A full disk does not get emptier from one frame to the next.
    private const double RetrySeconds = 1;

    private readonly List<Action> _unsaved = [];
    private readonly List<Action> _packing = [];
    private readonly List<Action> _stored = [];
    private (Task<bool> Flush, List<Action> Waiters)? _writing;
    private double _retryAt;

    public bool NeedSave => _unsaved.Count > 0;

    public void Add(Action waiter) => _unsaved.Add(waiter);

    /// <summary>A save of everything changed so far begins.</summary>
    public void OnSaveBegun() => Move(_unsaved, _packing);

    /// <summary>That save has gone to the preferences, which write it in a moment.</summary>
    public void OnStored() => Move(_packing, _stored);

    /// <summary>Has the disk written at once when somebody waits, and tells them when it has.</summary>
    public void Step()
    {
        if (_writing is { Flush.IsCompleted: true } done)
        {
            _writing = null;
            if (done.Flush.IsCompletedSuccessfully && done.Flush.Result)
            {
                done.Waiters.ForEach(static waiter => Guard.Run(waiter, "After a save"));
            }
            else
            {
                _stored.InsertRange(0, done.Waiters);
                _retryAt = Time.RealTime + RetrySeconds;
            }
        }

        if (_writing == null && _stored.Count > 0 && Time.RealTime >= _retryAt)
        {
            _writing = (Background.Run(Preferences.Flush), [.. _stored]);
            _stored.Clear();
        }
    }

    private static void Move(List<Action> from, List<Action> to)
    {
        to.AddRange(from);
        from.Clear();
    }
}
