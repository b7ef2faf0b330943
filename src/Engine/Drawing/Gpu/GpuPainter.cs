/*
 * Turns sprites, fills, strokes and wedges into textured quads. The drawing methods combine
 * Transform with _toWindow, drop what IsSeen rejects, get a raster from the atlas and add quads to
 * the batcher; End uploads the atlas and then sends the batch. Begin has to run before them, as it
 * sets _toWindow, the painter's state and the first clip. Sliced, rounded and hollow shapes pass
 * through DrawSlices, and Blit builds the quads for everything but the wedges of DrawRadial.
 */
using Microsoft.Xna.Framework.Graphics;
using Xna = Microsoft.Xna.Framework;

namespace Engine.Drawing;

/// <summary>Paints straight into the window or a render target, scaled as <see cref="Screen"/> says.</summary>
internal sealed partial class GpuPainter(GraphicsDevice device) : Painter, IDisposable
{
    private readonly Batcher _batcher = new(device);
    private readonly Atlas _atlas = new(device);
    private readonly Shapes _shapes = new();
    private Matrix3x2 _toWindow;
    /// <summary>
    /// Counts pictures, so that DrawText can tell a second drawing in one picture from the first in
    /// the next.
    /// </summary>
    private long _picture;
    /// <summary>
    /// While set, IsSeen rejects everything, so drawing calls add no quads and DrawPart only has
    /// nearby sprites prepared.
    /// </summary>
    private bool _looksAhead;

    public int DrawCalls => _batcher.DrawCalls;

    private Vector2 Shading => new(Grey ? 1 : 0, Flash);

    public override void Draw(Sprite sprite, Rect area, Color tint) => DrawPart(sprite, area, new Rect(0, 0, 1, 1), tint);

    public override void DrawPart(Sprite sprite, Rect area, Rect part, Color tint)
    {
        var matrix = Transform * _toWindow;
        if (!IsSeen(area, matrix, tint))
        {
            // A sprite that is hidden or clipped but within one frame width of the frame is
            // prepared now, to be at hand when it comes into view.
            if (IsNear(area, matrix))
            {
                _atlas.Prepare(sprite, ScalesOf(sprite, area, matrix));
            }

            return;
        }

        var raster = RasterFor(sprite, area, matrix);
        // The part is given in shares of the whole, and cuts sprite and area alike: (0.5, 0, 0.5,
        // 1) puts the right half of the sprite on the right half of the area.
        var source = new Rect(part.Min * sprite.Size, part.Size * sprite.Size);
        var color = Pack(tint);
        Blit(raster, source, new Rect(area.Min + part.Min * area.Size, part.Size * area.Size), matrix, color, color);
    }

    public override void DrawSliced(Sprite sprite, Rect area, float cornerScale, Color tint)
    {
        if (sprite.IsSliced)
        {
            DrawSlices(sprite, area, cornerScale, tint, tint, hollow: false);
        }
        else
        {
            Draw(sprite, area, tint);
        }
    }

    public override void DrawRadial(Sprite sprite, Rect area, float share, Color tint)
    {
        var matrix = Transform * _toWindow;
        if (!IsSeen(area, matrix, tint))
        {
            return;
        }

        var raster = RasterFor(sprite, area, matrix);
        // From here on points are in sprite units, which suit both this matrix and UvOf.
        matrix = Matrix3x2.CreateScale(area.Size / sprite.Size) * Matrix3x2.CreateTranslation(area.Min) * matrix;
        var color = Pack(tint);
        var center = raster.Area.ClosestPoint(sprite.Size / 2);
        // The sign of the share gives the direction, positive being clockwise from the top, and a
        // size above 1 counts as a full turn. A share of 0.3 sweeps 108 degrees: one full quarter,
        // then a wedge of 18 degrees.
        var (side, sweep) = (Math.Sign(share), Math.Min(Math.Abs(share), 1) * MathF.Tau);

        // One quad for each quarter: the middle, the quarter's first ray, its corner if the wedge gets that far, and its last ray.
        for (var start = 0f; start < sweep - 0.001f; start += MathF.PI / 2)
        {
            var first = RayEnd(raster.Area, center, side * start);
            // The two rays that bound a quarter run along the axes, so adding them up gives the
            // corner of the raster's area between them.
            var corner = first + RayEnd(raster.Area, center, side * (start + MathF.PI / 2)) - center;
            var last = RayEnd(raster.Area, center, side * Math.Min(sweep, start + MathF.PI / 2));
            // The cross product tells whether the last ray lies beyond the corner. If not, the
            // last point is used twice and the quad shrinks to a triangle, as the wedge would
            // otherwise stick out.
            var passesCorner = side * Vector2.Cross(corner - center, last - center) > 0;
            ReadOnlySpan<Vector2> points = [center, first, passesCorner ? corner : last, last];
            var quad = _batcher.Add(raster.Texture!, Shading);
            for (var i = 0; i < 4; i++)
            {
                quad[i] = Vertex(Vector2.Transform(points[i], matrix), color, raster.UvOf(points[i]));
            }
        }
    }

    public override void Fill(Rect area, float radius, Color top, Color bottom)
    {
        if (radius >= 0.5f)
        {
            DrawSlices(_shapes.Round, area, Shapes.CornerScale(radius), top, bottom, hollow: false);
            return;
        }

        var matrix = Transform * _toWindow;
        // The more opaque end decides, so that a gradient fading to nothing at one end is still
        // drawn.
        if (IsSeen(area, matrix, top.A > bottom.A ? top : bottom))
        {
            FillSolid(area, matrix, Pack(top), Pack(bottom));
        }
    }

    public override void Stroke(Rect area, float radius, float width, Color color)
    {
        if (width > 0)
        {
            // The radius is held to half the shorter side before the ring is made, and the ring's
            // corners are then drawn at a scale of 1 to keep the line at its width.
            DrawSlices(_shapes.Ring(Math.Min(radius, Math.Min(area.Width, area.Height) / 2), width), area, 1, color, color, hollow: true);
        }
    }

    public void Dispose()
    {
        _batcher.Dispose();
        _atlas.Dispose();
    }

    /// <summary>
    /// Measures the lengths of the transformed axes, so turning a picture does not change the
    /// raster size it asks for.
    /// </summary>
    private static Vector2 AxisScales(in Matrix3x2 matrix) =>
        new(new Vector2(matrix.M11, matrix.M12).Length(), new Vector2(matrix.M21, matrix.M22).Length());

    /// <summary>
    /// Mirrored matrices pass too; callers that cannot take them must check the signs.
    /// </summary>
    private static bool IsUpright(in Matrix3x2 matrix) => Math.Abs(matrix.M12) + Math.Abs(matrix.M21) < 1e-5f;

    private static Vector2 RayEnd(Rect area, Vector2 center, float angle)
    {
        var direction = new Vector2(MathF.Sin(angle), -MathF.Cos(angle));
        var toEdge = new Vector2(direction.X > 0 ? area.MaxX : area.X, direction.Y > 0 ? area.MaxY : area.Y) - center;
        // The nearer of the two edges ends the ray. The tiny lower bound avoids a division by zero
        // when the ray runs along an axis.
        var reach = Vector2.Abs(toEdge) / Vector2.Max(Vector2.Abs(direction), new Vector2(1e-6f));
        return center + direction * Math.Min(reach.X, reach.Y);
    }

    private static VertexPositionColorTexture Vertex(Vector2 position, Xna.Color color, Vector2 uv) =>
        new(new Xna.Vector3(position.X, position.Y, 0), color, new Xna.Vector2(uv.X, uv.Y));

    private static bool IsNear(Rect area, in Matrix3x2 matrix) =>
        area.Transform(matrix) is { IsEmpty: false } box && box.Overlaps(Screen.Frame.Inflate(Screen.Frame.Width));

    /// <summary>
    /// Gives window pixels per sprite unit: 64 units drawn across an area of 32 at a matrix scale
    /// of 2 need a scale of 1.
    /// </summary>
    private static Vector2 ScalesOf(Sprite sprite, Rect area, in Matrix3x2 matrix) => AxisScales(matrix) * area.Size / sprite.Size;

    /// <summary>A slice between grid lines; one without width gets a hair's breadth, to have a colour to stretch.</summary>
    private static Rect Cell(ReadOnlySpan<Vector2> lines, int column, int row)
    {
        var size = new Vector2(lines[column + 1].X - lines[column].X, lines[row + 1].Y - lines[row].Y);
        return new Rect(lines[column].X, lines[row].Y, size.X == 0 ? 1e-3f : size.X, size.Y == 0 ? 1e-3f : size.Y);
    }

    private bool IsSeen(Rect area, in Matrix3x2 matrix, Color tint) => !_looksAhead && tint.A * Alpha > 0 && !area.IsEmpty
        && area.Transform(matrix) is { IsEmpty: false } box && box.Overlaps(_clip.Scissor);

    private Raster RasterFor(Sprite sprite, Rect area, in Matrix3x2 matrix) => _atlas.Get(sprite, ScalesOf(sprite, area, matrix));

    /// <summary>Premultiplies; with an alpha of zero the same blending adds light.</summary>
    private Xna.Color Pack(Color color)
    {
        var alpha = Math.Clamp(color.A * Alpha, 0, 1);
        return new Xna.Color(color.R * alpha, color.G * alpha, color.B * alpha, Additive ? 0 : alpha);
    }

    private void DrawSlices(Sprite sprite, Rect area, float cornerScale, Color top, Color bottom, bool hollow)
    {
        var matrix = Transform * _toWindow;
        if (!IsSeen(area, matrix, top.A > bottom.A ? top : bottom))
        {
            return;
        }

        var border = sprite.Border;
        // Opposite corners must not overlap. A Fill of radius 16 asks for 0.5, but on an area 24
        // wide the borders of 32 + 32 allow only 0.375, which makes the radius 12.
        var room = area.Size / Vector2.Max(border.Size, new Vector2(1e-3f));
        cornerScale = Math.Min(cornerScale, Math.Min(room.X, room.Y));
        var scales = AxisScales(matrix);
        var raster = _atlas.Get(sprite, new Vector2(cornerScale * Math.Max(scales.X, scales.Y)));

        Vector2 near = new(border.Left, border.Top), far = new(border.Right, border.Bottom);
        ReadOnlySpan<Vector2> from = [Vector2.Zero, near, sprite.Size - far, sprite.Size];
        Span<Vector2> to = [area.Min, area.Min + near * cornerScale, area.Max - far * cornerScale, area.Max];
        if (IsUpright(matrix))
        {
            // Edges on whole pixels keep thin outlines crisp and equally thick on all sides.
            foreach (ref var point in to)
            {
                point = Vector2.Round(Vector2.Transform(point, matrix));
            }

            // The points are in window pixels now, so the matrix must not be applied again.
            matrix = Matrix3x2.Identity;
        }

        // Rounding can flatten the area to no height; the check then skips the rows, whose colours
        // would divide by zero.
        for (var row = 0; row < 3 && to[3].Y != to[0].Y; row++)
        {
            // Each grid line takes the colour at its share of the full height, so the gradient
            // runs on across the three rows.
            var upper = Pack(Color.Lerp(top, bottom, (to[row].Y - to[0].Y) / (to[3].Y - to[0].Y)));
            var lower = Pack(Color.Lerp(top, bottom, (to[row + 1].Y - to[0].Y) / (to[3].Y - to[0].Y)));
            // In the middle row a hollow shape steps from column 0 to 2, sparing the blending of
            // an empty centre.
            for (var column = 0; column < 3; column += hollow && row == 1 ? 2 : 1)
            {
                Blit(raster, Cell(from, column, row), Cell(to, column, row), matrix, upper, lower);
            }
        }
    }

    private void FillSolid(Rect area, in Matrix3x2 matrix, Xna.Color top, Xna.Color bottom)
    {
        var raster = _atlas.Get(_shapes.Solid, Vector2.One);
        Blit(raster, raster.Area, area, matrix, top, bottom);
    }

    /// <summary>Stretches a source area over a target, leaving out the empty margin that the raster does not hold.</summary>
    private void Blit(Raster raster, Rect source, Rect target, in Matrix3x2 matrix, Xna.Color top, Xna.Color bottom)
    {
        var held = source.Intersect(raster.Area);
        if (held.IsEmpty)
        {
            return;
        }

        var (min, max) = (target.Min, target.Max);
        var stretch = target.Size / source.Size;
        // The target shrinks by what the raster lacks. For a source from 0 to 10, a raster
        // starting at 2 and a target from 100 to 200, the left edge moves to 120.
        min += Vector2.Max(Vector2.Zero, raster.Area.Min - source.Min) * stretch;
        max -= Vector2.Max(Vector2.Zero, source.Max - raster.Area.Max) * stretch;
        var (uvMin, uvMax) = (raster.UvOf(held.Min), raster.UvOf(held.Max));
        var quad = _batcher.Add(raster.Texture!, Shading);
        // Corners run clockwise from the top left, the same order in which uvMin and uvMax are
        // paired below.
        quad[0] = Vertex(Vector2.Transform(min, matrix), top, uvMin);
        quad[1] = Vertex(Vector2.Transform(new Vector2(max.X, min.Y), matrix), top, new Vector2(uvMax.X, uvMin.Y));
        quad[2] = Vertex(Vector2.Transform(max, matrix), bottom, uvMax);
        quad[3] = Vertex(Vector2.Transform(new Vector2(min.X, max.Y), matrix), bottom, new Vector2(uvMin.X, uvMax.Y));
    }
}
