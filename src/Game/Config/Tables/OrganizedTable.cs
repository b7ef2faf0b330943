/*
 * Builds typed records from a table on an all-or-nothing basis. The constructor maps rows in table
 * order, checks each for blank cells and duplicate keys, and throws at the first fault;
 * GenerateOrganizedTable turns that exception into a log entry and null. List and Dictionary share
 * the same record objects.
 */
namespace Game.Config;

public static partial class TableDatas
{
    /// <summary>Maps a whole table strictly; any failure is logged and gives null, never a partly built table.</summary>
    public static OrganizedTable<T>? GenerateOrganizedTable<T>(string table) where T : class
    {
        try
        {
            return new OrganizedTable<T>(table);
        }
        catch (Exception error)
        {
            Log.Error(error.Message);
            return null;
        }
    }

    /// <summary>A table in which every mapped cell must be filled, as records keyed by their first integer member.</summary>
    public sealed class OrganizedTable<T> where T : class
    {
        private const string LogPrefix = " >>>> TableDatas.OrganizedTable";

        public OrganizedTable(string tableName)
        {
            TableName = tableName;
            // A null from Expect is replaced by a table made from empty text, so the mapper still
            // has one to bind to.
            var table = Expect(tableName) ?? Table.FromText(tableName, "");
            var mapper = new RowMapper(typeof(T), table);
            // Only a plain int qualifies as the key; a nullable or long member is passed over.
            var key = mapper.Bindings.FirstOrDefault(binding => binding.Type == typeof(int))
                ?? throw new FormatException($"{LogPrefix} 主键配置错误 Type[{typeof(T).Name}]");

            var records = new T[table.IDList.Count];
            var byKey = new Dictionary<int, T>(records.Length);
            for (var row = 0; row < records.Length; row++)
            {
                // Runs before mapping, because a blank cell would otherwise quietly become the
                // member's default.
                RequireCells(mapper, row);
                records[row] = (T)mapper.Map(row);
                // The key cannot be null here: its cell is known to be filled, and text that is no
                // integer throws.
                if (!byKey.TryAdd((int)key.Read(row)!, records[row]))
                {
                    throw new FormatException($"{LogPrefix} 主键异常 Table[{tableName}] Row[{row}]");
                }
            }

            List = records;
            Dictionary = byKey;
        }

        public string TableName { get; }
        public IReadOnlyList<T> List { get; }
        public IReadOnlyDictionary<int, T> Dictionary { get; }

        private void RequireCells(RowMapper mapper, int row)
        {
            // A member without a column has a null cell, so it counts as blank and fails on the
            // first row.
            if (mapper.Bindings.FirstOrDefault(binding => string.IsNullOrWhiteSpace(binding.Cell(row))) is { } blank)
            {
                throw new FormatException(
                    $"{LogPrefix} 不支持的数据 Table[{TableName}] Row[{row}] Field[{blank.Title}] Value[{blank.Cell(row)}]");
            }
        }
    }
}
