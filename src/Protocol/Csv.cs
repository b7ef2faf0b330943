using System.Text;

namespace Protocol;

/// <summary>Reads and writes comma-separated lines. Quotes may open anywhere in a cell; two in a row inside quotes give one.</summary>
public static class Csv
{
    /// <summary>Reads the line at the offset into the list and moves past it; false at the end of the text.</summary>
    public static bool ReadLine(List<string> cells, string text, ref int offset)
    {
        cells.Clear();
        if (offset >= text.Length)
        {
            return false;
        }

        var cell = new StringBuilder();
        var quoted = false;
        while (offset < text.Length)
        {
            var symbol = text[offset++];
            if (symbol == '"' && quoted && offset < text.Length && text[offset] == '"')
            {
                cell.Append(text[offset++]);
            }
            else if (symbol == '"')
            {
                quoted = !quoted;
            }
            else if (quoted || symbol is not (',' or '\r' or '\n'))
            {
                cell.Append(symbol);
            }
            else if (symbol == ',')
            {
                cells.Add(cell.ToString());
                cell.Clear();
            }
            else if (symbol == '\n')
            {
                break;
            }
        }

        cells.Add(cell.ToString());
        return true;
    }

    public static bool IsBlank(List<string> cells) => cells is [var only] && string.IsNullOrWhiteSpace(only);

    public static string WriteLine(IEnumerable<string> cells) => string.Join(',', cells.Select(Quote));

    private static string Quote(string cell) => cell.AsSpan().ContainsAny(",\"\r\n") ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
