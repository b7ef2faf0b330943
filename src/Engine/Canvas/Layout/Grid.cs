namespace Engine.Canvas;

/// <summary>Children in cells of one size, row by row.</summary>
public class Grid : Widget
{
    /// <summary>The size of a cell; with a width of 0 the columns share the grid's width.</summary>
    public Vector2 Cell { get; set => SetLayout(ref field, value); } = new(160);

    public Vector2 Gap { get; set => SetLayout(ref field, value); } = new(8);

    /// <summary>The cells in a row; 0 for as many as fit.</summary>
    public int Columns { get; set => SetLayout(ref field, value); }

    /// <summary>Without <see cref="Columns"/>, the rows among which the cells are shared, as in a list that scrolls sideways.</summary>
    public int Rows { get; set => SetLayout(ref field, value); }

    /// <summary>Where each row lies when it is narrower than the grid, so that a short last row can be centred.</summary>
    public Align Justify { get; set => SetLayout(ref field, value); }

    /// <summary>Whether the rows share the height that is left over.</summary>
    public bool Stretch { get; set => SetLayout(ref field, value); }

    protected override Vector2 MeasureContent(Vector2 given, float widthLimit)
    {
        var count = CountCells();
        var columns = ColumnsFor(count, widthLimit);
        var cells = new Vector2(Math.Min(count, columns), MathF.Ceiling(count / (float)columns));
        return Vector2.Max(Vector2.Zero, cells * (Cell + Gap) - Gap);
    }

    protected override void ArrangeChildren(Rect area)
    {
        var count = CountCells();
        var columns = ColumnsFor(count, area.Width);
        var cell = Cell.X > 0 ? Cell : Cell with { X = (area.Width + Gap.X) / columns - Gap.X };
        if (Stretch && count > 0)
        {
            cell.Y = Math.Max(cell.Y, (area.Height + Gap.Y) / MathF.Ceiling(count / (float)columns) - Gap.Y);
        }

        var pitch = cell + Gap;
        for (int i = 0, placed = 0; i < Children.Count; i++)
        {
            if (FlowChild(i) is not { } child)
            {
                continue;
            }

            var (row, column) = Math.DivRem(placed++, columns);
            var spare = area.Width + Gap.X - Math.Min(columns, count - row * columns) * pitch.X;
            child.Arrange(new Rect(area.Min + new Vector2(spare * (int)Justify / 2 + column * pitch.X, row * pitch.Y), cell));
        }
    }

    private int ColumnsFor(int count, float width)
    {
        if (Columns > 0)
        {
            return Columns;
        }

        return Math.Max(1, Rows > 0 ? (count + Rows - 1) / Rows : (int)((width + Gap.X + 0.5f) / (Cell.X + Gap.X)));
    }

    private int CountCells()
    {
        var count = 0;
        for (var i = 0; i < Children.Count; i++)
        {
            count += FlowChild(i) is null ? 0 : 1;
        }

        return count;
    }
}
