using Microsoft.Xna.Framework.Graphics;
using XnaRectangle = Microsoft.Xna.Framework.Rectangle;

namespace Engine.Drawing;

/// <summary>Turns sprites and glyphs into pixels at the size they are seen at, and keeps those on shared texture pages.</summary>
internal sealed partial class Atlas(GraphicsDevice device) : IDisposable
{
    private const int MostPages = 6;
    private const int LargestShared = 400 * 400;
    private const int LongestShared = 1024;
    private const int LongestSide = 4000;
    private const int FramesKeptUnused = 600;
    private const int LargePixelsKept = 8_000_000;

    // Pixels are reused while they would be stretched or shrunk by no more than this; beyond it they blur or sparkle.
    private const float SmallestReuse = 0.93f;
    private const float LargestReuse = 1.5f;
    private const int MostHalvings = 5;

    private readonly List<AtlasPage> _pages = [];
    private readonly List<Raster> _large = [];
    private readonly Dictionary<GlyphKey, Raster?> _glyphs = [];
    private long _largePixels;
    private long _frame;

    public void BeginFrame()
    {
        _frame++;
        if (_pages.Count > MostPages)
        {
            Drop(LeastUsed());
        }

        DropUnused();
        PlaceFinished();
    }

    /// <summary>Pixels of a sprite that suit the given numbers of window pixels for each art pixel, across and down.</summary>
    public Raster Get(Sprite sprite, Vector2 scales)
    {
        var (scale, squash) = (Bounded(sprite, Math.Max(scales.X, scales.Y)), SquashOf(scales));
        Raster? best = null;
        foreach (var raster in sprite.Rasters)
        {
            var suits = raster.Scale >= scale * SmallestReuse && raster.Scale <= scale * LargestReuse;
            if (suits && raster.Squash == squash && Holds(raster) && !IsLeaving(raster) && (best is null || raster.Scale < best.Scale))
            {
                best = raster;
            }
        }

        best ??= Make(sprite, StockScale(sprite, scale), squash);
        best.LastUsed = _frame;
        return best;
    }

    /// <summary>A white glyph whose area is in pixels from the pen; null for one that draws nothing.</summary>
    public Raster? Get(in GlyphKey key)
    {
        if (!_glyphs.TryGetValue(key, out var raster) || raster is { Texture: null } || MovesNow(raster))
        {
            _glyphs[key] = raster = RasterJob.Of(key) is { } job ? Place(new Order(null, job)) : null;
        }

        raster?.LastUsed = _frame;
        return raster;
    }

    public void Dispose()
    {
        while (_pages.Count > 0)
        {
            Drop(_pages[0]);
        }

        while (_large.Count > 0)
        {
            DropLarge(0);
        }
    }

    private static float Bounded(Sprite sprite, float scale) =>
        Math.Min(Math.Max(scale, 1 / 32f), LongestSide / Math.Max(1, Math.Max(sprite.Content.Width, sprite.Content.Height)));

    private static float StockScale(Sprite sprite, float scale) =>
        Bounded(sprite, MathF.Pow(2, MathF.Ceiling(MathF.Log2(scale) * 4 - 0.2f) / 4));

    // What is drawn nearly flat needs pixels as flat, in steps of a half: a screen line would skip most of the full ones and be ragged.
    private static Vector2 SquashOf(Vector2 scales)
    {
        var most = Math.Max(scales.X, scales.Y);
        return new Vector2(Halved(scales.X / most), Halved(scales.Y / most));
    }

    private static float Halved(float share)
    {
        var halved = 1f;
        for (var i = 0; i < MostHalvings && share < halved * 0.55f; i++)
        {
            halved /= 2;
        }

        return halved;
    }

    private static Raster Keep(Sprite sprite, Raster raster)
    {
        sprite.Rasters.RemoveAll(old => old.Texture is null);
        sprite.Rasters.Add(raster);
        return raster;
    }

    private bool Holds(Raster raster) => raster.Texture is not null && raster.Owner == this;

    /// <summary>Gives a picture its place on a page; its pixels follow with <see cref="Upload"/>.</summary>
    private Raster Place(Order order)
    {
        order.Begin();
        var job = order.Job;
        _lastPlaced = _frame;
        var (width, height) = (job.Width, job.Height);
        var isLarge = width * height > LargestShared || Math.Max(width, height) > LongestShared;
        var (page, x, y) = isLarge ? (null, 0, 0) : Reserve(width, height);
        var texture = page?.Texture ?? new Texture2D(device, width, height);
        _placed.Add((order, texture, new XnaRectangle(x, y, width, height)));

        var textureSize = new Vector2(texture.Width, texture.Height);
        var uv = new Rect(new Vector2(x + 1, y + 1) / textureSize, job.Size / textureSize);
        var raster = new Raster(this, texture, uv, job.Area, job.Scale, job.Squash) { LastUsed = _frame };
        (page?.Rasters ?? _large).Add(raster);
        if (isLarge)
        {
            _largePixels += width * height;
            _lastLarge = _frame;
        }

        return raster;
    }

    private (AtlasPage, int, int) Reserve(int width, int height)
    {
        foreach (var page in _pages)
        {
            if (page != _leaving && page.Reserve(width, height) is var (x, y))
            {
                return (page, x, y);
            }
        }

        _pages.Add(new AtlasPage(device));
        return _pages[^1].Reserve(width, height) is var (left, top) ? (_pages[^1], left, top) : throw new InvalidOperationException();
    }

    /// <summary>Forgets everything on a page; what is still in view comes back in the same frame.</summary>
    private void Drop(AtlasPage page)
    {
        _pages.Remove(page);
        page.Dispose();
        _leaving = _leaving == page ? null : _leaving;
        foreach (var (key, raster) in _glyphs)
        {
            if (raster is { Texture: null })
            {
                _glyphs.Remove(key);
            }
        }
    }

    private void DropLarge(int index)
    {
        var texture = _large[index].Texture!;
        _largePixels -= texture.Width * texture.Height;
        texture.Dispose();
        _large[index].Texture = null;
        _large.RemoveAt(index);
    }
}
