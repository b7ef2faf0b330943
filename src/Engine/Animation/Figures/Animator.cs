namespace Engine.Animation;

/// <summary>Steers the figure on its node by named values instead of by calls to <see cref="Figure.Play"/>.</summary>
/// <remarks>
/// A trigger plays the clip of its name once. In between the figure loops the clip of the flag that was switched on last, or the one that
/// a whole number names, as "dance" at 2 names "dance2"; without either it idles. The fraction "speed" is the figure's.
/// </remarks>
public sealed class Animator : Component
{
    private const string Idle = "idle";
    private const string Speed = "speed";

    private readonly List<(string Value, string Clip)> _loops = [];
    private string? _trigger;
    private bool _playsOnce;
    private bool _hasChanged;

    /// <summary>Takes effect in the next update; only the last of several does.</summary>
    public void SetTrigger(string name) => _trigger = name;

    /// <summary>Takes back a trigger that has not taken effect yet.</summary>
    public void ResetTrigger(string name) => _trigger = _trigger == name ? null : _trigger;

    public void ResetAllTriggers() => _trigger = null;

    public void SetBool(string name, bool value) => Choose(name, value ? name : null);

    public void SetInteger(string name, int value) => Choose(name, value == 0 ? null : $"{name}{value}");

    public void SetFloat(string name, float value)
    {
        if (name == Speed && Node.Get<Figure>() is { } figure)
        {
            figure.Speed = value;
        }
    }

    protected internal override void OnUpdate()
    {
        if (Node.Get<Figure>() is not { } figure)
        {
            return;
        }

        if (_trigger is not null)
        {
            _playsOnce = figure.Play(_trigger, loop: false);
            _trigger = null;
        }
        else if (_playsOnce ? !figure.IsPlaying : _hasChanged)
        {
            figure.Play(_loops.Count == 0 ? Idle : _loops[^1].Clip, loop: true);
            (_playsOnce, _hasChanged) = (false, false);
        }
    }

    private void Choose(string value, string? clip)
    {
        _loops.RemoveAll(loop => loop.Value == value);
        if (clip is not null)
        {
            _loops.Add((value, clip));
        }

        _hasChanged = true;
    }
}
