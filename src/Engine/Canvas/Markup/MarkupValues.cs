/*
 * Converts attribute text into the value that a property takes. Read looks the type up in a table
 * of readers and falls back to enum parsing or general conversion. Numbers are read in the
 * invariant culture, so a view means the same on every machine. Text that doesn't fit throws, and
 * the widget builder turns the usual exceptions into a fault with file and line.
 */
using System.Globalization;

namespace Engine.Canvas;

/// <summary>Reads the text of an attribute as the type of its property.</summary>
internal static class MarkupValues
{
    /// <summary>
    /// Keys are matched by exact type. For a sprite, empty text gives null, while an unknown name
    /// throws.
    /// </summary>
    private static readonly Dictionary<Type, Func<string, object?>> Readers = new()
    {
        [typeof(string)] = static text => text,
        [typeof(IReadOnlyList<string>)] = static text => text.Split('|'),
        [typeof(float)] = static text => Number(text),
        [typeof(Length)] = static text => ReadLength(text),
        [typeof(Vector2)] = static text => ReadVector(text),
        [typeof(Insets)] = static text => ReadInsets(text),
        [typeof(Color)] = static text => Theme.ColorOf(text),
        [typeof(Sprite)] = static text => text.Length == 0 ? null : Art.Find(text) ?? throw new FormatException("There is no such sprite."),
    };

    public static object? Read(string text, Type type)
    {
        // The table holds plain types, so a property of type float? is read by the float reader.
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (Readers.TryGetValue(type, out var read))
        {
            return read(text);
        }

        // Types such as int and bool end here; one that Convert can't handle throws
        // InvalidCastException, which the builder catches as well.
        return type.IsEnum ? Enum.Parse(type, text, ignoreCase: true) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
    }

    /// <summary>
    /// Runs of spaces separate once: "8  16" gives two words, and empty text gives none.
    /// </summary>
    public static string[] Words(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    // "auto", "120", "50%" or "50%-20".
    private static Length ReadLength(string text) => text.Split('%') switch
    {
        ["auto" or "_"] => Length.Auto,
        [var pixels] => Number(pixels),
        [var percent, var pixels] => Length.Percent(Number(percent)) with { Pixels = pixels.Length == 0 ? 0 : Number(pixels) },
        _ => throw new FormatException("A length is a number, a percentage or auto."),
    };

    /// <summary>
    /// "3" gives (3, 3) and "3 4" gives (3, 4); empty text yields no numbers and throws.
    /// </summary>
    private static Vector2 ReadVector(string text) => Array.ConvertAll(Words(text), Number) switch
    {
        [var both] => new Vector2(both),
        [var x, var y] => new Vector2(x, y),
        _ => throw new FormatException("One or two numbers are needed."),
    };

    /// <summary>
    /// "8 16" puts 8 at top and bottom and 16 at right and left; four numbers run clockwise from
    /// the top, and three are refused.
    /// </summary>
    private static Insets ReadInsets(string text) => Array.ConvertAll(Words(text), Number) switch
    {
        [var all] => new Insets(all),
        [var vertical, var horizontal] => new Insets(vertical, horizontal, vertical, horizontal),
        [var top, var right, var bottom, var left] => new Insets(top, right, bottom, left),
        _ => throw new FormatException("One, two or four numbers are needed."),
    };
}
