namespace Game.Modes.Manor;

/// <summary>The board's grid, seen from a corner. Its middle cell is the origin.</summary>
public static class ManorMap
{
    public const int Middle = 4;

    public const int Last = 2 * Middle;

    /// <summary>The pixels of the board that measure one unit of distance.</summary>
    public const float UnitPixels = 206;

    private static readonly Vector2 HalfCell = new(128, 74);

    public static Vector2 GetCellCenterWorld(float x, float y) => new Vector2(x - y, x + y - Last) * HalfCell;

    public static Vector2 GetCellCenterWorld((int X, int Y) cell) => GetCellCenterWorld(cell.X, cell.Y);

    public static (int X, int Y) WorldToCell(Vector2 point)
    {
        var steps = point / HalfCell;
        return ((int)MathF.Round((steps.Y + steps.X) / 2) + Middle, (int)MathF.Round((steps.Y - steps.X) / 2) + Middle);
    }
}
