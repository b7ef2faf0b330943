/// <summary>A box that drifts in from a side of the screen, to and fro, and out again.</summary>
public sealed class UIFloatageElement : Button
{
    private const float StaySeconds = 20;
    private const float EnterExitSeconds = 1;
    private const float DriftShare = 0.25f;

    public bool IsPresent { get; private set; }

    private static float ScreenWidth => Screen.Size.X;

    public void Enter()
    {
        float side = Rng.Cosmetic.NextSingle() < 0.5f ? -1 : 1;
        Reset();
        IsPresent = Active = true;
        LocalPosition = new(side * ScreenWidth, 0);
        LocalRotation = -5;
        this.TweenLocalX(side * DriftShare * ScreenWidth, EnterExitSeconds).WithEase(Ease.OutCubic).OnComplete(Stay);
        this.TweenLocalY(28, 1.3f).WithEase(Ease.InOutSine).WithLoops(Tween.Forever, LoopKind.Yoyo);
        this.TweenRotation(5, 1.7f).WithEase(Ease.InOutSine).WithLoops(Tween.Forever, LoopKind.Yoyo);
    }

    public void Exit()
    {
        IsPresent = false;
        this.KillTweens();
        this.TweenLocalX(LocalPosition.X > 0 ? ScreenWidth : -ScreenWidth, EnterExitSeconds).WithEase(Ease.InCubic).OnComplete(Reset);
    }

    public void Reset()
    {
        this.KillTweens();
        IsPresent = Active = false;
    }

    private void Stay() => this.TweenLocalX(-LocalPosition.X, StaySeconds).WithEase(Ease.Linear).WithLoops(Tween.Forever, LoopKind.Yoyo);
}
