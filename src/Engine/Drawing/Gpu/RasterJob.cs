using System.Buffers;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>The pixels of a sprite or glyph on their way into the atlas. Any thread may draw them.</summary>
internal sealed class RasterJob(Vector2 size, Rect area, float scale, Vector2 squash, Action<SKCanvas> draw)
{
    private const int LargestBuffer = 1 << 22;
    private const int BuffersOfASize = 8;

    private static ArrayPool<uint> _buffers = ArrayPool<uint>.Create(LargestBuffer, BuffersOfASize);

    public Vector2 Size => size;

    public Rect Area => area;

    public float Scale => scale;

    public Vector2 Squash => squash;

    /// <summary>With the rim.</summary>
    public int Width { get; } = (int)size.X + 2;

    public int Height { get; } = (int)size.Y + 2;

    public static RasterJob Of(Sprite sprite, float scale, Vector2 squash)
    {
        // Whole pixels span the sprite exactly, so that tiles meet without a seam.
        var size = Vector2.Max(sprite.Size, Vector2.One);
        var pixels = Vector2.Max(Vector2.One, Vector2.Round(size * scale * squash));
        var density = pixels / size;
        var min = Vector2.Max(Vector2.Zero, Vector2.Round(sprite.Content.Min * density) - Vector2.One);
        var max = Vector2.Max(min + Vector2.One, Vector2.Min(pixels, Vector2.Round(sprite.Content.Max * density) + Vector2.One));
        return new RasterJob(max - min, Rect.FromCorners(min / density, max / density), scale, squash, canvas =>
        {
            canvas.Translate(-min.X, -min.Y);
            canvas.Scale(density.X, density.Y);
            sprite.Render?.Invoke(canvas);
        });
    }

    /// <summary>Null for a glyph that draws nothing.</summary>
    public static RasterJob? Of(GlyphKey key)
    {
        var path = key.Face.Outline(key.Id, key.Size);
        if (path.IsEmpty)
        {
            path.Dispose();
            return null;
        }

        var bounds = SKRectI.Ceiling(SKRect.Inflate(path.Bounds, key.Outline + 1.5f, key.Outline + 1), outwards: true);
        var area = new Rect(bounds.Left, bounds.Top, bounds.Width, bounds.Height);
        return new RasterJob(area.Size, area, 1, Vector2.One, canvas =>
        {
            using var outline = path;
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.Translate(key.Shift - area.X, -area.Y);
            canvas.DrawPath(outline, paint);
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.Stroke, 2 * key.Outline, SKStrokeJoin.Round);
            if (key.Outline > 0)
            {
                canvas.DrawPath(outline, paint);
            }
        });
    }

    public static void Return(uint[] pixels) => _buffers.Return(pixels);

    /// <summary>Lets the collector have the arrays that were needed for a moment with many large pictures.</summary>
    public static void ForgetBuffers() => _buffers = ArrayPool<uint>.Create(LargestBuffer, BuffersOfASize);

    /// <summary>
    /// Draws inside a rim of one pixel and repeats the edge into it, so that filtering never reaches a neighbour.
    /// Give the array back with <see cref="Return"/>.
    /// </summary>
    public unsafe uint[] Render()
    {
        var pixels = _buffers.Rent(Width * Height);
        Array.Clear(pixels, 0, Width * Height);
        fixed (uint* inside = &pixels[Width + 1])
        {
            var info = new SKImageInfo(Width - 2, Height - 2, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)inside, Width * sizeof(uint));
            Guard.Run(draw, surface.Canvas, "Drawing a picture");
        }

        for (var row = Width; row < Width * (Height - 1); row += Width)
        {
            (pixels[row], pixels[row + Width - 1]) = (pixels[row + 1], pixels[row + Width - 2]);
        }

        Array.Copy(pixels, Width, pixels, 0, Width);
        Array.Copy(pixels, Width * (Height - 2), pixels, Width * (Height - 1), Width);
        return pixels;
    }
}
