namespace Engine;

/// <summary>The window as the desktop handles it: where it stands, and whether it is minimised, maximised or full screen.</summary>
internal sealed class WindowFrame(nint window, WindowPlacement place)
{
    private const uint FullScreen = 0x1, Minimised = 0x40, Maximised = 0x80, FullScreenOnDesktop = 0x1001;

    // Some window managers shift a window by its borders as it comes back from the full screen, and take a moment for it.
    private const int FramesToReturn = 4;

    private Sdl.Box _lastContent;
    private bool _isFullScreen;
    private int _framesToReturn;

    public bool IsMinimised { get; private set; }

    /// <summary>What to remember for the next start.</summary>
    public WindowPlacement Placement { get; private set; } = place;

    public static Sdl.Box[] FindDisplays() =>
        [.. Enumerable.Range(0, Math.Max(0, Sdl.SDL_GetNumVideoDisplays())).Select(BoundsOfDisplay)];

    /// <summary>Call before the window is shown.</summary>
    public void Prepare()
    {
        // A window manager of X11 puts the border where the content was asked to be.
        var (content, borders) = (Placement.Content, Sdl.VideoDriver == "x11" ? Placement.Borders : default);
        Sdl.SDL_SetWindowPosition(window, content.X - borders.Left, content.Y - borders.Top);
        Sdl.SDL_SetWindowMinimumSize(window, WindowPlace.SmallestWidth, WindowPlace.SmallestHeight);
    }

    /// <summary>
    /// Call once the window is shown, as only then are its borders known for certain. Answers whether it is about to change its size.
    /// </summary>
    public bool Arrange()
    {
        var before = Placement.Content.Size;
        Placement = Placement with { Borders = ReadBorders() };
        if (Placement.FindDisplay(FindDisplays()) is { } display)
        {
            Placement = Placement.FitInto(display);
            Sdl.SDL_SetWindowSize(window, Placement.Content.Width, Placement.Content.Height);
            PutBack();
        }

        // Last, so that the desktop knows what to go back to.
        if (Placement.Mode == WindowMode.Maximised)
        {
            Sdl.SDL_MaximizeWindow(window);
        }

        Screen.IsFullScreen = Placement.Mode == WindowMode.FullScreen;
        FollowFullScreen(isFullScreen: false);
        return Placement.Mode != WindowMode.Normal || Placement.Content.Size != before;
    }

    /// <summary>Call in every frame.</summary>
    public void Follow()
    {
        var flags = Sdl.SDL_GetWindowFlags(window);
        IsMinimised = (flags & Minimised) != 0;
        if (IsMinimised)
        {
            return;
        }

        FollowFullScreen((flags & FullScreen) != 0);
        var mode = _isFullScreen ? WindowMode.FullScreen : (flags & Maximised) != 0 ? WindowMode.Maximised : WindowMode.Normal;
        Placement = Placement with { Mode = mode };
        if (mode != WindowMode.Normal)
        {
            return;
        }

        if (_framesToReturn > 0)
        {
            _framesToReturn--;
            PutBack();
        }
        else
        {
            NotePlace();
        }
    }

    /// <summary>Brings the window before all others.</summary>
    public void Raise()
    {
        if (IsMinimised)
        {
            Sdl.SDL_RestoreWindow(window);
        }

        Sdl.SDL_RaiseWindow(window);
    }

    private static Sdl.Box BoundsOfDisplay(int display) => Sdl.SDL_GetDisplayUsableBounds(display, out var bounds) == 0 ? bounds : default;

    private void PutBack() => Sdl.SDL_SetWindowPosition(window, Placement.Content.X, Placement.Content.Y);

    // Either the game or the desktop may have changed it since the last frame.
    private void FollowFullScreen(bool isFullScreen)
    {
        if (Screen.IsFullScreen == _isFullScreen)
        {
            Screen.IsFullScreen = _isFullScreen = isFullScreen;
            return;
        }

        _isFullScreen = Screen.IsFullScreen;
        _ = Sdl.SDL_SetWindowFullscreen(window, _isFullScreen ? FullScreenOnDesktop : 0);
        _framesToReturn = _isFullScreen ? 0 : FramesToReturn;
    }

    // While a window is being maximised it can have its new size for a frame before it counts as such.
    private void NotePlace()
    {
        Sdl.SDL_GetWindowPosition(window, out var x, out var y);
        Sdl.SDL_GetWindowSize(window, out var width, out var height);
        var content = new Sdl.Box(x, y, width, height);
        if (content == _lastContent)
        {
            Placement = Placement with { Content = content, Borders = ReadBorders() };
        }

        _lastContent = content;
    }

    private WindowBorders ReadBorders() =>
        Sdl.SDL_GetWindowBordersSize(window, out var top, out var left, out var bottom, out var right) == 0
            ? new(top, left, bottom, right)
            : default;
}
