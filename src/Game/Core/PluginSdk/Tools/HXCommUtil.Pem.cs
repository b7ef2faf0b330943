namespace VURUD.Plugin;

public static partial class HXCommUtil
{
    /// <summary>The Base64 text within a PEM text, or the text itself when it has a single line.</summary>
    public static string ParsePemContent(string? content) => string.IsNullOrEmpty(content) ? "" : ParsePemLines(content.Split('\n'));

    public static string ParsePemLines(string[] lines) => lines.Length == 1
        ? lines[0]
        : string.Concat(lines
            .Select(static line => line.Trim(' ', '\r', '\t'))
            .Where(static line => !line.StartsWith("---", StringComparison.Ordinal)));

    public static string ReadPemFile(string? filepath) => File.Exists(filepath) ? ParsePemLines(File.ReadAllLines(filepath)) : "";

    /// <summary>All parts in one text, or null when there are none.</summary>
    public static string? Join(string?[]? partArr) => partArr is { Length: > 0 } ? string.Concat(partArr) : null;

    /// <summary>Decodes a Base64 text that may have lost the "=" at its end.</summary>
    public static byte[] FromBase64String(string value) => Convert.FromBase64String(value.PadRight((value.Length + 3) / 4 * 4, '='));
}
