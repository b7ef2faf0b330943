namespace Game.Modes.Fishing;

/// <summary>Draws the rod, bent by its load, and the line from its tip over the bobber to the hook. Points are from the top left.</summary>
public sealed class Fishingrod : Widget
{
    private const int Segments = 14;
    private const float SegmentLength = 30;
    private const float Outline = 9;
    private const float LineWidth = 4;

    private readonly Vector2[] _joints = new Vector2[Segments + 1];
    private readonly Color _ink = Theme.ColorOf("ink");

    public Color Color { get; set; } = Color.White;

    public Color LineColor { get; set; } = Color.White;

    /// <summary>False once the line has snapped.</summary>
    public bool HasLine { get; set; } = true;

    public Vector2 Bobber { get; set; }

    public Vector2 Hook { get; set; }

    /// <summary>How far the line hangs through.</summary>
    public float Slack { get; set; }

    public Vector2 Tip => _joints[^1];

    /// <summary>Angles are degrees clockwise from the right; the bend is what the tip adds to the grip's.</summary>
    public void Pose(Vector2 grip, float angle, float bend)
    {
        _joints[0] = grip;
        for (var index = 1; index <= Segments; index++)
        {
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(angle + (bend * index * index / (Segments * Segments))));
            _joints[index] = _joints[index - 1] + (new Vector2(cos, sin) * SegmentLength);
        }
    }

    protected override void Draw(Painter painter)
    {
        if (HasLine)
        {
            DrawLine(painter);
        }

        DrawPole(painter, Outline, _ink);
        DrawPole(painter, 0, Color);
    }

    private Vector2 LineAt(float step) =>
        Vector2.Lerp(Tip, Bobber, step / Segments) + new Vector2(0, Slack * MathF.Sin(step / Segments * MathF.PI));

    private void DrawLine(Painter painter)
    {
        for (var index = 0; index < Segments; index++)
        {
            Stroke(painter, LineAt(index), LineAt(index + 1), LineWidth, LineColor);
        }

        Stroke(painter, Bobber, Hook, LineWidth, LineColor);
    }

    private void DrawPole(Painter painter, float outline, Color color)
    {
        for (var index = 0; index < Segments; index++)
        {
            Stroke(painter, _joints[index], _joints[index + 1], Segments + 5 - index + outline, color);
        }
    }

    private void Stroke(Painter painter, Vector2 from, Vector2 to, float width, Color color)
    {
        var (outer, way) = (painter.Transform, to - from);
        painter.Transform = Matrix3x2.CreateRotation(MathF.Atan2(way.Y, way.X)) * Matrix3x2.CreateTranslation(LocalRect.Min + from) * outer;
        painter.Fill(new Rect(-width / 2, -width / 2, way.Length() + width, width), width / 2, color, color);
        painter.Transform = outer;
    }
}
