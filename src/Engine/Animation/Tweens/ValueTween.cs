namespace Engine.Animation;

/// <summary>Changes one value of a node, from what it is when the tween really starts.</summary>
internal sealed class ValueTween<TNode, T>(
    TNode node, Func<TNode, T> get, Action<TNode, T> set, Func<T, T, float, T> mix, T to, float seconds) : ProgressTween(node, seconds)
    where TNode : Node
{
    private T _from = default!;

    private protected override void Begin() => _from = get(node);

    protected override void Show(float progress) => set(node, mix(_from, to, progress));
}
