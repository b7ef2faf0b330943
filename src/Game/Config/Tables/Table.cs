using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;

namespace Game.Config;

public static partial class TableDatas
{
    /// <summary>One loaded table. It never changes; a line of a file is split into cells when its row is read.</summary>
    public sealed partial class Table
    {
        private const int LongestInteger = 11;

        private readonly Dictionary<string, int> _columns = [];
        private readonly List<string> _fields = [];
        private readonly ReadOnlyMemory<byte> _text;
        private readonly List<string> _ids;
        private readonly List<Row> _rows;
        private bool _wasPassed;

        private Table(string name, ReadOnlyMemory<byte> text, int capacity)
        {
            Name = name;
            _text = text;
            _ids = new List<string>(capacity);
            _rows = new List<Row>(capacity);
        }

        public string Name { get; }

        /// <summary>Whether every id is an integer; the rows are then in numeric order, else in text order.</summary>
        public bool IntegerID { get; private set; }

        public IReadOnlyList<string> IDList => _ids;
        public IReadOnlyList<string> Fields => _fields;

        private Dictionary<string, int> Positions => field ??= _ids.Index().ToDictionary(entry => entry.Item, entry => entry.Index);

        /// <summary>The position of a row in the id order, or -1.</summary>
        public int IndexOf(string? id) => id != null && Positions.TryGetValue(id, out var index) ? index : -1;

        public int IndexOf(int id)
        {
            Span<char> digits = stackalloc char[LongestInteger];
            id.TryFormat(digits, out var length, provider: CultureInfo.InvariantCulture);
            return Positions.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(digits[..length], out var index) ? index : -1;
        }

        /// <summary>The position of a column, or -1.</summary>
        public int ColumnOf(string field) => _columns.GetValueOrDefault(field, -1);

        /// <summary>A cell by position; empty beyond the last cell of a short row.</summary>
        public string Cell(int index, int column)
        {
            ref var row = ref CollectionsMarshal.AsSpan(_rows)[index];
            var cells = row.Cells ??= Split(_text.Span.Slice(row.Start, row.Length));
            return column < cells.Length ? cells[column] : "";
        }

        /// <summary>
        /// Lets go of a row's cells. Most tables are read through once, for what a feature derives from them, and the line remains.
        /// </summary>
        public void ForgetCells(int index)
        {
            if (!_text.IsEmpty)
            {
                CollectionsMarshal.AsSpan(_rows)[index].Cells = null;
            }
        }

        /// <summary>Whether the table has been read through before; the cells of one that is read often had better stay.</summary>
        public bool MarkPass() => Interlocked.Exchange(ref _wasPassed, true);

        private static string[] Split(ReadOnlySpan<byte> line)
        {
            var text = Encoding.UTF8.GetString(line);
            if (!text.Contains('"'))
            {
                return text.Split(',');
            }

            var cells = new List<string>();
            SplitCsvLine(cells, text);
            return [.. cells];
        }

        private struct Row
        {
            public int Start;
            public int Length;
            public string[]? Cells;
        }
    }
}
