namespace Engine.Drawing;

/// <summary>Which call was the last to draw on each part of the window, so that a quad can join an earlier one unseen.</summary>
internal sealed class DrawnTiles
{
    private const int Columns = 32, Rows = 64;

    private readonly int[] _last = new int[Columns * Rows];
    private Vector2 _size;
    private (int X, int Y, int EndX, int EndY) _quad;

    public void Clear(Vector2 window)
    {
        _size = window / new Vector2(Columns, Rows);
        Array.Clear(_last);
    }

    /// <summary>The first call that may draw in a box without slipping under what it must cover.</summary>
    public int FirstFor(Vector2 min, Vector2 max)
    {
        _quad = (Tile(min.X / _size.X, Columns), Tile(min.Y / _size.Y, Rows), Tile(max.X / _size.X, Columns), Tile(max.Y / _size.Y, Rows));
        var first = 0;
        for (var y = _quad.Y; y <= _quad.EndY; y++)
        {
            foreach (var call in _last.AsSpan(y * Columns + _quad.X, _quad.EndX - _quad.X + 1))
            {
                first = Math.Max(first, call);
            }
        }

        return first;
    }

    /// <summary>Notes the call that draws in the latest box.</summary>
    public void Mark(int call)
    {
        for (var y = _quad.Y; y <= _quad.EndY; y++)
        {
            _last.AsSpan(y * Columns + _quad.X, _quad.EndX - _quad.X + 1).Fill(call);
        }
    }

    private static int Tile(float position, int count) => (int)Math.Clamp(position, 0, count - 1);
}
