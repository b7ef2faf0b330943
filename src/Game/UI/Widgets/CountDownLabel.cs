namespace Game.UI;

/// <summary>
/// Shows the seconds that a function gives, and keeps counting by itself for as long as it can be seen. Any other text ends the count.
/// </summary>
public sealed class CountDownLabel : Label
{
    private Func<long>? _secondsLeft;
    private Func<long, string> _format = TimeHelper.GeneralTimeFormat_3Parts;
    private Action? _onEnd;
    private string? _key;
    private string _shown = "";
    private long _shownSeconds;
    private long _shownAt;

    /// <param name="secondsLeft">What is asked once a second; less than none reads as none.</param>
    /// <param name="format">How the time is written, mostly a format of <see cref="TimeHelper"/>.</param>
    /// <param name="key">The text around the time.</param>
    /// <param name="onEnd">Runs when the time is up, or when a new round has begun instead.</param>
    public void CountDown(Func<long> secondsLeft, Func<long, string> format, string? key = null, Action? onEnd = null)
    {
        (_secondsLeft, _format, _key, _onEnd) = (secondsLeft, format, key, onEnd);
        Show(Math.Max(0, secondsLeft()));
    }

    protected override void Tick(float seconds)
    {
        base.Tick(seconds);
        if (_secondsLeft == null || _shownAt == TimeHelper.GetTimeStamp())
        {
            return;
        }

        if (Text != _shown)
        {
            _secondsLeft = null;
            return;
        }

        var (before, left) = (_shownSeconds, Math.Max(0, _secondsLeft()));
        Show(left);
        if (left > before || (left == 0 && before > 0))
        {
            _onEnd?.Invoke();
        }
    }

    private void Show(long left)
    {
        (_shownSeconds, _shownAt) = (left, TimeHelper.GetTimeStamp());
        Text = _shown = _key == null ? _format(left) : Localization.Format(_key, _format(left));
    }
}
