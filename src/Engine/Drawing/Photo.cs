using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A picture of the stage as a window would show it, taken without one.</summary>
public sealed class Photo
{
    private readonly byte[] _pixels;

    private Photo(int width, int height) => (Width, Height, _pixels) = (width, height, new byte[width * height * 4]);

    public int Width { get; }

    public int Height { get; }

    /// <summary>Draws the field and the canvas at the size of <see cref="Screen.WindowSize"/>.</summary>
    public static Photo Take() => Take(painter => painter.PaintFrame());

    /// <summary>The colour at a point given in design pixels.</summary>
    public Color At(Vector2 point)
    {
        var pixel = Screen.Frame.Min + point * Screen.Scale;
        var index = ((int)pixel.Y * Width + (int)pixel.X) * 4;
        return Color.FromBytes(_pixels[index], _pixels[index + 1], _pixels[index + 2]);
    }

    public void Save(string pngPath)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(pngPath))!);
        using var image = SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Opaque), _pixels);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(pngPath, png.ToArray());
    }

    internal static Photo Take(Action<GpuPainter> paint) => Offscreen.Use(gpu =>
    {
        var target = gpu.Aim();
        paint(gpu.Painter);
        gpu.GraphicsDevice.SetRenderTarget(null);
        var photo = new Photo(target.Width, target.Height);
        target.GetData(photo._pixels);
        return photo;
    });
}
