namespace Game.UI;

/// <summary>Reports a press on its widget in every frame once it has been held long enough.</summary>
public sealed class LongPressListener : Component
{
    private PointerEvent? _press;

    public float LongPressTime { get; set; } = 0.5f;

    /// <summary>Runs with whether this is the press's first report, and with the seconds held.</summary>
    public Action<bool, float>? OnLongPressCallback { get; set; }

    /// <summary>Runs when a press ends that was reported at least once.</summary>
    public Action? OnLongPressOut { get; set; }

    public float Timer { get; private set; }
    public bool FirstInvoke { get; private set; } = true;

    /// <summary>
    /// Makes a button repeat an action while held, besides its click; the pace rises from the first interval to the last. With
    /// <paramref name="loopsSound"/> the button's sound plays over and over meanwhile.
    /// </summary>
    public static LongPressListener Repeat(
        Button button, Action action, float firstInterval = 0.2f, float lastInterval = 0.05f, bool loopsSound = false)
    {
        const float speedUp = 0.85f;
        var listener = button.GetOrAdd<LongPressListener>();
        var soundID = loopsSound ? UIManager.GetInstance().GetLoopSoundID() : 0;
        var (next, interval) = (0f, 0f);
        listener.OnLongPressCallback = (first, held) =>
        {
            if (first && loopsSound)
            {
                UIManager.GetInstance().PlayLoopSound(soundID, button.Sound);
            }

            if (first || held >= next)
            {
                interval = first ? firstInterval : Math.Max(lastInterval, interval * speedUp);
                next = first ? held + interval : Math.Max(held, next + interval);
                action();
            }
        };
        listener.OnLongPressOut = loopsSound ? () => UIManager.GetInstance().StopLoopSound(soundID) : null;
        return listener;
    }

    public void BreakLongPress()
    {
        var wasReported = !FirstInvoke;
        (_press, Timer, FirstInvoke) = (null, 0, true);
        if (wasReported)
        {
            OnLongPressOut?.Invoke();
        }
    }

    protected override void OnCreate()
    {
        var widget = (Widget)Node;
        widget.PointerDown.Add(Scope, pointer => _press = pointer);
        widget.PointerUp.Add(Scope, _ => BreakLongPress());
        widget.PointerExit.Add(Scope, _ => BreakLongPress());
    }

    protected override void OnDisable() => BreakLongPress();

    protected override void OnUpdate()
    {
        if (_press == null || Node is Button { Interactable: false } || CanvasRoot.Main.Pointer.IsCovered((Widget)Node))
        {
            BreakLongPress();
            return;
        }

        Timer += Time.UnscaledDelta;
        if (Timer >= LongPressTime)
        {
            var first = FirstInvoke;
            FirstInvoke = false;
            _press.EligibleForClick = false;
            OnLongPressCallback?.Invoke(first, Timer);
        }
    }
}
