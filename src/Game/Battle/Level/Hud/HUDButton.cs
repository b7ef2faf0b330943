namespace Game.Battle;

/// <summary>A part of a HUD element that can be tapped and gives way while it is pressed.</summary>
public sealed class HUDButton(HUDBase element) : Component
{
    private const float PressedScale = 0.92f;
    private const float PressSeconds = 0.18f;

    private Vector2 _restingScale;
    private Tween? _press;

    public void OnArticleGestureDown() => ScaleTo(PressedScale, Ease.OutQuart);

    public void OnArticleGestureUp() => ScaleTo(1, Ease.OutBack);

    public void OnClick() => element.OnClick();

    protected override void OnCreate() => _restingScale = Node.LocalScale;

    // A press that is cut short must not leave it small.
    protected override void OnDisable()
    {
        _press?.Kill();
        Node.LocalScale = _restingScale;
    }

    private void ScaleTo(float share, Ease ease)
    {
        _press?.Kill();
        _press = Node.TweenScale(_restingScale * share, PressSeconds).WithEase(ease);
    }
}
