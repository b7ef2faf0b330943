using System.Reflection;

namespace Game.Config;

/// <summary>
/// The rows of a table as records, mapped on first use and again when the table is replaced:
/// <code>[Table("wing")] public sealed record WingRow(int ID, string Res, int[] Skills, [Field("Cost_Num")] long Cost);</code>
/// Parameters meet columns by name, ignoring case and underscores. A blank cell gives the parameter's default.
/// </summary>
public static class Rows<T> where T : class
{
    private static readonly string TableName = typeof(T).GetCustomAttribute<TableAttribute>()?.Name
        ?? throw new InvalidOperationException($"{typeof(T).Name} has no [Table] attribute.");

    private static Snapshot _snapshot = new(null, [], []);

    /// <summary>Every row in id order; none while the table is not loaded.</summary>
    public static IReadOnlyList<T> All => Current.Records;

    private static Snapshot Current
    {
        get
        {
            var table = TableDatas.Find(TableName);
            return table == _snapshot.Table ? _snapshot : _snapshot = Map(table);
        }
    }

    public static T? Find(int id) => Current.ByNumber.GetValueOrDefault(id);

    public static T? Find(string? id)
    {
        var current = Current;
        return current.Table?.IndexOf(id) is int index and >= 0 ? current.Records[index] : null;
    }

    /// <summary>The row of an id that must exist.</summary>
    public static T Get(int id) => Find(id) ?? throw Missing(id);

    public static T Get(string id) => Find(id) ?? throw Missing(id);

    private static KeyNotFoundException Missing(object id) => new($"Table \"{TableName}\" has no row {id}.");

    private static Snapshot Map(TableDatas.Table? table)
    {
        if (table == null)
        {
            return new Snapshot(null, [], []);
        }

        var mapper = new RowMapper(typeof(T), table);
        var snapshot = new Snapshot(table, new T[table.IDList.Count], new Dictionary<int, T>(table.IDList.Count));
        for (var row = 0; row < snapshot.Records.Length; row++)
        {
            snapshot.Records[row] = (T)mapper.Map(row);
            if (CellParser.TryParse(table.IDList[row], out int id))
            {
                snapshot.ByNumber[id] = snapshot.Records[row];
            }
        }

        return snapshot;
    }

    private sealed record Snapshot(TableDatas.Table? Table, T[] Records, Dictionary<int, T> ByNumber);
}
