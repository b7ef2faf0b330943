using Microsoft.Xna.Framework.Graphics;

namespace Engine.Drawing;

/// <summary>A texture that many small pictures share, in shelves from the top.</summary>
internal sealed class AtlasPage(GraphicsDevice device) : IDisposable
{
    public const int Width = 2048;
    public const int Height = 2048;

    private readonly List<Shelf> _shelves = [];
    private int _top;

    public Texture2D Texture { get; } = new(device, Width, Height);

    public List<Raster> Rasters { get; } = [];

    /// <summary>Whether the pictures of another view are likely to fit.</summary>
    public bool HasRoom => _top < Height * 2 / 3;

    /// <summary>The corner of a free place, or null if the page is full.</summary>
    public (int X, int Y)? Reserve(int width, int height)
    {
        foreach (var shelf in _shelves)
        {
            if (shelf.Height >= height && shelf.Height <= height * 1.3f + 8 && shelf.Used + width <= Width)
            {
                return shelf.Take(width);
            }
        }

        var room = (height + 7) / 8 * 8;
        if (_top + room > Height)
        {
            return null;
        }

        _shelves.Add(new Shelf(_top, room));
        _top += room;
        return _shelves[^1].Take(width);
    }

    /// <summary>The share of the page that has been drawn from since a frame.</summary>
    public float ShareUsedSince(long frame)
    {
        var pixels = 0f;
        foreach (var raster in Rasters)
        {
            pixels += raster.LastUsed >= frame ? raster.Pixels : 0;
        }

        return pixels / (Width * Height);
    }

    public void Dispose()
    {
        Rasters.ForEach(raster => raster.Texture = null);
        Texture.Dispose();
    }

    private sealed class Shelf(int top, int height)
    {
        public int Height => height;

        public int Used { get; private set; }

        public (int X, int Y) Take(int width)
        {
            Used += width;
            return (Used - width, top);
        }
    }
}
