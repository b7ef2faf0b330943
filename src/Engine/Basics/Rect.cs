/*
 * Stores a corner and a size and derives the other corner, the centre and the tests from them.
 * Sizes are not checked, so a large Inset can make them negative, which IsEmpty reports as empty.
 */
namespace Engine;

/// <summary>An axis-aligned rectangle from its smallest corner; on the canvas that is the top left one.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public Rect(Vector2 min, Vector2 size) : this(min.X, min.Y, size.X, size.Y)
    {
    }

    public float MaxX => X + Width;

    public float MaxY => Y + Height;

    public Vector2 Min => new(X, Y);

    public Vector2 Max => new(MaxX, MaxY);

    public Vector2 Size => new(Width, Height);

    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool IsEmpty => Width <= 0 || Height <= 0;

    /// <summary>
    /// The corners may come in any order, since the smaller coordinates become the corner and the
    /// size is absolute.
    /// </summary>
    public static Rect FromCorners(Vector2 a, Vector2 b) => new(Vector2.Min(a, b), Vector2.Abs(a - b));

    public static Rect FromCenter(Vector2 center, Vector2 size) => new(center - size / 2, size);

    public bool Contains(Vector2 point) => point.X >= X && point.X <= MaxX && point.Y >= Y && point.Y <= MaxY;

    /// <summary>
    /// Edges count, so rectangles that merely touch overlap, though their Intersect is empty.
    /// </summary>
    public bool Overlaps(Rect other) => X <= other.MaxX && other.X <= MaxX && Y <= other.MaxY && other.Y <= MaxY;

    public Vector2 ClosestPoint(Vector2 point) => Vector2.Clamp(point, Min, Max);

    public Rect Offset(Vector2 by) => new(Min + by, Size);

    public Rect Inflate(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public Rect Inset(Insets by) => new(X + by.Left, Y + by.Top, Width - by.Horizontal, Height - by.Vertical);

    public Rect Intersect(Rect other)
    {
        var min = Vector2.Max(Min, other.Min);
        // For spans 0 to 4 and 6 to 8, min is 6 and the width 4 - 6 is raised to 0, so rectangles
        // apart give an empty one.
        return new Rect(min, Vector2.Max(Vector2.Zero, Vector2.Min(Max, other.Max) - min));
    }

    /// <summary>The smallest rectangle that holds this one after the transform.</summary>
    public Rect Transform(in Matrix3x2 matrix)
    {
        // Absolute values add up how far both sides reach along each axis: turned by 90 degrees, a
        // 4 by 2 rectangle becomes 2 by 4.
        var reach = Vector2.Abs(new Vector2(matrix.M11, matrix.M12)) * Width + Vector2.Abs(new Vector2(matrix.M21, matrix.M22)) * Height;
        return FromCenter(Vector2.Transform(Center, matrix), reach);
    }
}
