/*
 * Raises its node and fades it out in one sequence, and whether that completes, is stopped or is
 * cut off by disabling, Revert puts the node back at _start with alpha 0.
 */
namespace Game.UI;

/// <summary>Rises while fading out, and ends unseen at its starting point.</summary>
public sealed class FlutterUpAndHide : TweenPerformer
{
    private const float HoverSeconds = 0.38f;

    private Vector2 _start;

    public Ease EaseType { get; set; } = Ease.InQuart;
    public float PeriodTime { get; set; } = 1.2f;
    public float EndYValue { get; set; } = 1;

    public void StartFlutter()
    {
        if (IsPlaying || !Node.ActiveInTree)
        {
            return;
        }

        (_start, Node.Alpha) = (Node.LocalPosition, 1);
        // The rise ends HoverSeconds before the fade: with a period of 1.2 it takes 0.82 seconds,
        // and the node hangs still while the rest fades. Max keeps a period under 0.38 from giving
        // a negative duration.
        Play(new Sequence()
            .With(Node.TweenLocalPosition(_start + Up * EndYValue, Math.Max(0, PeriodTime - HoverSeconds)).WithEase(EaseType))
            .With(Node.TweenAlpha(0, PeriodTime).WithEase(EaseType))
            .OnComplete(Revert));
    }

    public void StopAndRevertFlutter()
    {
        if (IsPlaying)
        {
            Stop();
            Revert();
        }
    }

    protected override void OnDisable() => StopAndRevertFlutter();

    private void Revert() => (Node.LocalPosition, Node.Alpha) = (_start, 0);
}
