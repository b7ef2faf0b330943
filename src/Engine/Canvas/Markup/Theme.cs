/*
 * Keeps the shared colours, numbers and styles, which the constructor fills from the children of
 * the theme markup. The static lookups ask the current ViewFiles.Theme, which is built anew after
 * the view files are forgotten, so a value fetched earlier may be out of date. ColorOf and
 * NumberOf throw on an unknown name, while TryGetColor and FindStyle leave a miss to the caller.
 */
using System.Globalization;

namespace Engine.Canvas;

/// <summary>The named colours, numbers and styles that all views share.</summary>
public sealed class Theme
{
    private readonly Dictionary<string, Color> _colors = [];
    private readonly Dictionary<string, float> _numbers = [];
    private readonly Dictionary<string, Markup> _styles = [];

    /// <summary>
    /// Null markup gives an empty theme, in which only "#" colours can be read.
    /// </summary>
    public Theme(Markup? markup = null)
    {
        // Order matters, as a colour can build on those above it: "ink/60" works only after "ink".
        // A later entry replaces an earlier one of the same kind and name.
        foreach (var entry in markup?.Children ?? [])
        {
            var name = entry["name"] ?? throw entry.Fault("The entry has no name.");
            if (entry.Tag == "Style")
            {
                // Styles stay as markup, since their values can be read only once the target's
                // property types are known.
                _styles[name] = entry;
            }
            else if (entry.Tag == "Color" && TryGetColor(entry["value"] ?? "", out var color))
            {
                _colors[name] = color;
            }
            else if (entry.Tag == "Number"
                && float.TryParse(entry["value"], CultureInfo.InvariantCulture, out var number))
            {
                _numbers[name] = number;
            }
            else
            {
                // A known tag whose value can't be read ends here too.
                throw entry.Fault($"'{name}' is no style, colour or number.");
            }
        }
    }

    /// <summary>
    /// Thrown while an attribute is read, the ArgumentException becomes a fault at that element.
    /// </summary>
    public static Color ColorOf(string name) =>
        ViewFiles.Theme.TryGetColor(name, out var color) ? color : throw new ArgumentException($"The theme has no colour '{name}'.");

    public static float NumberOf(string name) =>
        ViewFiles.Theme._numbers.TryGetValue(name, out var number)
            ? number
            : throw new ArgumentException($"The theme has no number '{name}'.");

    /// <summary>Reads a name, "#RRGGBB" or "#RRGGBBAA", each with an optional opacity such as "/60" in per cent.</summary>
    internal bool TryGetColor(string text, out Color color)
    {
        // Most are plain names, and some views ask for them in every frame.
        if (_colors.TryGetValue(text, out color))
        {
            return true;
        }

        var parts = text.Split('/');
        if (!_colors.TryGetValue(parts[0], out color) && !(text.StartsWith('#') && Color.TryParse(parts[0], out color)))
        {
            return false;
        }

        if (parts.Length == 1)
        {
            return true;
        }

        // "ink/60" passes 0.6 to WithAlpha; "ink/" has no number, so the answer is false although
        // the colour has been set.
        var valid = int.TryParse(parts[1], out var percent);
        color = color.WithAlpha(percent / 100f);
        return valid;
    }

    /// <summary>
    /// Null lets class defaults be skipped quietly, while a style asked for by name raises an error
    /// in the builder.
    /// </summary>
    internal Markup? FindStyle(string name) => _styles.GetValueOrDefault(name);
}
