namespace Engine.Canvas;

/// <summary>The top of the widget tree, as large as the screen; it lays out, draws and routes input for everything below.</summary>
public sealed class CanvasRoot : Widget
{
    private static CanvasRoot? _main;

    private readonly CanvasPainter _painter = new();

    private CanvasRoot()
    {
        Name = "Canvas";
        Place(new Rect(Vector2.Zero, Screen.Size));
        Pointer = new PointerRouter(this);
        Input.Received.Add(Scope, OnInput);
        Pointer.Pressed.Add(BlurUnlessHit);
    }

    /// <summary>The one canvas, made when first asked for.</summary>
    public static CanvasRoot Main => _main.IsAlive() ? _main : _main = new CanvasRoot();

    public PointerRouter Pointer { get; }

    /// <summary>The field that gets what the player types.</summary>
    public TextField? Focused { get; internal set; }

    /// <summary>The band of the screen that no opaque widget covers; empty behind a full page.</summary>
    public static Rect FindOpening()
    {
        if (_main is not { ActiveInTree: true })
        {
            return new Rect(Vector2.Zero, Screen.Size);
        }

        _main.Size = Screen.Size;
        return _main._painter.FindOpening(_main);
    }

    /// <summary>Draws the canvas, if there is one.</summary>
    public static void PaintAll(Painter painter)
    {
        if (_main is { ActiveInTree: true })
        {
            _main.Size = Screen.Size;
            _main._painter.Paint(_main, painter);
        }
    }

    /// <summary>What the layers of the screen show at the moment, but for one panel.</summary>
    internal static List<Widget> PanelsBut(Widget hidden) => _main is not { ActiveInTree: true }
        ? []
        : [.. _main.Children.SelectMany(static layer => layer.Children).OfType<Widget>().Where(it => it.ActiveInTree && it != hidden)];

    /// <summary>The topmost widget that takes the pointer at a point.</summary>
    public Widget? HitTest(Vector2 point)
    {
        var widget = HitTest(point, out var deaf);
        return deaf ?? widget;
    }

    /// <summary>What lies topmost at a point, and what above it keeps the pointer from it.</summary>
    internal Widget? HitTest(Vector2 point, out Widget? deaf)
    {
        var top = (Widget: (Widget?)null, Deaf: (Widget?)null, Overlay: 0);
        HitTest(this, point, 0, clippedAway: false, deaf: null, ref top);
        deaf = top.Deaf;
        return top.Widget;
    }

    internal static void StepAll()
    {
        if (_main is not { ActiveInTree: true })
        {
            return;
        }

        _main.Size = Screen.Size;
        _main.TickTree(Time.UnscaledDelta);
    }

    private static void HitTest(
        Node node, Vector2 point, int overlay, bool clippedAway, Widget? deaf, ref (Widget? Widget, Widget? Deaf, int Overlay) top)
    {
        if (!node.Active || node is Widget { PassThrough: true })
        {
            return;
        }

        if (node is Widget widget)
        {
            overlay = Math.Max(overlay, widget.Overlay);
            deaf ??= widget.IsDeaf ? widget : null;

            // An overlay is drawn free of the cuts above it, so it takes the pointer there too.
            clippedAway = (clippedAway && widget.Overlay == 0) || (widget.Clip && !widget.Contains(point));
            if (!clippedAway && overlay >= top.Overlay && widget.TakesPointer && widget.Contains(point, widget.TapMargin))
            {
                top = (widget, deaf, overlay);
            }
        }

        for (var i = 0; i < node.Children.Count; i++)
        {
            HitTest(node.Children[i], point, overlay, clippedAway, deaf, ref top);
        }
    }

    private void OnInput(InputEvent input)
    {
        Pointer.Handle(input);
        Focused?.Handle(input);
    }

    private void BlurUnlessHit(PointerEvent pointer)
    {
        if (pointer.Hit != Focused)
        {
            Focused?.Blur();
        }
    }
}
