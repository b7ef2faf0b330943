namespace Engine.Canvas;

/// <summary>Keeps a double tap or burst for the control that its first tap hit, whatever has appeared at that place since.</summary>
internal sealed class QuickTaps
{
    private const double SpanSeconds = 0.45;
    private const float FingerWidth = 60;

    // A stall delays the taps made in it, which must not look like a pause between them.
    private const double LongestFrame = 0.1;

    private static readonly Vector2 Nowhere = new(float.PositiveInfinity);

    private (Widget? Widget, int Meaning) _control;
    private long _hitFrame;
    private Vector2 _point = Nowhere;
    private double _time;
    private long _frame;

    private bool IsRecent => Math.Min(Time.RealTime - _time, (Time.FrameCount - _frame) * LongestFrame) < SpanSeconds;

    /// <summary>Whether a tap at this place still belongs to the ones before it.</summary>
    public bool GoOnAt(Vector2 point) => Vector2.Distance(point, _point) < FingerWidth && IsRecent;

    /// <summary>Whether a tap would be meant for something else than what lies there now.</summary>
    public bool Miss(Widget? target, Vector2 point) =>
        GoOnAt(point) ? ControlOf(target) != _control : InterruptsGame(target) && IsRecent;

    /// <summary>Takes note of a press, and answers whether it is meant for what lies there.</summary>
    public bool Admit(Widget? target, Vector2 point)
    {
        var isMeant = !Miss(target, point);
        if (isMeant)
        {
            (_control, _hitFrame) = (ControlOf(target), Time.FrameCount);
        }

        _point = point;
        Renew();
        return isMeant;
    }

    /// <summary>Counts the span from now on.</summary>
    public void Renew() => (_time, _frame) = (Time.RealTime, Time.FrameCount);

    /// <summary>Counts the span from the end of a press; after a drag the next tap is a new one.</summary>
    public void EndPress(bool wasDrag)
    {
        Renew();
        _point = wasDrag ? Nowhere : _point;
    }

    private static (Widget? Widget, int Meaning) ControlOf(Widget? target)
    {
        var control = target;
        var meaning = new HashCode();
        for (var widget = target; widget is not null; widget = widget.Parent as Widget)
        {
            (control, meaning) = widget.TakesQuickTaps ? (widget, new HashCode()) : (control, meaning);
            meaning.Add(widget.Meaning);
        }

        return (control, meaning.ToHashCode());
    }

    // Fingers roam over a game's ground, so whatever comes up there is not meant wherever it lies.
    private bool InterruptsGame(Widget? target) =>
        _control.Widget is { TakesQuickTaps: true } ground && target?.ChangedFrame >= _hitFrame && !target.IsBelow(ground);
}
