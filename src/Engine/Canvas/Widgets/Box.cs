namespace Engine.Canvas;

/// <summary>A plain or rounded area of colour, for dims, veils, fades and rings.</summary>
public class Box : Widget
{
    public Color Color { get; set; } = Color.Clear;

    /// <summary>The colour at the bottom, when it differs from the top.</summary>
    public Color? BottomColor { get; set; }

    public float Border { get; set; }

    public Color BorderColor { get; set; } = Color.White;

    internal override bool IsOpaque => Radius == 0 && Color.A >= 1 && (BottomColor ?? Color).A >= 1;

    protected internal override void Draw(Painter painter)
    {
        if (Color.A > 0 || BottomColor is not null)
        {
            painter.Fill(LocalRect, Radius, Color, BottomColor ?? Color);
        }

        if (Border > 0)
        {
            painter.Stroke(LocalRect, Radius, Border, BorderColor);
        }
    }
}
