namespace Game.Modes.Mining;

using Cell = (int X, int Y);

/// <summary>A block of cells. What hangs below its edge, such as the map, has a negative height.</summary>
public readonly record struct CellRect(int X, int Y, int Width, int Height)
{
    /// <summary>The row just above the block.</summary>
    public int Above => Math.Max(Y, Y + Height);

    public int Lowest => Math.Min(Y, Y + Height);

    /// <summary>Row by row from the top, each from the left.</summary>
    public IEnumerable<Cell> Cells
    {
        get
        {
            for (var y = Above - 1; y >= Lowest; y--)
            {
                for (var x = X; x < X + Width; x++)
                {
                    yield return (x, y);
                }
            }
        }
    }

    public bool Contains(Cell cell) => cell.X >= X && cell.X < X + Width && cell.Y >= Lowest && cell.Y < Above;
}
