using System.Globalization;

namespace Game.Config;

/// <summary>Converts the text of a cell to a number, flag, enumeration or text, in the invariant culture.</summary>
public static class CellParser
{
    public const char ListDelimiter = '&';

    private static readonly CultureInfo Culture = CultureInfo.InvariantCulture;

    public static bool TryParse<T>(string? text, out T? value)
    {
        // The two common cases avoid boxing, as the casts through object compile away.
        if (typeof(T) == typeof(int))
        {
            var parsed = int.TryParse(text, NumberStyles.Integer, Culture, out var number);
            value = (T)(object)number;
            return parsed;
        }

        if (typeof(T) == typeof(float))
        {
            var parsed = float.TryParse(text, NumberStyles.Float, Culture, out var number);
            value = (T)(object)number;
            return parsed;
        }

        var result = Parse(text, typeof(T));
        value = result is T typed ? typed : default;
        return result != null || typeof(T) == typeof(string);
    }

    /// <summary>The value of the text, or null when it is not one of that type.</summary>
    public static object? Parse(string? text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum)
        {
            return Enum.TryParse(type, text, ignoreCase: true, out var member) ? member : null;
        }

        return Type.GetTypeCode(type) switch
        {
            TypeCode.String => text,
            TypeCode.Int32 => int.TryParse(text, NumberStyles.Integer, Culture, out var number) ? number : null,
            TypeCode.Int64 => long.TryParse(text, NumberStyles.Integer, Culture, out var number) ? number : null,
            TypeCode.Single => float.TryParse(text, NumberStyles.Float, Culture, out var number) ? number : null,
            TypeCode.Double => double.TryParse(text, NumberStyles.Float, Culture, out var number) ? number : null,
            TypeCode.Boolean => ParseFlag(text),
            _ => throw new NotSupportedException($"A table cell cannot be read as {type.Name}."),
        };
    }

    private static bool? ParseFlag(string? text) => text?.Trim() switch
    {
        "1" => true,
        "0" or "-1" => false,
        var word => bool.TryParse(word, out var flag) ? flag : null,
    };
}
