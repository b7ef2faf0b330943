namespace Game.Core;

/// <summary>A repeating picture that slides to the left without end.</summary>
public sealed class ScrollingStrip : Image
{
    private float _offset;

    /// <summary>Design pixels a second.</summary>
    public float Speed { get; set; }

    protected override void Tick(float seconds) => _offset = (_offset + (Speed * seconds)) % Math.Max(1, Size.X);

    protected override void Draw(Painter painter)
    {
        if (Sprite == null)
        {
            return;
        }

        // The copies overlap by a pixel, or a seam would flicker between them.
        var tile = LocalRect with { X = LocalRect.X - _offset, Width = LocalRect.Width + 1 };
        painter.Draw(Sprite, tile, Color);
        painter.Draw(Sprite, tile with { X = tile.X + LocalRect.Width }, Color);
    }
}
