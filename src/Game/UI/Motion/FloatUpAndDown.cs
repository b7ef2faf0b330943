/*
 * Moves its node to an offset from its resting place and back with a yoyo tween, noting that place
 * at the start so that stopping or disabling puts the node back there.
 */
namespace Game.UI;

/// <summary>Bobs up and back.</summary>
public sealed class FloatUpAndDown : TweenPerformer
{
    private Vector2 _rest;

    public int FloatTimes { get; set; } = Tween.Forever;
    public Ease EaseType { get; set; } = Ease.InOutQuad;
    public float PeriodTime { get; set; } = 1.6f;
    public float YOffset { get; set; } = 0.5f;
    public float XOffset { get; set; }
    public bool FloatOnStart { get; set; }

    public void StartFloat()
    {
        if (IsPlaying || !Node.ActiveInTree)
        {
            return;
        }

        // Read only while no bob is playing; a position taken in mid-bob would shift the resting
        // place.
        _rest = Node.LocalPosition;
        var top = _rest + Up * YOffset + Vector2.UnitX * XOffset;
        // Each leg takes half the period: 1.6 gives 0.8 seconds out and 0.8 back.
        Play(Node.TweenLocalPosition(top, PeriodTime / 2).WithEase(EaseType).WithLoops(FloatTimes, LoopKind.Yoyo));
    }

    public void StopFloat()
    {
        if (IsPlaying)
        {
            Stop();
            Node.LocalPosition = _rest;
        }
    }

    protected override void OnEnable()
    {
        if (FloatOnStart)
        {
            StartFloat();
        }
    }

    protected override void OnDisable() => StopFloat();
}
