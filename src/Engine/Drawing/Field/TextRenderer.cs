namespace Engine.Drawing;

/// <summary>Shows a text at its node, which lies at the text's start, middle or end as the style aligns it.</summary>
public sealed class TextRenderer : Visual
{
    private const float Unlimited = 16384;

    public TextBlock Block { get; } = new();

    public string Text
    {
        get => Block.Text;
        set => Block.Text = value;
    }

    public TextStyle Style
    {
        get => Block.Style;
        set => Block.Style = value;
    }

    /// <summary>The width in art pixels beyond which the text shrinks or wraps.</summary>
    public float MaxWidth { get; set; } = Unlimited;

    public override void Draw(Painter painter)
    {
        using var shading = Shade(painter);
        var (style, tint) = (Style, Tint);
        var size = new Vector2(MaxWidth, Unlimited);
        Style = style with { Color = style.Color * tint, OutlineColor = style.OutlineColor * Color.White.WithAlpha(tint.A) };
        painter.DrawText(Block, new Rect(-size * new Vector2((int)style.Align, (int)style.VerticalAlign) / 2, size));
        Style = style;
    }
}
