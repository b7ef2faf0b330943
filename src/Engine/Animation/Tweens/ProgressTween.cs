/*
 * Turns the time within a loop into eased progress for derived tweens; Yoyo runs odd loops
 * backwards, and Incremental adds the loop number.
 */
namespace Engine.Animation;

/// <summary>A tween that shows its eased progress.</summary>
internal abstract class ProgressTween(Node? target, float seconds) : Tween(target)
{
    public override float Duration { get; } = Math.Max(0, seconds);

    protected abstract void Show(float progress);

    private protected override void Show(float time, int loop)
    {
        // A tween without length counts as finished, which also avoids dividing by zero.
        var share = Duration > 0 ? time / Duration : 1;
        Show(LoopKind switch
        {
            LoopKind.Yoyo when loop % 2 == 1 => Ease.At(1 - share),
            LoopKind.Incremental => loop + Ease.At(share),
            _ => Ease.At(share),
        });
    }
}
