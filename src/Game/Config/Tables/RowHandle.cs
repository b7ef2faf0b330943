/*
 * A handle is a table reference and a row index, so each read goes to the table and converts anew.
 * Typed reads run through Value or Values, which take the raw text from the indexer and hand it to
 * CellParser by way of TryConvert. A default handle has no table; its reads log that and give
 * fallbacks or empty results.
 */
namespace Game.Config;

public static partial class TableDatas
{
    /// <summary>One row of a table. The typed reads give zero or nothing for a blank cell, and log a cell that does not convert.</summary>
    public readonly struct RowHandle
    {
        /// <summary>
        /// Null only in a default handle, which is the state that Vaild reports.
        /// </summary>
        private readonly Table? _table;

        internal RowHandle(Table table, int index)
        {
            _table = table;
            Index = index;
        }

        public string Name => _table?.Name ?? "ERROR";
        /// <summary>
        /// "NONE" does not parse as a number, so IntID of a handle without a table is 0.
        /// </summary>
        public string ID => _table?.IDList[Index] ?? "NONE";

        /// <summary>The id as a number; 0 when it is none.</summary>
        public int IntID => CellParser.TryParse(ID, out int id) ? id : 0;

        public int Index { get; }
        public bool Vaild => _table != null;

        public string? this[string field]
        {
            get
            {
                if (ValidTable() is not { } table)
                {
                    return null;
                }

                var column = table.ColumnOf(field);
                // A negative index means that the table lacks the column; that is logged and gives
                // null, unlike a blank cell, which comes back as its text.
                if (column < 0)
                {
                    LogMiss($" >>> TableDatas[{Name}] id[{ID}] field[{field}] 不存在");
                    return null;
                }

                return table.Cell(Index, column);
            }
        }

        /// <summary>
        /// Without a table the comparison is between null and 0, which is false.
        /// </summary>
        public bool Contains(string field) => ValidTable()?.ColumnOf(field) >= 0;

        public string Text(string field) => this[field] ?? "";

        public int Int(string field, int fallback = 0) => Value(field, fallback);

        public long Long(string field, long fallback = 0) => Value(field, fallback);

        public float Float(string field, float fallback = 0) => Value(field, fallback);

        public bool Bool(string field) => Value(field, false);

        public int[] Ints(string field, char delimiter = CellParser.ListDelimiter) => Values<int>(field, delimiter);

        public float[] Floats(string field, char delimiter = CellParser.ListDelimiter) => Values<float>(field, delimiter);

        public string[] Texts(string field, char delimiter = CellParser.ListDelimiter) => Values<string>(field, delimiter);

        /// <summary>
        /// A blank cell gives the fallback without a conversion message, whereas "abc" read as an
        /// int is logged and then gives the fallback.
        /// </summary>
        public T Value<T>(string field, T fallback)
        {
            var cell = this[field];
            return !string.IsNullOrWhiteSpace(cell) && TryConvert(field, cell, out T? value) ? value! : fallback;
        }

        public T[] Values<T>(string field, char delimiter = CellParser.ListDelimiter)
        {
            var cell = this[field];
            if (string.IsNullOrWhiteSpace(cell))
            {
                return [];
            }

            // Pieces keep their positions: "1&x&3" read as ints gives 1, 0, 3 and logs the "x",
            // and an empty piece between two delimiters is treated likewise.
            var pieces = cell.Split(delimiter);
            var values = new T[pieces.Length];
            for (var i = 0; i < pieces.Length; i++)
            {
                TryConvert(field, pieces[i], out values[i]!);
            }

            return values;
        }

        /// <summary>Converts a cell that must be filled; on failure the value is the default and the cell is logged.</summary>
        public bool TryGetField<T>(string field, out T? value) => TryConvert(field, this[field], out value);

        /// <summary>
        /// Adds table, id and field to the log, which CellParser does not know. A type that
        /// CellParser does not support throws instead of returning false.
        /// </summary>
        private bool TryConvert<T>(string field, string? text, out T? value)
        {
            if (CellParser.TryParse(text, out value))
            {
                return true;
            }

            Log.Error(ConversionMessage(Name, ID, field, text, typeof(T)));
            return false;
        }

        /// <summary>
        /// Gives the table or logs its absence, so that members which need one share a single
        /// check.
        /// </summary>
        private Table? ValidTable()
        {
            if (_table == null)
            {
                DebugLog.Error(" >>> RowHandle 已失效");
            }

            return _table;
        }
    }
}
