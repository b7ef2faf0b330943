/*
 * Ties one member to one column when constructed, then reads that column row by row. Read splits a
 * cell into elements when the member is a collection and otherwise converts it whole; pairs draw
 * their second halves from another column of the same row. Text that does not convert raises a
 * FormatException, so whoever maps the row decides what becomes of it.
 */
using System.Collections;

namespace Game.Config;

/// <summary>Turns the cells of one column into values of one member type: a scalar, an array, list or set, or a list of pairs.</summary>
internal sealed class ColumnBinding
{
    private readonly TableDatas.Table _table;
    private readonly FieldAttribute _field;
    private readonly Type? _elementType;
    private readonly int _column;

    public ColumnBinding(TableDatas.Table table, string member, Type type, FieldAttribute? field)
    {
        _table = table;
        // Without an attribute the title is searched for: the exact name first, then one that
        // differs only in case and underscores, so ItemId finds "item_id".
        _field = field ?? new FieldAttribute(MatchTitle(table, member));
        _column = table.ColumnOf(_field.FieldName);
        // The element type also serves as the mark of a collection. A string is not generic and a
        // nullable number is not enumerable, so both stay scalars.
        _elementType = type.IsArray ? type.GetElementType() : IsCollection(type) ? type.GenericTypeArguments[0] : null;
        Member = member;
        Type = type;
    }

    public string Member { get; }
    public Type Type { get; }
    public string Title => _field.FieldName;
    public bool HasColumn => _column >= 0;

    public string? Cell(int row) => HasColumn ? _table.Cell(row, _column) : null;

    /// <summary>The value of a row's cell; a blank one gives an empty text or collection, else null for the member's default.</summary>
    public object? Read(int row)
    {
        var cell = Cell(row) ?? "";
        if (_field.IsRequired && string.IsNullOrWhiteSpace(cell))
        {
            throw new FormatException("the cell is blank");
        }

        if (_elementType != null)
        {
            return Collect(ReadElements(row, cell, _elementType));
        }

        return Type != typeof(string) && string.IsNullOrWhiteSpace(cell) ? null : Convert(cell, Type);
    }

    private static bool IsCollection(Type type) => type.IsGenericType && type.IsAssignableTo(typeof(IEnumerable));

    private static string MatchTitle(TableDatas.Table table, string member) =>
        table.ColumnOf(member) >= 0 ? member : table.Fields.FirstOrDefault(title => IsSameName(title, member)) ?? member;

    private static bool IsSameName(string title, string member) =>
        title.Replace("_", "").Equals(member.Replace("_", ""), StringComparison.OrdinalIgnoreCase);

    private static object Convert(string text, Type type) =>
        CellParser.Parse(text, type) ?? throw new FormatException($"\"{text}\" is not a {type.Name}");

    /// <summary>
    /// Splitting an empty text would give one empty piece, which fails to convert to a number; a
    /// blank cell must give none.
    /// </summary>
    private string[] Pieces(string cell) => string.IsNullOrWhiteSpace(cell) ? [] : cell.Split(_field.ArrayDelimiter);

    private Array ReadElements(int row, string cell, Type elementType)
    {
        var pieces = Pieces(cell);
        // With the default delimiter, "1&2" here and "10&20" in the secondary column give the
        // pairs (1, 10) and (2, 20).
        var seconds = _field.SecondaryName is { } name ? Pieces(new TableDatas.RowHandle(_table, row).Text(name)) : null;
        // Equal lengths are settled before the loop, which uses one index for both arrays.
        if (seconds != null && seconds.Length != pieces.Length)
        {
            throw new FormatException($" >>>> TableDatas.OrganizedTable Table[{_table.Name}] ID[{_table.IDList[row]}] 配置错误");
        }

        var halves = elementType.GenericTypeArguments;
        var elements = Array.CreateInstance(elementType, pieces.Length);
        for (var i = 0; i < pieces.Length; i++)
        {
            var element = seconds == null
                ? Convert(pieces[i], elementType)
                : Activator.CreateInstance(elementType, Convert(pieces[i], halves[0]), Convert(seconds[i], halves[1]));
            elements.SetValue(element, i);
        }

        return elements;
    }

    /// <summary>
    /// An array already fits an array member or an interface such as IReadOnlyList; a List or
    /// HashSet is constructed from it. The brackets pass the array as a single constructor
    /// argument, where a bare string array would be spread into several.
    /// </summary>
    private object? Collect(Array elements) => Type.IsInstanceOfType(elements) ? elements : Activator.CreateInstance(Type, [elements]);
}
