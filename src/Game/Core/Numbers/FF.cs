using System.Globalization;

namespace Game.Core;

/// <summary>Two shorthands used all over the game.</summary>
public static class FF
{
    /// <summary>Reads a float whatever the device's culture; an empty text is 0, and so is a bad one, which is logged.</summary>
    public static float stof(string? s)
    {
        if (string.IsNullOrEmpty(s))
        {
            return 0;
        }

        if (float.TryParse(s, CultureInfo.InvariantCulture, out var value))
        {
            return value;
        }

        DebugLog.Error($"\"{s}\" is not a number");
        return 0;
    }

    public static string Format(string key, params object?[] args) => Localization.Format(key, args);
}
