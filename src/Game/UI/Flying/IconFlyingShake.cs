namespace Game.UI;

/// <summary>Shakes the counter that carries it as each flying icon lands.</summary>
public sealed class IconFlyingShake : Component
{
    private static readonly float[] Times = [0.1f, 0.2f, 0.1f];
    private static readonly float[] Scales = [1.2f, 0.8f, 1];

    private Tween? _tween;

    public void Shake()
    {
        _tween ??= TweenTemplate.ScaleSequence(Node, Times, Scales).Unscaled();
        _tween.Replay();
    }
}
