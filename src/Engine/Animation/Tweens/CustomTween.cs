namespace Engine.Animation;

/// <summary>Hands its progress to a setter that is asked for when it really starts.</summary>
internal sealed class CustomTween(Node? target, float seconds, Func<Action<float>> begin) : ProgressTween(target, seconds)
{
    private Action<float>? _set;

    private protected override void Begin() => _set = begin();

    protected override void Show(float progress) => _set!(progress);
}
