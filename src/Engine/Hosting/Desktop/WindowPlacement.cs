namespace Engine;

/// <summary>Where a window stands when it is neither maximised nor full screen, and which of these it is.</summary>
internal readonly record struct WindowPlacement(Sdl.Box Content, WindowBorders Borders = default, WindowMode Mode = WindowMode.Normal)
{
    /// <summary>Moves and shrinks the window as little as it takes to have it wholly on a display, borders included.</summary>
    public WindowPlacement FitInto(Sdl.Box display)
    {
        var width = Math.Min(Content.Width, display.Width - Borders.Left - Borders.Right);
        var height = Math.Min(Content.Height, display.Height - Borders.Top - Borders.Bottom);
        var x = Math.Min(Content.X, display.X + display.Width - Borders.Right - width);
        var y = Math.Min(Content.Y, display.Y + display.Height - Borders.Bottom - height);
        return this with { Content = new(Math.Max(x, display.X + Borders.Left), Math.Max(y, display.Y + Borders.Top), width, height) };
    }

    /// <summary>The display that shows most of the window, if any shows some.</summary>
    public Sdl.Box? FindDisplay(IEnumerable<Sdl.Box> displays)
    {
        var window = AreaOf(Content);
        var best = displays.Select(display => (Display: display, Shown: window.Intersect(AreaOf(display)).Size))
            .OrderBy(it => it.Shown.X * it.Shown.Y)
            .LastOrDefault();
        return best.Shown is { X: > 0, Y: > 0 } ? best.Display : null;
    }

    private static Rect AreaOf(Sdl.Box box) => new(box.X, box.Y, box.Width, box.Height);
}
