using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A run of shapes that belong to one group and lie next to each other in drawing order, as a recorded Skia picture.</summary>
public sealed class DrawingPiece(int group, Rect bounds, byte[] recording)
{
    private readonly Lazy<SKPicture> _picture =
        new(() => SKPicture.Deserialize(recording) ?? throw new InvalidDataException("Damaged drawing."));

    public int Group => group;

    public Rect Bounds => bounds;

    public byte[] Recording { get; } = recording;

    internal SKPicture Picture => _picture.Value;
}
