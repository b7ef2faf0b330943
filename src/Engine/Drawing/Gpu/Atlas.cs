using System.Buffers;
using Microsoft.Xna.Framework.Graphics;
using SkiaSharp;
using XnaRectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine.Drawing;

/// <summary>Turns sprites and glyphs into pixels at the size they are seen at, and keeps those on shared texture pages.</summary>
internal sealed class Atlas(GraphicsDevice device) : IDisposable
{
    private const int PageSize = 2048;
    private const int MostPages = 6;
    private const int LargestShared = 400 * 400;
    private const int LongestSide = 4000;
    private const int FramesKeptUnused = 600;

    // Pixels are reused while they would be stretched or shrunk by no more than this; beyond it they blur or sparkle.
    private const float SmallestReuse = 0.93f;
    private const float LargestReuse = 1.5f;

    private readonly List<Texture2D> _pages = [];
    private readonly List<Shelf> _shelves = [];
    private readonly List<Raster> _shared = [];
    private readonly List<Raster> _large = [];
    private readonly Dictionary<GlyphKey, Raster?> _glyphs = [];
    private int _pageTop = PageSize;
    private long _frame;

    public void BeginFrame()
    {
        _frame++;
        if (_pages.Count > MostPages)
            DropPages();
        for (var i = _large.Count - 1; i >= 0; i--)
        {
            if (_frame - _large[i].LastUsed > FramesKeptUnused)
                DropLarge(i);
        }
    }

    /// <summary>Pixels of a sprite that suit the given number of window pixels for each art pixel.</summary>
    public Raster Get(Sprite sprite, float scale)
    {
        var largest = LongestSide / Math.Max(1, Math.Max(sprite.Content.Width, sprite.Content.Height));
        scale = Math.Min(Math.Max(scale, 1 / 32f), largest);
        Raster? best = null;
        foreach (var raster in sprite.Rasters)
        {
            var suits = raster.Scale >= scale * SmallestReuse && raster.Scale <= scale * LargestReuse;
            if (suits && raster.Texture is not null && raster.Owner == this && (best is null || raster.Scale < best.Scale))
                best = raster;
        }
        best ??= Rasterize(sprite, Math.Min(largest, MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * 4 - 0.2f) / 4)));
        best.LastUsed = _frame;
        return best;
    }

    /// <summary>A white glyph whose area is in pixels from the pen; null for one that draws nothing.</summary>
    public Raster? Get(in GlyphKey key)
    {
        if (!_glyphs.TryGetValue(key, out var raster) || raster is { Texture: null })
            _glyphs[key] = raster = Rasterize(key);
        raster?.LastUsed = _frame;
        return raster;
    }

    public void Dispose()
    {
        DropPages();
        while (_large.Count > 0)
            DropLarge(0);
    }

    private Raster Rasterize(Sprite sprite, float scale)
    {
        // Whole pixels span the sprite exactly, so that tiles meet without a seam.
        var size = Vector2.Max(sprite.Size, Vector2.One);
        var pixels = Vector2.Max(Vector2.One, Vector2.Round(size * scale));
        var density = pixels / size;
        var min = Vector2.Max(Vector2.Zero, Vector2.Round(sprite.Content.Min * density) - Vector2.One);
        var max = Vector2.Max(min + Vector2.One, Vector2.Min(pixels, Vector2.Round(sprite.Content.Max * density) + Vector2.One));
        var raster = Add(max - min, Rect.FromCorners(min / density, max / density), scale, canvas =>
        {
            canvas.Translate(-min.X, -min.Y);
            canvas.Scale(density.X, density.Y);
            sprite.Render?.Invoke(canvas);
        });
        sprite.Rasters.RemoveAll(old => old.Texture is null);
        sprite.Rasters.Add(raster);
        return raster;
    }

    private Raster? Rasterize(GlyphKey key)
    {
        using var path = key.Face.Outline(key.Id, key.Size);
        if (path.IsEmpty)
            return null;
        var bounds = SKRectI.Ceiling(SKRect.Inflate(path.Bounds, key.Outline + 1.5f, key.Outline + 1), outwards: true);
        var area = new Rect(bounds.Left, bounds.Top, bounds.Width, bounds.Height);
        return Add(area.Size, area, 1, canvas =>
        {
            using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
            canvas.Translate(key.Shift - area.X, -area.Y);
            canvas.DrawPath(path, paint);
            (paint.Style, paint.StrokeWidth, paint.StrokeJoin) = (SKPaintStyle.Stroke, 2 * key.Outline, SKStrokeJoin.Round);
            if (key.Outline > 0)
                canvas.DrawPath(path, paint);
        });
    }

    private Raster Add(Vector2 size, Rect area, float scale, Action<SKCanvas> draw)
    {
        var (width, height) = ((int)size.X + 2, (int)size.Y + 2);
        var isLarge = width * height > LargestShared || Math.Max(width, height) > PageSize / 2;
        var pixels = ArrayPool<uint>.Shared.Rent(width * height);
        Render(pixels, width, height, draw);
        var (texture, x, y) = isLarge ? (new Texture2D(device, width, height), 0, 0) : Reserve(width, height);
        texture.SetData(0, new XnaRectangle(x, y, width, height), pixels, 0, width * height);
        ArrayPool<uint>.Shared.Return(pixels);

        var textureSize = new Vector2(texture.Width, texture.Height);
        var raster = new Raster(this, texture, new Rect(new Vector2(x + 1, y + 1) / textureSize, size / textureSize), area, scale);
        (isLarge ? _large : _shared).Add(raster);
        return raster;
    }

    /// <summary>Draws inside a rim of one pixel and repeats the edge into it, so that filtering never reaches a neighbour.</summary>
    private static unsafe void Render(uint[] pixels, int width, int height, Action<SKCanvas> draw)
    {
        Array.Clear(pixels, 0, width * height);
        fixed (uint* inside = &pixels[width + 1])
        {
            var info = new SKImageInfo(width - 2, height - 2, SKColorType.Rgba8888, SKAlphaType.Premul);
            using var surface = SKSurface.Create(info, (nint)inside, width * sizeof(uint));
            draw(surface.Canvas);
        }
        for (var row = width; row < width * (height - 1); row += width)
            (pixels[row], pixels[row + width - 1]) = (pixels[row + 1], pixels[row + width - 2]);
        Array.Copy(pixels, width, pixels, 0, width);
        Array.Copy(pixels, width * (height - 2), pixels, width * (height - 1), width);
    }

    private (Texture2D, int, int) Reserve(int width, int height)
    {
        var shelf = _shelves.Find(it => it.Height >= height && it.Height <= height * 1.3f + 8 && it.Used + width <= PageSize)
            ?? AddShelf((height + 7) / 8 * 8);
        shelf.Used += width;
        return (shelf.Page, shelf.Used - width, shelf.Top);
    }

    private Shelf AddShelf(int height)
    {
        if (_pageTop + height > PageSize)
        {
            _pages.Add(new Texture2D(device, PageSize, PageSize));
            _pageTop = 0;
        }
        _shelves.Add(new Shelf(_pages[^1], _pageTop, height));
        _pageTop += height;
        return _shelves[^1];
    }

    /// <summary>Forgets everything on the pages; what is still in view comes back in the same frame.</summary>
    private void DropPages()
    {
        _shared.ForEach(raster => raster.Texture = null);
        _pages.ForEach(page => page.Dispose());
        _shared.Clear();
        _pages.Clear();
        _shelves.Clear();
        _glyphs.Clear();
        _pageTop = PageSize;
    }

    private void DropLarge(int index)
    {
        _large[index].Texture?.Dispose();
        _large[index].Texture = null;
        _large.RemoveAt(index);
    }

    private sealed record Shelf(Texture2D Page, int Top, int Height)
    {
        public int Used { get; set; }
    }
}
