namespace Game.UI;

/// <summary>
/// Watches whether its widget lies wholly inside another, such as the window of a list, and else on which side it sticks out.
/// </summary>
public sealed class CheckTargetIsInContainer : Component
{
    public enum eRelativePosition
    {
        inner,
        left,
        right,
        top,
        bottom,
    }

    /// <summary>The nearest scroll view above, unless set.</summary>
    public Widget? Container { get => field ??= Node.GetAbove<ScrollView>(); set; }

    public eRelativePosition RelativePosition { get; private set; }

    public bool IsContains => RelativePosition == eRelativePosition.inner;

    public Signal<eRelativePosition> OnRelativePositionChanged { get; } = new();

    /// <summary>
    /// A target that overlaps with one corner is still inside. One wholly outside is judged from the container's bottom left corner,
    /// by height first, which suits the vertical lists that ask.
    /// </summary>
    public static eRelativePosition Relate(Rect target, Rect container)
    {
        var (topLeft, topRight) = (container.Contains(target.Min), container.Contains(new Vector2(target.MaxX, target.Y)));
        var (bottomLeft, bottomRight) = (container.Contains(new Vector2(target.X, target.MaxY)), container.Contains(target.Max));
        var away = target.Center - new Vector2(container.X, container.MaxY);
        return (topLeft, topRight, bottomLeft, bottomRight) switch
        {
            (true, false, true, false) => eRelativePosition.right,
            (false, true, false, true) => eRelativePosition.left,
            (false, false, true, true) => eRelativePosition.top,
            (true, true, false, false) => eRelativePosition.bottom,
            (false, false, false, false) when away.Y != 0 => away.Y < 0 ? eRelativePosition.top : eRelativePosition.bottom,
            (false, false, false, false) when away.X != 0 => away.X < 0 ? eRelativePosition.left : eRelativePosition.right,
            _ => eRelativePosition.inner,
        };
    }

    public void Check()
    {
        if (Container != null && Relate(((Widget)Node).WorldRect, Container.WorldRect) is var position && position != RelativePosition)
        {
            RelativePosition = position;
            OnRelativePositionChanged.Raise(position);
        }
    }

    protected override void OnLateUpdate() => Check();
}
