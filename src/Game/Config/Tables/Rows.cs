using System.Reflection;

namespace Game.Config;

/// <summary>
/// The rows of a table as records, mapped on first use and again when the table is replaced:
/// <code>[Table("wing")] public sealed record WingRow(int ID, string Res, int[] Skills, [Field("Cost_Num")] long Cost);</code>
/// Parameters meet columns by name, ignoring case and underscores. A blank cell gives the parameter's default, unless its field is
/// required. A row with a cell that cannot be read is logged and left out.
/// </summary>
public static class Rows<T> where T : class
{
    private static readonly string TableName = typeof(T).GetCustomAttribute<TableAttribute>()?.Name
        ?? throw new InvalidOperationException($"{typeof(T).Name} has no [Table] attribute.");

    private static readonly Lock Mapping = new();

    private static volatile Snapshot _snapshot = new(null, [], [], []);

    /// <summary>Every row in id order; none while the table is not loaded.</summary>
    public static IReadOnlyList<T> All => Current.Records;

    private static Snapshot Current
    {
        get
        {
            var table = TableDatas.Find(TableName);
            var snapshot = _snapshot;
            return table == snapshot.Table ? snapshot : MapOnce(table);
        }
    }

    public static T? Find(int id) => Current.ByNumber.GetValueOrDefault(id);

    public static T? Find(string? id)
    {
        var current = Current;
        return current.Table?.IndexOf(id) is int index and >= 0 ? current.ByRow[index] : null;
    }

    /// <summary>The row of an id that must exist.</summary>
    public static T Get(int id) => Find(id) ?? throw Missing(id);

    public static T Get(string id) => Find(id) ?? throw Missing(id);

    /// <summary>Maps the table ahead of its first use; any thread may call it.</summary>
    internal static void Prepare() => _ = Current;

    private static KeyNotFoundException Missing(object id) => new($"Table \"{TableName}\" has no row {id}.");

    private static Snapshot MapOnce(TableDatas.Table? table)
    {
        lock (Mapping)
        {
            return table == _snapshot.Table ? _snapshot : _snapshot = Map(table);
        }
    }

    private static Snapshot Map(TableDatas.Table? table)
    {
        if (table == null)
        {
            return new Snapshot(null, [], [], []);
        }

        var mapper = new RowMapper(typeof(T), table);
        var rows = new T?[table.IDList.Count];
        var byNumber = new Dictionary<int, T>(rows.Length);
        for (var row = 0; row < rows.Length; row++)
        {
            rows[row] = MapRow(mapper, row);
            if (rows[row] is { } record && CellParser.TryParse(table.IDList[row], out int id))
            {
                byNumber[id] = record;
            }

            table.ForgetCells(row);
        }

        return new Snapshot(table, [.. rows.OfType<T>()], rows, byNumber);
    }

    private static T? MapRow(RowMapper mapper, int row)
    {
        try
        {
            return (T)mapper.Map(row);
        }
        catch (FormatException error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    private sealed record Snapshot(TableDatas.Table? Table, T[] Records, T?[] ByRow, Dictionary<int, T> ByNumber);
}
