/*
 * Moves the box through its visit with tweens. Enter slides it in and starts endless bobbing and
 * tilting; when the slide ends, Stay drifts it from side to side until a caller asks for Exit,
 * whose slide ends in Reset. Nothing here ends the stay by time.
 */
namespace Game.Battle;

/// <summary>A box that drifts in from a side of the screen, to and fro, and out again.</summary>
public sealed class UIFloatageElement : Button
{
    private const float DriftShare = 0.25f;

    public enum Status
    {
        None = 0,
        Enter = 1,
        Stay = 2,
        Exit = 3,
    }

    public Status currentStatus { get; private set; }

    /// <summary>The seconds of one drift from side to side.</summary>
    public float stayTime { get; set; } = 20;

    public float enterExitTime { get; set; } = 1;

    public bool IsPresent => currentStatus is Status.Enter or Status.Stay;

    private static float ScreenWidth => Screen.Size.X;

    public void Enter()
    {
        float side = Rng.Cosmetic.NextSingle() < 0.5f ? -1 : 1;
        Reset();
        currentStatus = Status.Enter;
        Active = true;
        LocalPosition = new(side * ScreenWidth, 0);
        LocalRotation = -5;
        // With a screen 1000 wide and side 1, the box starts at 1000 and stops at 250; Stay then
        // drifts it between 250 and -250.
        this.TweenLocalX(side * DriftShare * ScreenWidth, enterExitTime).WithEase(Ease.OutCubic).OnComplete(Stay);
        this.TweenLocalY(28, 1.3f).WithEase(Ease.InOutSine).WithLoops(Tween.Forever, LoopKind.Yoyo);
        this.TweenRotation(5, 1.7f).WithEase(Ease.InOutSine).WithLoops(Tween.Forever, LoopKind.Yoyo);
    }

    public void Exit()
    {
        currentStatus = Status.Exit;
        // The drift and the bobbing loop forever, so they must be killed before the way out
        // starts.
        this.KillTweens();
        this.TweenLocalX(LocalPosition.X > 0 ? ScreenWidth : -ScreenWidth, enterExitTime).WithEase(Ease.InCubic).OnComplete(Reset);
    }

    public void Reset()
    {
        this.KillTweens();
        currentStatus = Status.None;
        Active = false;
    }

    private void Stay()
    {
        currentStatus = Status.Stay;
        this.TweenLocalX(-LocalPosition.X, stayTime).WithEase(Ease.Linear).WithLoops(Tween.Forever, LoopKind.Yoyo);
    }
}
