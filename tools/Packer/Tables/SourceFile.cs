/*
 * Reads a whole CSV file in its constructor, keeping for every cell the line on which its row
 * begins, so that later checks can point to it.
 */
namespace Packer;

/// <summary>An authored CSV file: its title line and its rows with their line numbers. Blank lines are skipped.</summary>
public sealed class SourceFile
{
    public SourceFile(string path, PackContext context)
    {
        Path = path;
        var text = File.ReadAllText(path);
        var cells = new List<string>();
        var offset = 0;
        Csv.ReadLine(cells, text, ref offset);
        Titles = [.. cells];
        var (line, start) = (2, offset);
        while (Csv.ReadLine(cells, text, ref offset))
        {
            // Rows with too many cells are reported and left out; shorter ones are kept as they
            // are.
            if (cells.Count > Titles.Length)
            {
                context.Error(path, line, $"{cells.Count} cells under {Titles.Length} titles; put a cell that holds a comma in quotes");
            }
            else if (!Csv.IsBlank(cells))
            {
                Rows.Add([.. cells.Select(cell => new SourceCell(cell, path, line))]);
            }

            // Counts the line breaks just consumed, so a row with one break inside quotes moves
            // the number on by 2.
            line += text.AsSpan(start..offset).Count('\n');
            start = offset;
        }
    }

    public string Path { get; }
    public string[] Titles { get; }
    public List<SourceCell[]> Rows { get; } = [];
}
