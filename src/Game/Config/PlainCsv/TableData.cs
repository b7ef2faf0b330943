/*
 * SetData replaces the whole content: the first line supplies the column titles, and lines whose
 * first cell is no integer are dropped. The getters then look up cells as raw text.
 */
namespace Game.Config;

/// <summary>A plain CSV text whose rows are the lines that begin with an integer key.</summary>
public sealed class TableData
{
    private readonly Dictionary<string, int> _columns = [];
    private readonly Dictionary<int, string[]> _rows = [];

    public void SetData(string content)
    {
        _columns.Clear();
        _rows.Clear();
        var cells = new List<string>();
        var offset = 0;
        while (Csv.ReadLine(cells, content, ref offset))
        {
            if (_columns.Count == 0)
            {
                SetColumns(cells);
            }

            if (CellParser.TryParse(cells[0], out int key))
            {
                // The list is reused for the next line, so the row needs its own copy; a repeated
                // key keeps the last row.
                _rows[key] = [.. cells];
            }
        }
    }

    /// <summary>
    /// A row may be shorter than the title line, hence the length check.
    /// </summary>
    public string GetData(int key, string column) =>
        _rows.TryGetValue(key, out var row) && _columns.TryGetValue(column, out var index) && index < row.Length ? row[index] : "";

    public List<int> GetKeyList() => [.. _rows.Keys];

    public List<string> GetFieldList() => [.. _columns.Keys];

    private void SetColumns(List<string> titles)
    {
        for (var i = 0; i < titles.Count; i++)
        {
            _columns[titles[i]] = i;
        }
    }
}
