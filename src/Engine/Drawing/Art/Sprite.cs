using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A named picture with its size in art pixels and the border that a nine-slice keeps unstretched.</summary>
public sealed class Sprite(string name, Vector2 size, Insets border = default)
{
    public string Name { get; } = name;

    public Vector2 Size { get; } = size;

    public Insets Border { get; } = border;

    public bool IsSliced => Border != default;

    /// <summary>Where the top left corner lies in the drawing that the sprite is a group of.</summary>
    public Vector2 Origin { get; init; }

    /// <summary>The part that is not empty.</summary>
    public Rect Content { get; init; } = new(Vector2.Zero, size);

    /// <summary>Draws the picture in art pixels; called once for each size it is seen at.</summary>
    public Action<SKCanvas>? Render { get; init; }

    internal List<Raster> Rasters { get; } = [];

    /// <summary>A sprite from the bytes of a PNG, JPEG or WebP file, or null if they are none.</summary>
    public static Sprite? FromImage(string name, byte[] encoded)
    {
        if (encoded.Length == 0 || SKImage.FromEncodedData(encoded) is not { } image)
        {
            return null;
        }

        var sampling = new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear);
        return new Sprite(name, new Vector2(image.Width, image.Height)) { Render = canvas => canvas.DrawImage(image, 0, 0, sampling) };
    }

    public override string ToString() => Name;
}
