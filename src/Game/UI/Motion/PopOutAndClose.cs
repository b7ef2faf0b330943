/*
 * Runs one sequence of growing, waiting and folding, started by OnStart or a caller; completion
 * and disabling both end in StopTween, which leaves the node at scale zero.
 */
namespace Game.UI;

/// <summary>Pops out, stays a while and folds shut.</summary>
public sealed class PopOutAndClose : TweenPerformer
{
    public bool StartTweenOnStart { get; set; } = true;
    public float PopOutTime { get; set; } = 0.38f;
    public float HoverTime { get; set; } = 1;
    public float CloseTime { get; set; } = 0.18f;

    public void StartTween(Action? callback = null)
    {
        if (IsPlaying || !Node.ActiveInTree)
        {
            return;
        }

        Node.SetScale(0);
        // Closing scales to UnitX, (1, 0), so the width stays while the height folds to nothing.
        Play(Tween.Sequence(
            Node.TweenScale(1, PopOutTime).WithEase(Ease.OutBack), Tween.Timer(HoverTime), Node.TweenScale(Vector2.UnitX, CloseTime))
            .OnComplete(() =>
            {
                // Comes before the callback, which thus finds the sequence stopped and the node at
                // scale zero.
                StopTween();
                callback?.Invoke();
            }));
    }

    public void StopTween()
    {
        Stop();
        Node.SetScale(0);
    }

    protected override void OnStart()
    {
        if (StartTweenOnStart)
        {
            StartTween();
        }
    }

    protected override void OnDisable() => StopTween();
}
