namespace Game.UI;

/// <summary>Pops out, hovers (with the node's zoom or bob, if it has one) and fades away; it can do so again and again.</summary>
public sealed class PopOutAndFadeAway : TweenPerformer
{
    private const float SettleSeconds = 0.05f;

    private bool _repeats;

    public float PopOutTime { get; set; } = 0.38f;
    public float HoverTime { get; set; } = 2;
    public float CloseTime { get; set; } = 0.18f;
    public bool IsLoop { get; set; }
    public float LoopTimeSpace { get; set; } = 3;

    /// <summary>The callback runs after every pass.</summary>
    public void StartTween(Action? callback = null)
    {
        if (!IsPlaying && Node.ActiveInTree)
        {
            _repeats = IsLoop;
            PlayPass(callback);
        }
    }

    /// <summary>Lets the present pass end and starts no other.</summary>
    public void StopLoop() => _repeats = false;

    protected override void OnCreate() => Node.SetScale(0);

    private void PlayPass(Action? callback)
    {
        var (zoom, bob) = (Node.Get<ZoomSmallAndLarge>(), Node.Get<FloatUpAndDown>());
        Node.SetScale(0);
        Node.Alpha = 1;
        Play(new Sequence()
            .Then(Node.TweenScale(1, PopOutTime).WithEase(Ease.Linear)).Wait(SettleSeconds)
            .Call(zoom != null ? zoom.StartZoom : () => bob?.StartFloat()).Wait(HoverTime)
            .Call(zoom != null ? zoom.StopZoom : () => bob?.StopFloat())
            .Then(Node.TweenAlpha(0, CloseTime))
            .OnComplete(() => EndPass(callback)));
    }

    private void EndPass(Action? callback)
    {
        Node.SetScale(0);
        if (_repeats)
        {
            Play(Tween.Timer(LoopTimeSpace, () =>
            {
                if (_repeats)
                {
                    PlayPass(callback);
                }
            }));
        }

        callback?.Invoke();
    }
}
