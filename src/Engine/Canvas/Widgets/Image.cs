namespace Engine.Canvas;

/// <summary>A sprite: a nine-slice is stretched, any other is fitted with its proportions kept.</summary>
public class Image : Widget
{
    public Sprite? Sprite { get; set => SetLayout(ref field, value); }

    public Color Color { get; set; } = Color.White;

    /// <summary>Colours the sprite on top of <see cref="Color"/>, but not the children.</summary>
    public Material? Material { get; set; }

    /// <summary>The factor for the corners of a nine-slice.</summary>
    public float Corner { get; set => SetLayout(ref field, value); } = 1;

    /// <summary>Lets a plain sprite lose its proportions to cover the rectangle.</summary>
    public bool Stretch { get; set => SetLayout(ref field, value); }

    /// <summary>The share of the sprite that is shown.</summary>
    public float Fill { get; set; } = 1;

    public FillKind FillKind { get; set; }

    public MaskKind Mask { get; set; }

    /// <summary>Switched off, the sprite is hidden but keeps its room and its children.</summary>
    public bool Visible { get; set; } = true;

    /// <summary>Promises that the sprite has no see-through pixel, so that what lies under it can be left undrawn.</summary>
    public bool Opaque { get; set; }

    internal override bool IsOpaque => Opaque && Visible && FillsByDefault && Fill >= 1 && Color.A >= 1 && Mask == MaskKind.None;

    protected override bool FillsByDefault => Stretch || Sprite is { IsSliced: true };

    /// <summary>Shows the packed sprite of that name, or nothing for an empty name.</summary>
    public void Show(string? spriteName)
    {
        Sprite = string.IsNullOrEmpty(spriteName) ? null : Art.Find(spriteName);
        if (Sprite is null && !string.IsNullOrEmpty(spriteName))
        {
            Log.ErrorOnce($"There is no sprite '{spriteName}' for {this}.");
        }
    }

    protected internal override void Draw(Painter painter)
    {
        if (Visible && Mask == MaskKind.None && Sprite is not null)
        {
            DrawSprite(painter, Sprite, AreaOf(Sprite));
        }
    }

    protected internal override bool PushClip(Painter painter)
    {
        if (Mask == MaskKind.None || Sprite is null)
        {
            return base.PushClip(painter);
        }

        painter.PushMask(Sprite, AreaOf(Sprite), Mask == MaskKind.Outside);
        return true;
    }

    protected Rect AreaOf(Sprite sprite)
    {
        var area = LocalRect;
        if (Stretch || sprite.IsSliced)
        {
            return area;
        }

        var scales = area.Size / sprite.Size;
        return Rect.FromCenter(area.Center, sprite.Size * Math.Min(scales.X, scales.Y));
    }

    protected void DrawSprite(Painter painter, Sprite sprite, Rect area)
    {
        if (Fill <= 0)
        {
            return;
        }

        using var shading = new Shading(painter);
        Material?.Apply(painter);
        var tint = Color * (Material?.Color ?? Color.White);
        if (Fill < 1)
        {
            DrawPartly(painter, sprite, area, tint);
        }
        else if (sprite.IsSliced)
        {
            painter.DrawSliced(sprite, area, Corner, tint);
        }
        else
        {
            painter.Draw(sprite, area, tint);
        }
    }

    protected override Vector2 MeasureContent(Vector2 given, float widthLimit)
    {
        if (Sprite is null)
        {
            return base.MeasureContent(given, widthLimit);
        }

        if (Sprite.IsSliced)
        {
            return Vector2.Max(base.MeasureContent(given, widthLimit), Sprite.Border.Size * Corner - Padding.Size);
        }

        var scale = !float.IsNaN(given.Y) ? given.Y / Sprite.Size.Y : !float.IsNaN(given.X) ? given.X / Sprite.Size.X : 1;
        return Sprite.Size * scale;
    }

    private void DrawPartly(Painter painter, Sprite sprite, Rect area, Color tint)
    {
        switch (FillKind)
        {
            case FillKind.Clockwise or FillKind.Anticlockwise:
                painter.DrawRadial(sprite, area, FillKind == FillKind.Clockwise ? Fill : -Fill, tint);
                break;
            case FillKind.Rightwards when sprite.IsSliced:
                painter.DrawSliced(sprite, area with { Width = area.Width * Fill }, Corner, tint);
                break;
            default:
                painter.DrawPart(
                    sprite, area, FillKind == FillKind.Upwards ? new Rect(0, 1 - Fill, 1, Fill) : new Rect(0, 0, Fill, 1), tint);
                break;
        }
    }
}
