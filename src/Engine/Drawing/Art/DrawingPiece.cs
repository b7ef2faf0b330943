using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A run of shapes that belong to one group and lie next to each other in drawing order, as a recorded Skia picture.</summary>
public sealed class DrawingPiece(int group, Rect bounds, byte[] recording)
{
    private SKPicture? _picture;

    public int Group => group;

    public Rect Bounds => bounds;

    public byte[] Recording => recording;

    internal SKPicture Picture => _picture ??= SKPicture.Deserialize(recording) ?? throw new InvalidDataException("Damaged drawing.");
}
