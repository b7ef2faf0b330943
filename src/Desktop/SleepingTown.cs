namespace Desktop;

/// <summary>The dim skyline beside the picture in a wide window.</summary>
internal static class SleepingTown
{
    private const float TileWidth = 1080;
    private const float RoadHeight = 306;
    private const float RimWidth = 14;

    private static readonly Color Sky = Color.FromRgb(0x4A3390);
    private static readonly Color Shade = Color.FromRgb(0x7A66B8);
    private static readonly Color Rim = Color.FromRgb(0x1E1238);

    // How far above the road each layer begins, as in the street itself.
    private static readonly (string Sprite, float Rise)[] Layers =
        [("land3-1-far", 567), ("land3-2-mid", 534), ("land3-3-near", 352), ("land3-4-road", 0)];

    public static void Paint(Painter painter, Rect side)
    {
        var road = side.MaxY - RoadHeight;
        painter.Fill(side with { Height = road }, 0, Session.Plum, Sky);
        foreach (var (name, rise) in Layers)
        {
            if (Art.Get(name) is not { } sprite)
            {
                continue;
            }

            for (var x = MathF.Floor(side.X / TileWidth) * TileWidth; x < side.MaxX; x += TileWidth)
            {
                painter.Draw(sprite, new Rect(new Vector2(x, road - rise), sprite.Size), Shade);
            }
        }

        painter.Fill(side with { X = side.X < 0 ? -RimWidth : side.X, Width = RimWidth }, 0, Rim, Rim);
    }
}
