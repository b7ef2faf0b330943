namespace Game.UI;

/// <summary>Moves a view in and out: its child "BG" fades, and its child "Panel" (or else all of it) pops, slides or fades.</summary>
internal sealed class ViewTransition(Widget root, ViewMotion motion)
{
    private const float ClosedScale = 0.92f;
    private const float KeeperDelay = 0.12f;

    private readonly List<WindowKeeper> _keepers = [.. root.GetAllBelow<WindowKeeper>()];

    private Tween? _running;

    public Widget? BG { get; } = root.Find(nameof(BG)) as Widget;

    public Widget Panel { get; } = root.Find(nameof(Panel)) as Widget ?? root;

    public Tween? MoveIn()
    {
        if (motion == ViewMotion.None)
        {
            return null;
        }

        // Whoever lives on the window comes after it, which also spares the first frame their drawing.
        _keepers.ForEach(keeper => keeper.PopIn(delay: KeeperDelay));
        var fade = Theme.NumberOf("dim-seconds");
        Panel.Alpha = 0;
        var tweens = new Sequence().With(Panel.TweenAlpha(1, motion == ViewMotion.Pop ? fade / 2 : fade));
        if (BG != null)
        {
            BG.Alpha = 0;
            tweens.With(BG.TweenAlpha(1, fade));
        }

        if (motion == ViewMotion.Pop)
        {
            Panel.SetScale(Theme.NumberOf("pop-from"));
            tweens.With(Panel.TweenScale(1, Theme.NumberOf("pop-seconds")).WithEase(Ease.OutBack));
        }
        else if (motion == ViewMotion.Slide)
        {
            Panel.LocalPosition = new Vector2(0, Theme.NumberOf("slide-distance"));
            tweens.With(Panel.TweenLocalY(0, Theme.NumberOf("slide-seconds")).WithEase(Ease.OutCubic));
        }

        return tweens;
    }

    public Tween? MoveOut()
    {
        if (motion == ViewMotion.None)
        {
            return null;
        }

        var seconds = Theme.NumberOf("close-seconds");
        var tweens = new Sequence().With(root.TweenAlpha(0, seconds).WithEase(Ease.InQuad));
        if (motion == ViewMotion.Pop)
        {
            tweens.With(Panel.TweenScale(ClosedScale, seconds).WithEase(Ease.InQuad));
        }

        return tweens;
    }

    /// <summary>Plays any motion with the panel deaf to taps until it ends.</summary>
    public void Play(Tween tween, Action? then)
    {
        _running?.Kill();
        Panel.IsDeaf = true;
        _running = tween.Unscaled().WithTarget(root).OnComplete(() =>
        {
            Rest();
            then?.Invoke();
        });
    }

    /// <summary>Ends a running motion without its completion, and puts everything back in its place.</summary>
    public void Rest()
    {
        if (_running == null)
        {
            return;
        }

        _running.Kill();
        _running = null;
        root.Alpha = Panel.Alpha = 1;
        BG?.Alpha = 1;
        Panel.SetScale(1);
        Panel.LocalPosition = Vector2.Zero;
        Panel.IsDeaf = false;
    }
}
