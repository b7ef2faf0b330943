/*
 * Plays passes of two tweens, first _pass for popping out and hovering, then _fade, which EndPass
 * follows. When repeating, EndPass sets a timer that leads back to PlayPass. Both tweens are built
 * on first use and replayed until a change of their times discards them.
 */
namespace Game.UI;

/// <summary>Pops out, hovers (with the node's zoom or bob, if it has one) and fades away; it can do so again and again.</summary>
public sealed class PopOutAndFadeAway : TweenPerformer
{
    private const float SettleSeconds = 0.05f;

    private Tween? _pass;
    private Tween? _fade;
    /// <summary>
    /// Taken from IsLoop at StartTween, so setting IsLoop during a run has no effect until the next
    /// start.
    /// </summary>
    private bool _repeats;
    private Action? _callback;

    public float PopOutTime { get; set => (field, _pass) = (value, null); } = 0.38f;
    public float HoverTime { get; set => (field, _pass) = (value, null); } = 2;
    public float CloseTime { get; set => (field, _fade) = (value, null); } = 0.18f;
    public bool IsLoop { get; set; }
    public float LoopTimeSpace { get; set; } = 3;

    public bool IsFading { get; private set; }

    /// <summary>The callback runs after every pass.</summary>
    public void StartTween(Action? callback = null)
    {
        if (!IsPlaying && Node.ActiveInTree)
        {
            (_repeats, _callback) = (IsLoop, callback);
            PlayPass();
        }
    }

    /// <summary>Lets the present pass end and starts no other.</summary>
    public void StopLoop() => _repeats = false;

    /// <summary>Cuts the hovering short.</summary>
    public void FadeAway()
    {
        // IsFading stays true through the pause between loops, so a call then does nothing.
        if (IsPlaying && !IsFading)
        {
            Fade();
        }
    }

    protected override void OnCreate() => Node.SetScale(0);

    private void PlayPass()
    {
        IsFading = false;
        Node.SetScale(0);
        Node.Alpha = 1;
        Replay(_pass ??= new Sequence()
            .Then(Node.TweenScale(1, PopOutTime).WithEase(Ease.Linear)).Wait(SettleSeconds)
            .Call(StartHover).Wait(HoverTime)
            .OnComplete(Fade));
    }

    private void StartHover()
    {
        // The zoom takes precedence; the bob starts only on a node without one.
        if (Node.Get<ZoomSmallAndLarge>() is { } zoom)
        {
            zoom.StartZoom();
        }
        else
        {
            Node.Get<FloatUpAndDown>()?.StartFloat();
        }
    }

    private void Fade()
    {
        IsFading = true;
        Node.Get<ZoomSmallAndLarge>()?.StopZoom();
        Node.Get<FloatUpAndDown>()?.StopFloat();
        Replay(_fade ??= Node.TweenAlpha(0, CloseTime).OnComplete(EndPass));
    }

    private void EndPass()
    {
        Node.SetScale(0);
        if (_repeats)
        {
            Play(Tween.Timer(LoopTimeSpace, () =>
            {
                // StopLoop may have been called during the pause, so the flag is checked again
                // before a new pass.
                if (_repeats)
                {
                    PlayPass();
                }
            }));
        }

        // Runs as the pause begins, not after it.
        _callback?.Invoke();
    }
}
