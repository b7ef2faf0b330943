namespace Engine.Canvas;

/// <summary>Walks the widget tree and draws it, skipping what is clipped away and saving overlays for the end.</summary>
internal sealed class CanvasPainter
{
    // Badges, outlines and figures hang over the edge of the row they belong to, the further the larger it is.
    private const float LeastOverhang = 100;
    private const float MostOverhang = 400;

    private readonly List<(Widget Widget, float Alpha, bool Grey)> _overlays = [];
    private readonly Covers _covers = new();
    private Painter _painter = null!;

    /// <summary>The band of the screen in which the field shows.</summary>
    public Rect FindOpening(Widget root)
    {
        _covers.Find(root);
        return WithSeam(_covers.Seen);
    }

    /// <summary>Draws one widget with all below it, and nothing else.</summary>
    public void Paint(Widget root, Painter painter)
    {
        _painter = painter;
        ClipTo(FindOpening(root));
        var screen = root.WorldRect;
        Paint(root, 1, false, screen, null);
        painter.PopClip();
        for (var i = 0; i < _overlays.Count; i++)
        {
            Paint(_overlays[i].Widget, _overlays[i].Alpha, _overlays[i].Grey, screen, _overlays[i].Widget);
        }

        _overlays.Clear();
        (painter.Transform, painter.Alpha, painter.Grey) = (Matrix3x2.Identity, 1, false);
    }

    private static float OverhangOf(Widget row) => Math.Clamp(Math.Min(row.Size.X, row.Size.Y), LeastOverhang, MostOverhang);

    // One more row of pixels, since a cover's edge may be rounded the other way.
    private static Rect WithSeam(Rect band) => band.IsEmpty ? band : band.Inflate(1 / Screen.Scale);

    private void ClipTo(Rect band)
    {
        _painter.Transform = Matrix3x2.Identity;
        _painter.PushClip(band);
    }

    private void Paint(Node node, float alpha, bool grey, Rect visible, Widget? overlay)
    {
        if (!node.Active || node.Alpha <= 0)
        {
            return;
        }

        var widget = node as Widget;
        if (widget is { Overlay: > 0 } && widget != overlay)
        {
            Postpone(widget, alpha, grey);
            return;
        }

        // Covers never lie within a clip, so the band is the only one just now.
        if (_covers.Pass(widget))
        {
            _painter.PopClip();
            ClipTo(WithSeam(_covers.Seen));
        }

        // A list's rows far outside its window cost nothing; a panel's own children may lie anywhere.
        if (widget is { Parent: Stack or Grid } && !widget.WorldRect.Inflate(OverhangOf(widget)).Overlaps(visible))
        {
            return;
        }

        alpha *= node.Alpha;
        grey |= widget is { Grey: true };
        if (!_covers.Seen.IsEmpty)
        {
            PaintOwn(node, alpha, grey);
        }

        var clipped = widget is not null && widget.PushClip(Prepared(node, alpha, grey));
        if (widget is { Clip: true })
        {
            visible = visible.Intersect(widget.WorldRect);
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            Paint(node.Children[i], alpha, grey, visible, overlay);
        }

        if (clipped)
        {
            _painter.PopClip();
        }
    }

    private void PaintOwn(Node node, float alpha, bool grey)
    {
        if (node is Widget widget)
        {
            Guard.Run(static it => it.Widget.Draw(it.Painter), (Widget: widget, Painter: Prepared(node, alpha, grey)), widget);
        }

        for (var i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is Visual { IsRunning: true } visual)
            {
                Guard.Run(static it => it.Visual.Draw(it.Painter), (Visual: visual, Painter: Prepared(node, alpha, grey)), visual);
            }
        }
    }

    private Painter Prepared(Node node, float alpha, bool grey)
    {
        (_painter.Transform, _painter.Alpha, _painter.Grey) = (node.WorldMatrix, alpha, grey);
        return _painter;
    }

    private void Postpone(Widget widget, float alpha, bool grey)
    {
        var index = _overlays.Count;
        while (index > 0 && _overlays[index - 1].Widget.Overlay > widget.Overlay && !widget.IsBelow(_overlays[index - 1].Widget))
        {
            index--;
        }

        _overlays.Insert(index, (widget, alpha, grey));
    }
}
