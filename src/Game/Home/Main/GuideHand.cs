namespace Game.Home;

/// <summary>A glove that points at the middle of its rectangle and keeps tapping there, or keeps swiping from there.</summary>
public sealed class GuideHand : Widget
{
    private const float TapSeconds = 0.8f;
    private const float SwipeSeconds = 1.1f;
    private const float TapLift = 18;

    private float _age;

    /// <summary>How far the finger swipes down (or up, when negative); with 0 it taps.</summary>
    public float Swipe { get; set; }

    /// <summary>Whether it belongs to a guide that is under way; every other hand rests meanwhile.</summary>
    public bool Leads { get; set; }

    private GuideHandComponents Parts => field ??= GuideHandComponents.Bind(this);

    protected override void Tick(float seconds)
    {
        _age += seconds;
        Alpha = Leads || !UIManager.GetInstance().InTutorial ? 1 : 0;
        var phase = _age / (Swipe == 0 ? TapSeconds : SwipeSeconds) % 1;
        var swell = MathF.Sin(phase * MathF.PI);
        Parts.Glove.LocalPosition = Swipe == 0 ? new Vector2(TapLift * swell) : new Vector2(0, Swipe * (Ease.InOutQuad.At(phase) - 0.5f));
        Parts.Glove.Alpha = Swipe == 0 ? 1 : Math.Min(1, 3 * swell);
        Parts.Ripple.Alpha = Swipe == 0 ? 1 - phase : 0;
        Parts.Ripple.SetScale(Ease.OutCubic.At(phase));
    }
}
