namespace Engine.Canvas;

// Along each axis a widget is placed by any two of its edges and its size. With one edge it takes its own size or that of its content;
// with none it is centred. A widget that only holds others and has neither edges nor size fills its parent.
public partial class Widget
{
    private static bool _arranging;

    private Rect _bounds;
    private bool _layoutStale = true;
    private (bool IsValid, Vector2 Given, float WidthLimit, Vector2 Size) _measured;

    public Length Left { get; set => SetLayout(ref field, value); }

    public Length Top { get; set => SetLayout(ref field, value); }

    public Length Right { get; set => SetLayout(ref field, value); }

    public Length Bottom { get; set => SetLayout(ref field, value); }

    public Length Width { get; set => SetLayout(ref field, value); }

    public Length Height { get; set => SetLayout(ref field, value); }

    /// <summary>Where the middle lies, from the parent's left edge.</summary>
    public Length CenterX { get; set => SetLayout(ref field, value); }

    /// <summary>Where the middle lies, from the parent's top edge.</summary>
    public Length CenterY { get; set => SetLayout(ref field, value); }

    public float MinWidth { get; set => SetLayout(ref field, value); }

    public float MinHeight { get; set => SetLayout(ref field, value); }

    public float MaxWidth { get; set => SetLayout(ref field, value); } = float.PositiveInfinity;

    public float MaxHeight { get; set => SetLayout(ref field, value); } = float.PositiveInfinity;

    /// <summary>Room kept free inside, around the children.</summary>
    public Insets Padding { get; set => SetLayout(ref field, value); }

    /// <summary>In a row or column, this widget's share of the room that is left over.</summary>
    public float Grow { get; set => SetLayout(ref field, value); }

    /// <summary>Stays out of the parent's flow, size and padding, and is placed by its own edges; for backgrounds and badges.</summary>
    public bool Floating { get; set => SetLayout(ref field, value); }

    /// <summary>The origin for scaling, turning and plain child nodes, in shares of the size from the top left.</summary>
    public Vector2 Pivot { get; set => SetLayout(ref field, value); } = new(0.5f);

    /// <summary>Reads the laid-out size, or fixes <see cref="Width"/> and <see cref="Height"/>.</summary>
    public Vector2 Size
    {
        get => Bounds.Size;
        set => (Width, Height) = (value.X, value.Y);
    }

    /// <summary>The laid-out rectangle from the parent's top left corner, before any offset, scale or turn.</summary>
    public Rect Bounds
    {
        get
        {
            SettleLayout();
            return _bounds;
        }
    }

    /// <summary>The rectangle around the widget's own origin.</summary>
    public Rect LocalRect => new(-Pivot * Size, _bounds.Size);

    /// <summary>The rectangle as it appears on the canvas.</summary>
    public Rect WorldRect => LocalRect.Transform(WorldMatrix);

    /// <summary>Whether the widget fills its parent along an axis for which nothing is given.</summary>
    protected virtual bool FillsByDefault => true;

    /// <summary>Fixes the place and size from code.</summary>
    public void Place(Rect rect)
    {
        (Left, Top, Right, Bottom, CenterX, CenterY) = (rect.X, rect.Y, Length.Auto, Length.Auto, Length.Auto, Length.Auto);
        Size = rect.Size;
    }

    internal override void SettleLayout()
    {
        if (_arranging)
        {
            return;
        }

        Parent?.SettleLayout();
        if (!_layoutStale)
        {
            return;
        }

        // The parent has skipped this widget because it is inactive, or there is no parent widget.
        _arranging = true;
        try
        {
            if (Parent is Widget parent)
            {
                ArrangeWithin(parent.AreaFor(this));
            }
            else
            {
                ArrangeWithin(new Rect(Vector2.Zero, Parent is { OnCanvas: true } ? Vector2.Zero : Screen.Size));
            }
        }
        finally
        {
            _arranging = false;
        }
    }

    /// <summary>The size the widget wants when parts of it are given (or NaN) and its width is limited.</summary>
    internal Vector2 Measure(Vector2 given, float widthLimit)
    {
        if (_measured.IsValid && _measured.Given.Equals(given) && _measured.WidthLimit.Equals(widthLimit))
        {
            return _measured.Size;
        }

        var size = given;
        if (float.IsNaN(given.X) || float.IsNaN(given.Y))
        {
            var limit = float.IsNaN(given.X) ? Math.Min(float.IsNaN(widthLimit) ? MaxWidth : widthLimit, MaxWidth) : given.X;
            var content = MeasureContent(given - Padding.Size, limit - Padding.Horizontal) + Padding.Size;
            size = new Vector2(float.IsNaN(given.X) ? content.X : given.X, float.IsNaN(given.Y) ? content.Y : given.Y);
        }

        size = Vector2.Clamp(size, new Vector2(MinWidth, MinHeight), new Vector2(MaxWidth, MaxHeight));
        _measured = (true, given, widthLimit, size);
        return size;
    }

    /// <summary>The size that the widget's own lengths fix in a parent of that size, NaN where they leave it open.</summary>
    internal Vector2 FixedSizeIn(Vector2 parent) => new(Width.In(parent.X), Height.In(parent.Y));

    internal void ArrangeWithin(Rect area)
    {
        var size = MeasureWithin(area.Size, area.Width);
        var x = StartIn(area.Width, size.X, Left, Right, CenterX);
        var y = StartIn(area.Height, size.Y, Top, Bottom, CenterY);
        Arrange(new Rect(area.Min + new Vector2(x, y), size));
    }

    internal void Arrange(Rect bounds)
    {
        var resized = bounds.Size != _bounds.Size;
        _bounds = bounds;
        var parentOrigin = Parent is Widget parent ? parent.Pivot * parent._bounds.Size : Vector2.Zero;
        LayoutPosition = bounds.Min + Pivot * bounds.Size - parentOrigin;
        if (!_layoutStale && !resized)
        {
            return;
        }

        _layoutStale = false;
        for (var i = 0; i < Children.Count; i++)
        {
            if (Children[i] is Widget child && (child.Floating || !child.Active))
            {
                ArrangeAside(child);
            }
        }

        ArrangeChildren(new Rect(Vector2.Zero, bounds.Size).Inset(Padding));
    }

    /// <summary>The child at that index if it takes part in this widget's flow.</summary>
    protected Widget? FlowChild(int index) => Children[index] is Widget { Active: true, Floating: false } child ? child : null;

    /// <summary>
    /// The size of the content inside the padding; <paramref name="given"/> is NaN along an axis that follows the content.
    /// </summary>
    protected virtual Vector2 MeasureContent(Vector2 given, float widthLimit)
    {
        var size = Vector2.Zero;
        for (var i = 0; i < Children.Count; i++)
        {
            if (FlowChild(i) is { } child)
            {
                size = Vector2.Max(size, child.MeasureWithin(given, widthLimit) + child.Margins(Vector2.Zero));
            }
        }

        return size;
    }

    protected virtual void ArrangeChildren(Rect area)
    {
        for (var i = 0; i < Children.Count; i++)
        {
            FlowChild(i)?.ArrangeWithin(area);
        }
    }

    /// <summary>Stores a value on which the layout depends.</summary>
    protected void SetLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
        {
            return;
        }

        field = value;
        InvalidateLayout();
    }

    protected void InvalidateLayout()
    {
        for (var widget = this; widget is not null; widget = widget.Parent as Widget)
        {
            widget._layoutStale = true;
            widget._measured.IsValid = false;
            if (!widget.Active)
            {
                return;
            }
        }
    }

    private protected override void OnPlaceChanged()
    {
        InvalidateLayout();
        (Parent as Widget)?.InvalidateLayout();
    }

    private static float StartIn(float parent, float size, Length start, Length end, Length center)
    {
        if (start.IsSet && end.IsSet)
        {
            return (start.In(parent) + parent - end.In(parent) - size) / 2;
        }

        if (start.IsSet)
        {
            return start.In(parent);
        }

        if (end.IsSet)
        {
            return parent - end.In(parent) - size;
        }

        return (center.IsSet ? center.In(parent) : parent / 2) - size / 2;
    }

    private static float OrZero(float length) => float.IsNaN(length) ? 0 : length;

    private void ArrangeAside(Widget child)
    {
        if (child.Active)
        {
            child.ArrangeWithin(AreaFor(child));
        }
        else
        {
            child._layoutStale = true;
        }
    }

    private Rect AreaFor(Widget child) => new Rect(Vector2.Zero, _bounds.Size).Inset(child.Floating ? default : Padding);

    private Vector2 Margins(Vector2 parent) =>
        new(OrZero(Left.In(parent.X)) + OrZero(Right.In(parent.X)), OrZero(Top.In(parent.Y)) + OrZero(Bottom.In(parent.Y)));

    private Vector2 MeasureWithin(Vector2 parent, float widthLimit)
    {
        var given = new Vector2(SpanIn(parent.X, Width, Left, Right, CenterX), SpanIn(parent.Y, Height, Top, Bottom, CenterY));

        // A parent without a size is only a point to hang things on, and limits nothing.
        var limit = widthLimit - Margins(parent).X;
        return Measure(given, limit > 0 ? limit : float.PositiveInfinity);
    }

    private float SpanIn(float parent, Length size, Length start, Length end, Length center)
    {
        if (size.IsSet)
        {
            return size.In(parent);
        }

        if (start.IsSet && end.IsSet)
        {
            return parent - start.In(parent) - end.In(parent);
        }

        return FillsByDefault && !start.IsSet && !end.IsSet && !center.IsSet ? parent : float.NaN;
    }
}
