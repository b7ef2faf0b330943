namespace Game.UI;

/// <summary>Rises along a curve to one of several end points, chosen at random.</summary>
public sealed class RasingCurveRandomEnd : TweenPerformer
{
    private Vector2? _origin;

    public float TweenTime { get; set; } = 0.38f;
    public float DelayTime { get; set; }

    /// <summary>Local positions; without any the node stays where it is.</summary>
    public IReadOnlyList<Vector2> EndPoses { get; set; } = [];

    public void StartTween(float delayTime = 0)
    {
        DelayTime = delayTime > 0 ? delayTime : DelayTime;
        Node.LocalPosition = _origin ??= Node.LocalPosition;
        var end = EndPoses.Count > 0 ? EndPoses[Rng.Cosmetic.Next(EndPoses.Count)] : Node.LocalPosition;

        // The two eases differ, which bends the straight way into a curve.
        Play(new Sequence()
            .With(Node.TweenLocalX(end.X, TweenTime).WithEase(Ease.InQuad))
            .With(Node.TweenLocalY(end.Y, TweenTime).WithEase(Ease.OutQuad))
            .WithDelay(DelayTime));
    }
}
