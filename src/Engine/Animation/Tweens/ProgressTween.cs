namespace Engine.Animation;

/// <summary>A tween that hands its eased progress to a setter.</summary>
internal sealed class ProgressTween(Node? target, float seconds, Func<Action<float>> begin) : Tween(target)
{
    private Action<float>? _set;

    public override float Duration { get; } = Math.Max(0, seconds);

    private protected override void Begin() => _set = begin();

    private protected override void Show(float time, int loop)
    {
        var share = Duration > 0 ? time / Duration : 1;
        _set!(LoopKind switch
        {
            LoopKind.Yoyo when loop % 2 == 1 => Ease.At(1 - share),
            LoopKind.Incremental => loop + Ease.At(share),
            _ => Ease.At(share),
        });
    }
}
