namespace Game.Battle;

/// <summary>One repeating layer of a land: where it begins on the canvas, and how fast it passes compared with the road.</summary>
public sealed record StreetStrip(string Name, float Top, float Speed)
{
    public static readonly StreetStrip Pavement = new("3-near", 610, 0.8f);
    public static readonly StreetStrip Road = new("4-road", 962, 1);

    /// <summary>Everything between the sky and the road, from back to front.</summary>
    public static readonly StreetStrip[] Town = [new("1-far", 395, 0.15f), new("2-mid", 428, 0.4f), Pavement];

    public static readonly StreetStrip[] All = [.. Town, Road];

    public Sprite? TileOf(string landLayers) => Art.Get($"{landLayers}-{Name}");

    /// <summary>Repeats a tile along a road that stands still, at this layer's height above it.</summary>
    public void DrawStill(Painter painter, Sprite? tile, Rect road, float zoom, Color tint)
    {
        var top = road.Y - (Road.Top - Top) * zoom;

        // Neighbours overlap by a pixel, which keeps the seam closed.
        for (var x = road.X; tile != null && x < road.MaxX; x += tile.Size.X * zoom - 1)
        {
            painter.Draw(tile, new Rect(new Vector2(x, top), tile.Size * zoom), tint);
        }
    }
}
