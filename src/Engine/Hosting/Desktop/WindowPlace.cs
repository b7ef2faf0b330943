namespace Engine;

/// <summary>Remembers where the window stood, and finds it a place when that is unknown or no longer on any display.</summary>
internal sealed class WindowPlace(string dataFolder)
{
    public const int SmallestWidth = 270;
    public const int SmallestHeight = 480;

    private const float ShareOfDisplay = 0.92f;

    private readonly string _file = Path.Combine(dataFolder, "window.txt");

    public Sdl.Box Choose(IReadOnlyList<Sdl.Box> displays)
    {
        if (Read() is { Width: >= SmallestWidth, Height: >= SmallestHeight } saved && displays.Any(display => Holds(display, saved)))
        {
            return saved;
        }

        var first = displays.Count > 0 ? displays[0] : new Sdl.Box(0, 0, 1920, 1080);
        var height = Math.Max(SmallestHeight, (int)(first.Height * ShareOfDisplay) / 16 * 16);
        var width = (int)(height * Screen.DesignWidth / Screen.DesignHeight);
        return new Sdl.Box(first.X + (first.Width - width) / 2, first.Y + (first.Height - height) / 2, width, height);
    }

    public void Save(Sdl.Box place)
    {
        try
        {
            File.WriteAllText(_file, FormattableString.Invariant($"{place.X} {place.Y} {place.Width} {place.Height}"));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place was not saved: {exception.Message}");
        }
    }

    /// <summary>Whether the middle of the title bar can be reached on a display.</summary>
    private static bool Holds(Sdl.Box display, Sdl.Box window) =>
        new Rect(display.X, display.Y, display.Width, display.Height).Contains(new Vector2(window.X + window.Width / 2, window.Y))
        && window.Height <= display.Height * 2 && window.Width <= display.Width * 2;

    private Sdl.Box? Read()
    {
        try
        {
            var numbers = File.ReadAllText(_file).Split(' ').Select(int.Parse).ToArray();
            return numbers is [var x, var y, var width, var height] ? new Sdl.Box(x, y, width, height) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            return null;
        }
    }
}
