/*
 * Resets and starts the waiting animation at each opening, and arms a timeout only if the
 * arguments are a UITopMaskModel with useSafeTimer set.
 */
namespace Game.UI;

/// <summary>Takes every tap while the game waits. It stays unseen unless the wait is long enough to be noticed.</summary>
public sealed class UITopMaskView : UIBaseView<UITopMaskComponents>
{
    private const float UnseenSeconds = 0.5f;
    private const float HopHeight = 26;
    private const float HopSeconds = 0.3f;

    protected override void OnOpenFunction()
    {
        Ui.Waiting.Alpha = 0;
        Ui.Waiting.TweenAlpha(1, Theme.NumberOf("dim-seconds")).WithDelay(UnseenSeconds).Unscaled().OwnedBy(OpenScope);
        Ui.Dots.Count = 3;
        foreach (var (index, dot) in Ui.Dots.Index())
        {
            dot.Root.LocalPosition = Vector2.Zero;
            // Each dot starts half a hop after the one before: at 0, 0.15 and 0.3 seconds.
            dot.Root.TweenLocalY(-HopHeight, HopSeconds).WithDelay(index * HopSeconds / 2).WithLoops(Tween.Forever, LoopKind.Yoyo)
                .Unscaled().OwnedBy(OpenScope);
        }

        if (Args is UITopMaskModel { useSafeTimer: true } model)
        {
            // Converts seconds to milliseconds; the long factor keeps a large timerLength from
            // overflowing int. The timer belongs to OpenScope, like the tweens.
            OpenScope.After(model.timerLength * 1000L, () =>
            {
                CloseSelf();
                model.timeOutCallback?.Invoke();
            });
        }
    }
}
