/// <summary>Makes features count as built or missing for one test, whatever the game has at present.</summary>
public static class FakeFeatures
{
    public static void Add(params string[] systemIds) => SetView(systemIds, "");

    public static void Remove(params string[] systemIds) => SetView(systemIds, "UINeverBuiltView");

    /// <summary>
    /// Rebuilds the whole table as text and loads it under the same name. Rows not listed keep
    /// their View, but columns other than ID, View and those named here are dropped.
    /// </summary>
    private static void SetView(string[] systemIds, string view)
    {
        var slots = Enumerable.Range(0, 5).SelectMany(slot => new[] { $"ConditionOpen{slot}", $"OpenPara{slot}" });
        string[] columns = ["OpenExpression", "Key", "Key1", .. slots];
        var lines = TableDatas.GetRows(SystemCsv.TableName).Select(row =>
        {
            // A column that the row lacks becomes an empty cell, which keeps later cells under
            // their headings.
            var cells = columns.Select(column => row.Contains(column) ? row.Text(column) : "");
            return $"{row.ID},{(systemIds.Contains(row.ID) ? view : row.Text("View"))},{string.Join(',', cells)}";
        });
        TableDatas.LoadCsv(SystemCsv.TableName, string.Join('\n', [$"ID,View,{string.Join(',', columns)}", .. lines]));
    }
}
