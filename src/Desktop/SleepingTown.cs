/*
 * Paints one side area beside the picture, from back to front: sky, street strips, then the rim
 * along the picture's edge. Session hands Paint to the Screen.
 */
namespace Desktop;

/// <summary>The dim skyline beside the picture in a wide window.</summary>
internal static class SleepingTown
{
    private const string NightLand = "land3";
    private const float RoadHeight = 306;
    private const float RimWidth = 14;

    private static readonly Color Sky = Color.FromRgb(0x4A3390);
    private static readonly Color Shade = Color.FromRgb(0x7A66B8);
    private static readonly Color Rim = Color.FromRgb(0x1E1238);

    /// <summary>
    /// In the order of StreetStrip.All, so that one index serves both in Paint.
    /// </summary>
    private static readonly Sprite?[] Tiles = Array.ConvertAll(StreetStrip.All, strip => strip.TileOf(NightLand));

    public static void Paint(Painter painter, Rect side)
    {
        // Both sides continue one street, whose tiles meet at the picture's edges.
        var start = MathF.Floor(side.X / Screen.DesignWidth) * Screen.DesignWidth;
        var road = Rect.FromCorners(new Vector2(start, side.MaxY - RoadHeight), side.Max);
        painter.Fill(side with { Height = road.Y }, 0, Session.Plum, Sky);
        for (var i = 0; i < Tiles.Length; i++)
        {
            StreetStrip.All[i].DrawStill(painter, Tiles[i], road, 1, Shade);
        }

        painter.Fill(side with { X = side.X < 0 ? -RimWidth : side.X, Width = RimWidth }, 0, Rim, Rim);
    }
}
