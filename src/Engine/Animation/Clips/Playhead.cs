namespace Engine.Animation;

/// <summary>The position in a playing clip; raises the events it passes, however long the step.</summary>
internal sealed class Playhead(Action<string> raise)
{
    private List<ClipEvent> _events = [];
    private float _length = 1;
    private bool _atStart;
    private int _run;

    public float Phase { get; private set; }

    public bool Loop { get; set; }

    public bool IsPlaying { get; private set; }

    public void Start(float length, List<ClipEvent> events, float phase = 0)
    {
        (_length, _events, Phase) = (length, events, phase);
        _atStart = IsPlaying = true;
        _run++;
    }

    public void Stop()
    {
        IsPlaying = false;
        _run++;
    }

    /// <summary>Moves on, and says whether a clip that does not loop has just ended.</summary>
    public bool Advance(float seconds)
    {
        if (!IsPlaying || seconds <= 0)
        {
            return false;
        }

        var run = _run;
        var target = Phase + seconds / _length;
        while (true)
        {
            MoveTo(Math.Min(target, 1));
            if (run != _run || target < 1)
            {
                return false;
            }

            if (!Loop)
            {
                IsPlaying = false;
                return true;
            }

            target -= 1;
            Phase = 0;
            _atStart = true;
        }
    }

    private void MoveTo(float phase)
    {
        (var from, var inclusive, var run) = (Phase, _atStart, _run);
        (Phase, _atStart) = (phase, false);
        foreach (var passed in _events)
        {
            // A listener may start another clip, whose events are then no longer these.
            if (run == _run && passed.Phase <= phase && (passed.Phase > from || (inclusive && passed.Phase == from)))
            {
                raise(passed.Text);
            }
        }
    }
}
