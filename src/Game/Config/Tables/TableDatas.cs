using System.Collections.Concurrent;
using System.Globalization;

namespace Game.Config;

/// <summary>The store of the configuration tables. No look-up throws for a missing table, row or column.</summary>
public static partial class TableDatas
{
    private static readonly ConcurrentDictionary<string, Table> Tables = new();
    private static int _version;

    static TableDatas() => Stage.Resetting += Clear;

    public static RowHandle ERROR_ROW => default;

    /// <summary>Changes whenever a table is added, replaced or removed, so that derived data knows when to be built again.</summary>
    public static int Version => _version;

    public static IEnumerable<Table> All => Tables.Values;

    /// <summary>Loads a table file. A damaged file raises an error and leaves the earlier table in place.</summary>
    public static void LoadCsvFormFile(string tabName, string path)
    {
        if (!File.Exists(path))
        {
            Log.Error($" >>>> LoadCsv Error [{path}] Not Exists");
            return;
        }

        Put(Table.ReadFile(tabName, path));
    }

    public static void LoadCsv(string tabName, string? text)
    {
        if (!string.IsNullOrEmpty(text))
        {
            Put(Table.FromText(tabName, text));
        }
    }

    /// <summary>Adds a table, or replaces the one of its name as a whole.</summary>
    public static void Put(Table table)
    {
        Tables[table.Name] = table;
        Interlocked.Increment(ref _version);
    }

    public static void Remove(string tabName)
    {
        Tables.TryRemove(tabName, out _);
        Interlocked.Increment(ref _version);
    }

    public static void Clear()
    {
        Tables.Clear();
        Interlocked.Increment(ref _version);
    }

    /// <summary>The loaded table of a name, or null without a log.</summary>
    public static Table? Find(string tabName) => Tables.GetValueOrDefault(tabName);

    public static bool HasTable(string tabName) => Tables.ContainsKey(tabName);

    public static bool HasId(string tabName, string? id) => Expect(tabName)?.IndexOf(id) >= 0;

    public static bool HasId(string tabName, int id) => Expect(tabName)?.IndexOf(id) >= 0;

    public static IReadOnlyList<string>? GetIds(string tabName) => Expect(tabName)?.IDList;

    public static IReadOnlyList<string>? GetFields(string tabName) => Expect(tabName)?.Fields;

    public static RowHandle GetRow(string tabName, int id) => TryGetRow(tabName, id, out var row) ? row : GetRow(tabName, Key(id));

    public static RowHandle GetRow(string tabName, string? id)
    {
        if (Expect(tabName) is not { } table)
        {
            return ERROR_ROW;
        }

        var index = table.IndexOf(id);
        if (index < 0)
        {
            LogMiss($" >>> TableDatas[{tabName}] id[{id}]不存在");
            return ERROR_ROW;
        }

        return new RowHandle(table, index);
    }

    /// <summary>Finds a row that may well be absent, without a log.</summary>
    public static bool TryGetRow(string tabName, string? id, out RowHandle row) =>
        (row = Find(tabName) is { } table ? RowAt(table, table.IndexOf(id)) : ERROR_ROW).Vaild;

    public static bool TryGetRow(string tabName, int id, out RowHandle row) =>
        (row = Find(tabName) is { } table ? RowAt(table, table.IndexOf(id)) : ERROR_ROW).Vaild;

    /// <summary>All rows in id order.</summary>
    public static IEnumerable<RowHandle> GetRows(string tabName)
    {
        var table = Expect(tabName);
        var isRepeated = table?.MarkPass() == true;
        for (var index = 0; index < table?.IDList.Count; index++)
        {
            yield return new RowHandle(table, index);
            if (!isRepeated)
            {
                table.ForgetCells(index);
            }
        }
    }

    public static string? GetData(string tabName, int id, string field) => GetRow(tabName, id) is { Vaild: true } row ? row[field] : null;

    public static string? GetData(string tabName, string? id, string field) =>
        GetRow(tabName, id) is { Vaild: true } row ? row[field] : null;

    /// <summary>Converts one cell; on failure the value stays what it was and the cell is logged.</summary>
    public static void TryGetData<T>(string tabName, string id, string field, ref T? value)
    {
        if (CellParser.TryParse<T>(GetData(tabName, id, field), out var parsed))
        {
            value = parsed;
            return;
        }

        Log.Error(ConversionMessage(tabName, id, field, value, typeof(T)));
    }

    /// <summary>Splits one line of a table file; false, with the list untouched, for a blank line.</summary>
    public static bool SplitCsvLine(List<string> cells, string? line)
    {
        var offset = 0;
        return !string.IsNullOrWhiteSpace(line) && Csv.ReadLine(cells, line, ref offset);
    }

    private static string Key(int id) => id.ToString(CultureInfo.InvariantCulture);

    private static RowHandle RowAt(Table table, int index) => index < 0 ? ERROR_ROW : new RowHandle(table, index);

    private static Table? Expect(string tabName)
    {
        var table = Find(tabName);
        if (table == null)
        {
            LogMiss($" >>> TableDatas[{tabName}] 不存在");
        }

        return table;
    }

    private static void LogMiss(string message)
    {
        if (GameConstants.DEBUG_MODEL)
        {
            DebugLog.Error(message);
        }
    }

    private static string ConversionMessage(string tabName, string id, string field, object? value, Type type) =>
        $" >>> TableDatas[{tabName}] id[{id}] field[{field}] value[{value}] 无法转化为 {type.Name}";
}
