namespace Game.UI;

/// <summary>Rises along a curve to one of several end points, chosen at random.</summary>
public sealed class RasingCurveRandomEnd : TweenPerformer
{
    private Vector2? _origin;
    private Vector2 _end;
    private Tween? _rise;

    public float TweenTime { get; set => (field, _rise) = (value, null); } = 0.38f;
    public float DelayTime { get; set; }

    /// <summary>Local positions; without any the node stays where it is.</summary>
    public IReadOnlyList<Vector2> EndPoses { get; set; } = [];

    public void StartTween(float delayTime = 0)
    {
        DelayTime = delayTime > 0 ? delayTime : DelayTime;
        Node.LocalPosition = _origin ??= Node.LocalPosition;
        _end = EndPoses.Count > 0 ? EndPoses[Rng.Cosmetic.Next(EndPoses.Count)] : Node.LocalPosition;
        _rise ??= Tween.Value(0, 1, TweenTime, RiseTo).WithEase(Ease.Linear).WithTarget(Node);
        Replay(_rise.WithDelay(DelayTime));
    }

    // The two eases differ, which bends the straight way into a curve.
    private void RiseTo(float share)
    {
        var bend = new Vector2(Ease.InQuad.At(share), Ease.OutQuad.At(share));
        Node.LocalPosition = _origin!.Value + ((_end - _origin.Value) * bend);
    }
}
