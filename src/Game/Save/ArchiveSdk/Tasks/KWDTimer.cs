namespace Game.Save;

/// <summary>Calls back at an interval of real time, at most once a frame; for the main thread.</summary>
public sealed class KWDTimer
{
    private readonly double _interval;
    private readonly Action? _action;
    private readonly bool _isLoop;

    private double _lastActionTimestamp = CurrentTime;
    private bool _isPause;

    /// <param name="interval">In seconds.</param>
    /// <param name="action">What to call.</param>
    /// <param name="isLoop">Whether it calls more than once.</param>
    /// <param name="autoDestroyFollowScene">Whether it ends with the current scene.</param>
    public KWDTimer(float interval, Action? action, bool isLoop, bool autoDestroyFollowScene)
    {
        (_interval, _action, _isLoop, EndsWithScene) = (interval, action, isLoop, autoDestroyFollowScene);
        KWDTimerManager.Instance.Register(this);
    }

    public static double CurrentTime => Time.RealTime;

    public double TimeDelta => CurrentTime - _lastActionTimestamp;

    public bool EndsWithScene { get; }

    public bool IsDone { get; private set; }

    public void Pause() => _isPause = true;

    /// <summary>Goes on with a whole interval.</summary>
    public void Resume() => _isPause = false;

    public void Remove() => IsDone = true;

    public void OnFrameUpdate()
    {
        if (IsDone)
        {
            return;
        }

        if (_isPause)
        {
            _lastActionTimestamp = CurrentTime;
        }
        else if (TimeDelta >= _interval)
        {
            _lastActionTimestamp = CurrentTime;
            IsDone = !_isLoop;
            _action?.Invoke();
        }
    }
}
