/*
 * Keeps the window's content box, borders and mode as one line of text in the data folder, so that
 * a later run can restore them. Choose reads that line back and fits it to the present displays,
 * or else centres a default window on the first one. Save writes what Read parses, so both must
 * agree on the order of the numbers.
 */
namespace Engine;

/// <summary>Remembers how the window stood, and finds it a place when that is unknown or no longer on any display.</summary>
internal sealed class WindowPlace(string dataFolder)
{
    public const int SmallestWidth = 270;
    public const int SmallestHeight = 480;

    private const float ShareOfDisplay = 0.92f;

    private readonly string _file = Path.Combine(dataFolder, "window.txt");

    public WindowPlacement Choose(IReadOnlyList<Sdl.Box> displays)
    {
        // Fitting may shrink the window, so the minimum is checked afterwards; a saved window that
        // fails any test gives way to the default.
        if (Read() is { } saved && saved.FindDisplay(displays) is { } display
            && saved.FitInto(display) is { Content: { Width: >= SmallestWidth, Height: >= SmallestHeight } } fitting)
        {
            return fitting;
        }

        var first = displays.Count > 0 ? displays[0] : new Sdl.Box(0, 0, 1920, 1080);
        // Rounds down to a multiple of 16: a height of 1080 gives 993, then 992.
        var height = Math.Max(SmallestHeight, (int)(first.Height * ShareOfDisplay) / 16 * 16);
        var width = (int)(height * Screen.DesignWidth / Screen.DesignHeight);
        return new(new Sdl.Box(first.X + (first.Width - width) / 2, first.Y + (first.Height - height) / 2, width, height));
    }

    public void Save(WindowPlacement place)
    {
        var ((x, y, width, height), (top, left, bottom, right), mode) = place;
        try
        {
            File.WriteAllText(_file, FormattableString.Invariant($"{x} {y} {width} {height} {top} {left} {bottom} {right} {(int)mode}"));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The window's place was not saved: {exception.Message}");
        }
    }

    private WindowPlacement? Read()
    {
        try
        {
            // Any count other than nine numbers yields null, like a missing file.
            return File.ReadAllText(_file).Split(' ').Select(int.Parse).ToArray() is
                [var x, var y, var width, var height, var top, var left, var bottom, var right, var mode]
                ? new(new(x, y, width, height), new(top, left, bottom, right), (WindowMode)mode)
                : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException or OverflowException)
        {
            return null;
        }
    }
}
