namespace Engine.Drawing;

/// <summary>Shows a sprite at its node.</summary>
public sealed class SpriteRenderer(Sprite? sprite) : Visual
{
    public SpriteRenderer() : this((Sprite?)null)
    {
    }

    public SpriteRenderer(string name) : this(Art.Get(name))
    {
    }

    public Sprite? Sprite { get; set; } = sprite;

    /// <summary>The point of the picture that lies on the node, in shares from its top left: (0.5, 1) stands it on the node.</summary>
    public Vector2 Pivot { get; set; } = new(0.5f);

    /// <summary>The drawn size in art pixels, if not the sprite's own; a sliced sprite then keeps its corners.</summary>
    public Vector2? Size { get; set; }

    public float CornerScale { get; set; } = 1;

    /// <summary>How many copies stand in a row, the first one at the node, as for scenery that repeats.</summary>
    public int Tiles { get; set; } = 1;

    public bool Additive { get; set; }

    public override void Draw(Painter painter)
    {
        if (Sprite is null)
        {
            return;
        }

        using var shading = Shade(painter);
        painter.Additive |= Additive;
        var (size, tint) = (Size ?? Sprite.Size, Tint);
        for (var tile = 0; tile < Tiles; tile++)
        {
            var area = new Rect((new Vector2(tile, 0) - Pivot) * size, size);
            if (Size is not null && Sprite.IsSliced)
            {
                painter.DrawSliced(Sprite, area, CornerScale, tint);
            }
            else
            {
                painter.Draw(Sprite, area, tint);
            }
        }
    }
}
