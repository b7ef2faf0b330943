namespace Game.Guides;

/// <summary>Darkens the screen except for one rectangle.</summary>
public sealed class Spotlight : Widget
{
    private static readonly Color Dark = Color.FromRgb(0x241544) with { A = 0.7f };

    /// <summary>In the coordinates of the canvas; an empty one leaves all dark.</summary>
    public Rect Hole { get; set; }

    protected override void Draw(Painter painter)
    {
        var (all, corner) = (LocalRect, ToLocal(Hole.Min));
        var hole = Hole with { X = corner.X, Y = corner.Y };
        Shade(painter, all with { Height = hole.Y - all.Y });
        Shade(painter, all with { Y = hole.MaxY, Height = all.MaxY - hole.MaxY });
        Shade(painter, hole with { X = all.X, Width = hole.X - all.X });
        Shade(painter, hole with { X = hole.MaxX, Width = all.MaxX - hole.MaxX });
    }

    private static void Shade(Painter painter, Rect area)
    {
        if (area is { Width: > 0, Height: > 0 })
        {
            painter.Fill(area, 0, Dark, Dark);
        }
    }
}
