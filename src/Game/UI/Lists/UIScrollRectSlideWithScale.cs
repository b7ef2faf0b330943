namespace Game.UI;

/// <summary>
/// A carousel of the widgets in its content row: it snaps to one of them, and the others shrink with their distance from it.
/// Pad the row so that the first and the last can reach the middle.
/// </summary>
public class UIScrollRectSlideWithScale : ScrollView
{
    private const float ScaleSeconds = 0.18f;

    public UIScrollRectSlideWithScale() => (Horizontal, Vertical, Inertia) = (true, false, false);

    /// <summary>The scale at a distance of 0, 1, 2, ... items; the last holds for all further ones. One alone changes nothing.</summary>
    public IReadOnlyList<float> Scales { get; set; } = [1, 0.8f, 0.6f];

    public int TargetIndex { get; private set; }

    public Signal<int> OnSwitchTarget { get; } = new();

    protected IReadOnlyList<Widget> Items => [.. Content?.Children.OfType<Widget>().Where(item => item.Active) ?? []];

    public void Step(int direction) => SlideToTarget(TargetIndex + direction);

    public void SlideToTarget(int index)
    {
        var items = Items;
        if (index < 0 || index >= items.Count)
        {
            return;
        }

        TargetIndex = index;
        this.StartSlide(items[index]);
        foreach (var (position, item) in Scales.Count > 1 ? items.Index() : [])
        {
            item.KillTweens();
            item.TweenScale(Scales[Math.Min(Math.Abs(position - index), Scales.Count - 1)], ScaleSeconds).Unscaled();
        }

        OnSwitchTarget.Raise(index);
    }

    public override void OnEndDrag(PointerEvent pointer)
    {
        base.OnEndDrag(pointer);
        if (Items is { Count: > 0 } items)
        {
            SlideToTarget(items.Index().MinBy(entry => Math.Abs(entry.Item.WorldRect.Center.X - WorldRect.Center.X)).Index);
        }
    }

    public override bool OnWheel(PointerEvent pointer)
    {
        Step(-Math.Sign(pointer.Wheel));
        return true;
    }
}
