namespace Game.Tests;

/// <summary>Single rows that a test adds to the shipped tables.</summary>
internal static class TableRows
{
    /// <summary>The cells are written as "Column=value Column=value"; the others are empty.</summary>
    public static void Add(string table, int id, string cells)
    {
        var added = cells.Split(' ').Select(cell => cell.Split('=')).ToDictionary(pair => pair[0], pair => pair[1]);
        string[] titles = [.. TableDatas.GetFields(table)!.Except(["ID", "Note"]).Union(added.Keys)];
        var lines = TableDatas.GetRows(table).Select(row => Line(row.ID, title => row.Contains(title) ? row.Text(title) : ""));
        TableDatas.LoadCsv(table, string.Join('\n', [Line("ID", title => title), .. lines, Line($"{id}", added.GetValueOrDefault)]));

        string Line(string first, Func<string, string?> cell) => string.Join(',', [first, .. titles.Select(cell)]);
    }
}
