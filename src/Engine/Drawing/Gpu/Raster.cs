using Microsoft.Xna.Framework.Graphics;

namespace Engine.Drawing;

/// <summary>Pixels in a texture that show an area of a sprite or glyph at some scale; without a texture they are gone.</summary>
internal sealed class Raster(Atlas owner, Texture2D texture, Rect uv, Rect area, float scale, Vector2 squash)
{
    public Atlas Owner => owner;

    public Texture2D? Texture { get; set; } = texture;

    public Rect Area => area;

    public float Scale => scale;

    /// <summary>How much of the scale is left across and down, in a picture for a flattened sprite.</summary>
    public Vector2 Squash => squash;

    public float Pixels { get; } = uv.Width * uv.Height * texture.Width * texture.Height;

    public long LastUsed { get; set; }

    public Vector2 UvOf(Vector2 point) => uv.Min + (point - area.Min) / area.Size * uv.Size;
}
