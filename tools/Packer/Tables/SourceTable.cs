using System.Text;

namespace Packer;

/// <summary>
/// A table put together from the files of its name: columns meet by title and rows by id. A title such as "DropID&gt;drop" declares
/// that the column refers to the ids of a table, to another of its columns ("PoolId&gt;gacha_pool.PoolId"), or to a "text", "sprite",
/// "sound" or "figure".
/// </summary>
public sealed class SourceTable(string name)
{
    private const char ReferenceMark = '>';

    public string Name => name;
    public List<string> Columns { get; } = [];
    public Dictionary<string, string> References { get; } = [];
    public Dictionary<string, Dictionary<string, SourceCell>> Rows { get; } = [];

    /// <summary>Adds a file. Two files may fill different cells of a row; only an overriding one may change a filled cell.</summary>
    public void Merge(SourceFile file, PackContext context, bool overrides = false)
    {
        var columns = file.Titles.Select(AddColumn).ToArray();
        if (columns.Distinct().Count() < columns.Length)
        {
            context.Error(file.Path, 1, "a column title stands twice");
        }

        foreach (var cells in file.Rows)
        {
            Rows.TryAdd(cells[0].Text, []);
            var row = Rows[cells[0].Text];
            foreach (var (column, cell) in columns.Zip(cells).Where(pair => pair.Second.Text.Length > 0))
            {
                if (overrides || !row.TryGetValue(column, out var earlier))
                {
                    row[column] = cell;
                }
                else if (earlier.Text != cell.Text)
                {
                    var place = $"{Path.GetRelativePath(context.Source, earlier.File)}({earlier.Line})";
                    context.Warning(
                        cell.File, cell.Line, $"column '{column}': row {cells[0].Text} is already \"{earlier.Text}\" in {place}");
                }
            }
        }
    }

    public string Cell(string id, string column) => Rows[id].GetValueOrDefault(column)?.Text ?? "";

    public byte[] ToCsv() => ToCsv(Columns, Rows.Keys.Select(id => Columns.Select(column => Cell(id, column))));

    /// <summary>A packed table has one line for each row, so a line break inside a cell becomes the text renderer's tag.</summary>
    public static byte[] ToCsv(IEnumerable<string> titles, IEnumerable<IEnumerable<string>> rows)
    {
        var lines = rows.Prepend(titles).Select(cells => Csv.WriteLine(cells.Select(cell => cell.ReplaceLineEndings("<br>"))));
        return Encoding.UTF8.GetBytes(string.Join('\n', lines));
    }

    private string AddColumn(string title, int position)
    {
        var parts = title.Split(ReferenceMark, 2);

        // The first column holds the id, whatever each file calls it.
        var column = position == 0 && Columns.Count > 0 ? Columns[0] : parts[0];
        if (!Columns.Contains(column))
        {
            Columns.Add(column);
        }

        if (parts is [_, var target])
        {
            References[column] = target;
        }

        return column;
    }
}
