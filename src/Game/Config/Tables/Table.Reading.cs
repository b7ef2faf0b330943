/*
 * Builds a table by one of two routes that share their ending. FromLines keeps the bytes and notes
 * where each row starts and how long it is, decoding little more than the id, so that Cell can
 * split a line when it is wanted; FromText has no bytes to return to and stores the cells
 * themselves. Either way the first line gives the columns, AddRow collects the rest in file order,
 * and Sorted must come last, since it sets IntegerID and puts rows in id order.
 */
using System.Globalization;
using System.Text;

namespace Game.Config;

public static partial class TableDatas
{
    // How a table is made from its file.
    public sealed partial class Table
    {
        /// <summary>Reads an encrypted table file; a damaged one raises an error.</summary>
        public static Table ReadFile(string name, string path) => FromLines(name, TableFile.Decode(File.ReadAllBytes(path)));

        /// <summary>Reads the text of a table file, in which every line is a row.</summary>
        public static Table FromLines(string name, ReadOnlyMemory<byte> content)
        {
            // Row offsets count from the start of these converted bytes, which the table keeps,
            // not from the start of the content passed in.
            var memory = AsUtf8(content);
            var text = memory.Span;
            var table = new Table(name, memory, text.Count((byte)'\n') + 1);
            var offset = 0;
            var titles = new List<string>();
            SplitCsvLine(titles, Encoding.UTF8.GetString(NextLine(text, ref offset)));
            table.SetTitles(titles);
            while (offset < text.Length)
            {
                var start = offset;
                var line = NextLine(text, ref offset);
                var id = IdOf(line);
                // A blank line ends the table, and lines below it are not read. A line such as
                // ",5" has a blank id but is still a row.
                if (string.IsNullOrWhiteSpace(id) && string.IsNullOrWhiteSpace(Encoding.UTF8.GetString(line)))
                {
                    break;
                }

                table.AddRow(id, new Row { Start = start, Length = line.Length });
            }

            return table.Sorted();
        }

        /// <summary>Reads CSV text, in which a quoted cell may span lines.</summary>
        public static Table FromText(string name, string text)
        {
            // With no text behind the table, ForgetCells leaves these rows alone; their cells
            // could not be split again.
            var table = new Table(name, default, capacity: 16);
            var cells = new List<string>();
            var offset = 0;
            if (Csv.ReadLine(cells, text, ref offset) && !Csv.IsBlank(cells))
            {
                table.SetTitles(cells);
            }

            while (Csv.ReadLine(cells, text, ref offset) && !Csv.IsBlank(cells))
            {
                // The cells are copied because the same list is handed to the next read.
                table.AddRow(cells[0], new Row { Cells = [.. cells] });
            }

            return table.Sorted();
        }

        private static ReadOnlyMemory<byte> AsUtf8(ReadOnlyMemory<byte> content)
        {
            // These byte order marks announce UTF-16 or UTF-32, which StreamReader recognises and
            // decodes. A UTF-8 mark is only cut off, as it would otherwise become part of the
            // first title.
            if (content.Span is [0xFF, 0xFE, ..] or [0xFE, 0xFF, ..] or [0, 0, 0xFE, 0xFF, ..])
            {
                using var reader = new StreamReader(new MemoryStream(content.ToArray()));
                return Encoding.UTF8.GetBytes(reader.ReadToEnd());
            }

            return content.Span.StartsWith(Encoding.UTF8.Preamble) ? content[Encoding.UTF8.Preamble.Length..] : content;
        }

        private static ReadOnlySpan<byte> NextLine(ReadOnlySpan<byte> text, ref int offset)
        {
            var rest = text[offset..];
            var end = rest.IndexOfAny((byte)'\r', (byte)'\n');
            if (end < 0)
            {
                offset = text.Length;
                return rest;
            }

            // A CR LF pair counts as one break, or the empty line between the two would end the
            // table. For "ID\r\n1" the end is 2 and the offset moves to 4.
            offset += end + (rest[end..].StartsWith("\r\n"u8) ? 2 : 1);
            return rest[..end];
        }

        private static string IdOf(ReadOnlySpan<byte> line)
        {
            // Whichever comes first decides: in 7,"a,b" the comma does, so the id is the plain
            // text before it; in "7",x the quote does, and the line needs a full split.
            var end = line.IndexOfAny((byte)',', (byte)'"');
            if (end >= 0 && line[end] == '"')
            {
                return Split(line)[0];
            }

            return Encoding.UTF8.GetString(end < 0 ? line : line[..end]);
        }

        private void SetTitles(List<string> titles)
        {
            for (var column = 0; column < titles.Count; column++)
            {
                // A repeated title keeps its first column and is left out of Fields. With
                // ID,Name,Name,Cost, Cost is third in Fields but its column is 3, so a position in
                // Fields is no substitute for ColumnOf.
                if (_columns.TryAdd(titles[column], column))
                {
                    _fields.Add(titles[column]);
                }
                else
                {
                    DebugLog.Error($" >>> TableDatas[{Name}] 表头读取失败");
                }
            }
        }

        /// <summary>
        /// Ids and rows are parallel lists, so both must grow together.
        /// </summary>
        private void AddRow(string id, Row row)
        {
            _ids.Add(id);
            _rows.Add(row);
        }

        private Table Sorted()
        {
            // Rising integer ids, which nearly every table has, are in order already and hold no repeats.
            var (previous, isRising) = (long.MinValue, true);
            // The scan goes on after a fall in order, because IntegerID depends on every id, and
            // stops at the first that is no integer. Ids 1, 3, 2 stay integers but need sorting.
            IntegerID = true;
            for (var i = 0; i < _ids.Count && IntegerID; i++)
            {
                IntegerID = CellParser.TryParse(_ids[i], out int number);
                isRising &= IntegerID && number > previous;
                previous = number;
            }

            if (!isRising)
            {
                Reorder(LastRowOfEachId());
            }

            return this;
        }

        /// <summary>
        /// Ids are compared as text, and the last row of a repeated id wins.
        /// </summary>
        private Dictionary<string, Row> LastRowOfEachId()
        {
            var rows = new Dictionary<string, Row>(_ids.Count);
            foreach (var (id, row) in _ids.Zip(_rows))
            {
                if (rows.ContainsKey(id))
                {
                    DebugLog.Error($" >>> TableDatas[{Name}] 初始化异常, id[{id}]重复, 数据将被覆盖");
                }

                rows[id] = row;
            }

            return rows;
        }

        private void Reorder(Dictionary<string, Row> rows)
        {
            var ids = IntegerID
                ? rows.Keys.OrderBy(id => int.Parse(id, CultureInfo.InvariantCulture))
                : rows.Keys.Order(StringComparer.InvariantCultureIgnoreCase);
            // The sort runs only when the loop below asks for it, but it reads the dictionary's
            // keys, so clearing the lists first loses nothing.
            _ids.Clear();
            _rows.Clear();
            foreach (var id in ids)
            {
                AddRow(id, rows[id]);
            }
        }
    }
}
