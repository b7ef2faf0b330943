namespace Engine.Canvas;

/// <summary>The opaque widgets that span the screen, such as a dock or a page. What lies under them need not be drawn.</summary>
internal sealed class Covers
{
    private const float Tolerance = 0.01f;

    private readonly List<(Widget Widget, Rect SeenAfter)> _inOrder = [];
    private int _passed;

    /// <summary>The band of the screen in which whatever is drawn next can end up being seen.</summary>
    public Rect Seen { get; private set; }

    /// <summary>Looks through the canvas; <see cref="Seen"/> is then what shows of the field.</summary>
    public void Find(Widget root)
    {
        _inOrder.Clear();
        _passed = 0;
        Seen = root.WorldRect;
        Collect(root);
        for (var i = _inOrder.Count - 1; i >= 0; i--)
        {
            _inOrder[i] = (_inOrder[i].Widget, Seen);
            Seen = Without(Seen, _inOrder[i].Widget.WorldRect);
        }
    }

    /// <summary>Told of every widget about to be drawn; true if it is a cover, which changes <see cref="Seen"/>.</summary>
    public bool Pass(Widget? widget)
    {
        if (_passed == _inOrder.Count || _inOrder[_passed].Widget != widget)
        {
            return false;
        }

        Seen = _inOrder[_passed++].SeenAfter;
        return true;
    }

    // A cover across the middle would leave two bands, and is not worth it.
    private static Rect Without(Rect band, Rect cover)
    {
        var top = cover.Y <= band.Y + Tolerance ? Math.Max(band.Y, cover.MaxY) : band.Y;
        var bottom = cover.MaxY >= band.MaxY - Tolerance ? Math.Min(band.MaxY, cover.Y) : band.MaxY;
        return band with { Y = top, Height = Math.Max(0, bottom - top) };
    }

    private void Collect(Widget widget)
    {
        if (!widget.Active || widget.Alpha < 1 || widget.Overlay > 0 || widget.WorldMatrix.M12 != 0)
        {
            return;
        }

        // Whatever is narrower than the screen is taken to hold no cover either, which keeps the search short.
        var area = widget.WorldRect;
        if (area.X > Seen.X + Tolerance || area.MaxX < Seen.MaxX - Tolerance || !area.Overlaps(Seen))
        {
            return;
        }

        if (widget.IsOpaque)
        {
            _inOrder.Add((widget, default));
        }

        if (widget.Clip || widget is Image { Mask: not MaskKind.None })
        {
            return;
        }

        for (var i = 0; i < widget.Children.Count; i++)
        {
            if (widget.Children[i] is Widget child)
            {
                Collect(child);
            }
        }
    }
}
