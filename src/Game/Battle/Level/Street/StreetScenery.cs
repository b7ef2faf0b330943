namespace Game.Battle;

/// <summary>The sky, skyline, neighbours, pavement and road of a land, sliding past the camera at their own speeds.</summary>
public sealed class StreetScenery : Visual
{
    public const string LayerName = "Scenery";

    private const float CloudPixelsPerSecond = 6;
    private const float SkyHeight = 1000;
    private const float Width = StreetLayout.CanvasWidth;

    // Drawn beyond the edges, so that a shaking camera shows no gap.
    private const float Margin = 24;

    // A camera that moves further in one frame has jumped; the street then stays as it is and the cut is not seen.
    private const float LongestGlideStep = 12;

    private static readonly Color Shade = Color.FromRgb(0x3A2573);

    private readonly Sprite? _sky;
    private readonly Sprite? _clouds;
    private readonly Sprite?[] _strips;
    private readonly NeighbourRow _neighbours;
    private float _travelled;

    private StreetScenery(LandLook land)
    {
        var sky = $"{land.Layers}-0-sky/";
        _sky = Art.Get(sky);
        _clouds = Art.Find(sky + "clouds");
        _strips = Array.ConvertAll(StreetStrip.All, strip => strip.TileOf(land.Layers));
        _neighbours = new NeighbourRow(land);
        SortingLayer = LayerName;
    }

    public static void Build(Node field, LandLook land) => new Node("Scenery", field).Add(new StreetScenery(land));

    public override void Draw(Painter painter)
    {
        DrawSky(painter);
        DrawStrip(painter, _clouds, 0, (float)(Time.Now * CloudPixelsPerSecond % Width) + (_travelled * 0.05f));
        for (var i = 0; i < _strips.Length; i++)
        {
            var strip = StreetStrip.All[i];
            if (strip == StreetStrip.Pavement)
            {
                _neighbours.Draw(painter, _travelled);
            }

            DrawStrip(painter, _strips[i], strip.Top, _travelled * strip.Speed);
        }

        // The road darkens towards the dock, behind the skill buttons.
        const float shadeTop = 1130;
        const float shadeEnd = 1380;
        painter.Fill(new Rect(-Margin, shadeTop, Width + (2 * Margin), shadeEnd - shadeTop), 0, Shade.WithAlpha(0), Shade);
        painter.Fill(new Rect(-Margin, shadeEnd - 1, Width + (2 * Margin), StreetLayout.CanvasHeight + Margin - shadeEnd), 0, Shade, Shade);
    }

    protected override void OnLateUpdate()
    {
        var corner = StreetLayout.FromCanvas(0, 0) + new Vector2(GameCamera.GetInstance().Node.Position.X, 0);
        var step = corner.X - Node.Position.X;
        _travelled += Math.Abs(step) < LongestGlideStep ? step * StreetLayout.PixelsPerUnit : 0;
        Node.Position = corner;
    }

    // In a taller window the sky grows as a whole, so that the sun stays round.
    private void DrawSky(Painter painter)
    {
        var corner = new Vector2(-Margin, -Margin - StreetLayout.ExtraSky);
        var scale = (SkyHeight + StreetLayout.ExtraSky + (2 * Margin)) / SkyHeight;
        if (_sky != null)
        {
            painter.Draw(_sky, new Rect(corner + (_sky.Origin * scale), _sky.Size * scale), Color.White);
        }
    }

    private static void DrawStrip(Painter painter, Sprite? tile, float top, float scrolled)
    {
        if (tile == null)
        {
            return;
        }

        // Whole pixels keep the seam between two tiles closed.
        var first = -MathF.Round(scrolled + Margin - (MathF.Floor((scrolled + Margin) / Width) * Width)) + Margin;
        for (var x = first - (first > -Margin ? Width : 0); x < Width + Margin; x += Width)
        {
            painter.Draw(tile, new Rect(tile.Origin + new Vector2(x, top), tile.Size), Color.White);
        }
    }
}
