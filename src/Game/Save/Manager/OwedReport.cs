namespace Game.Save;

/// <summary>
/// Tells the server what has happened on this device until it answers, also after a restart. It hears of nothing that is not on the disk,
/// so a killed game never plays on from before its own report. The server counts a repeated report once, by its key.
/// </summary>
/// <param name="isOwed">Whether the save holds a report without an answer.</param>
/// <param name="ask">Sends that report, and calls the first action when it is answered and the second when no answer comes.</param>
public sealed class OwedReport(Func<bool> isOwed, Action<Action, Action> ask)
{
    private bool _isUnderWay;
    private int _failures;
    private IDisposable? _retry;
    private Action? _onSettled;

    /// <summary>The callback runs once nothing is owed.</summary>
    public void Send(Action? onSettled = null)
    {
        _onSettled += onSettled;
        if (!_isUnderWay)
        {
            (_isUnderWay, _failures) = (true, 0);
            RTSManager.GetInstance().WhenSaved(Ask);
        }
        else if (_retry != null)
        {
            Ask();
        }
    }

    /// <summary>Sends what the end of the game has cut short.</summary>
    public void Resume(Action? onSettled = null)
    {
        if (isOwed() && !_isUnderWay)
        {
            Send(onSettled);
        }
    }

    /// <summary>Waits for no answer any more.</summary>
    public void Forget()
    {
        StopWaiting();
        (_isUnderWay, _onSettled) = (false, null);
    }

    private void Ask()
    {
        StopWaiting();
        if (isOwed())
        {
            ask(Settle, Retry);
        }
        else
        {
            Settle();
        }
    }

    private void Settle()
    {
        var then = _onSettled;
        Forget();
        then?.Invoke();
    }

    private void Retry() =>
        _retry = SingletonManager.UserScope.After(_failures++ * TimeHelper.MillisecondsPerSecond, Ask);

    private void StopWaiting()
    {
        _retry?.Dispose();
        _retry = null;
    }
}
