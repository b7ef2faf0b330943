using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A run of shapes that belong to one group and lie next to each other in drawing order, as a recorded Skia picture.</summary>
public sealed class DrawingPiece
{
    private readonly Lazy<SKPicture> _picture;
    private byte[]? _recording;

    public DrawingPiece(int group, Rect bounds, byte[] recording)
    {
        (Group, Bounds, _recording, _picture) = (group, bounds, recording, new Lazy<SKPicture>(Open));
    }

    public int Group { get; }

    public Rect Bounds { get; }

    public byte[] Recording => _recording ?? Picture.Serialize().ToArray();

    internal SKPicture Picture => _picture.Value;

    // Once it is open, the picture holds all that the recording did.
    private SKPicture Open()
    {
        var picture = SKPicture.Deserialize(_recording!) ?? throw new InvalidDataException("Damaged drawing.");
        _recording = null;
        return picture;
    }
}
