namespace Engine.Canvas;

/// <summary>Lines its children up along one axis; inactive ones leave no gap.</summary>
public abstract class Stack(int along) : Widget
{
    private readonly int _across = 1 - along;

    public float Gap { get; set => SetLayout(ref field, value); }

    /// <summary>Where the children lie along the line when there is room to spare.</summary>
    public Align Justify { get; set => SetLayout(ref field, value); }

    /// <summary>Where a child lies across the line when it is smaller than the line.</summary>
    public Align Align { get; set => SetLayout(ref field, value); } = Align.Center;

    /// <summary>Whether children without a size of their own across the line are stretched to it.</summary>
    public bool Stretch { get; set => SetLayout(ref field, value); }

    protected override Vector2 MeasureContent(Vector2 given, float widthLimit)
    {
        var (spare, weights) = SpareRoom(given, widthLimit);
        var size = Vector2.Zero;
        size[along] = -Gap;
        for (var i = 0; i < Children.Count; i++)
        {
            if (FlowChild(i) is not { } child)
            {
                continue;
            }

            var childSize = SizeOf(child, given, widthLimit, spare / weights);
            size[along] += childSize[along] + Gap;
            size[_across] = Math.Max(size[_across], childSize[_across]);
        }

        return Vector2.Max(size, Vector2.Zero);
    }

    protected override void ArrangeChildren(Rect area)
    {
        var (spare, weights) = SpareRoom(area.Size, area.Width);
        var corner = area.Min;
        corner[along] += weights > 0 ? 0 : spare * (int)Justify / 2;
        for (var i = 0; i < Children.Count; i++)
        {
            if (FlowChild(i) is not { } child)
            {
                continue;
            }

            var size = SizeOf(child, area.Size, area.Width, spare / weights);
            corner[_across] = area.Min[_across] + (area.Size[_across] - size[_across]) * (int)Align / 2;
            child.Arrange(new Rect(corner, size));
            corner[along] += size[along] + Gap;
        }
    }

    /// <summary>
    /// The length that the growing children share (NaN while the line follows its content), and the sum of their weights.
    /// </summary>
    private (float Spare, float Weights) SpareRoom(Vector2 room, float widthLimit)
    {
        var (spare, weights) = (room[along] + Gap, 0f);
        for (var i = 0; i < Children.Count && !float.IsNaN(spare); i++)
        {
            if (FlowChild(i) is not { } child)
            {
                continue;
            }

            weights += child.Grow;
            spare -= Gap + (child.Grow > 0 ? 0 : SizeOf(child, room, widthLimit, float.NaN)[along]);
        }

        return (spare, weights);
    }

    private Vector2 SizeOf(Widget child, Vector2 room, float widthLimit, float lengthPerWeight)
    {
        var given = child.FixedSizeIn(room);
        if (child.Grow > 0 && !float.IsNaN(lengthPerWeight))
        {
            given[along] = Math.Max(0, child.Grow * lengthPerWeight);
        }

        if (Stretch && float.IsNaN(given[_across]))
        {
            given[_across] = room[_across];
        }

        return child.Measure(given, widthLimit);
    }
}
