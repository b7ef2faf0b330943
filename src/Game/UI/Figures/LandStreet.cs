/// <summary>The street of any land at any size, as the ground of a card or a scene. Whoever holds it cuts off what sticks out.</summary>
public sealed class LandStreet : Widget
{
    private const float Kerb = 6;

    // Each layer with the height of its upper edge above the road, in art pixels.
    private static readonly (string Name, float Rise)[] Layers = [("1-far", 567), ("2-mid", 534), ("3-near", 352)];

    private Sprite? _sky;
    private Sprite?[] _layers = [];
    private (Color Top, Color Bottom) _road;

    /// <summary>The land's id; one without a look shows the first.</summary>
    public int Land
    {
        get;
        set
        {
            field = value;
            var look = Rows<LandLook>.Find(value) ?? Rows<LandLook>.All[0];
            _sky = Art.Get($"{look.Layers}-0-sky");
            _layers = Array.ConvertAll(Layers, layer => Art.Get($"{look.Layers}-{layer.Name}"));
            _road = (Color.Parse(look.RoadTop), Color.Parse(look.RoadBottom));
        }
    }

    /// <summary>The scale of the town.</summary>
    public float Zoom { get; set; } = 1;

    /// <summary>The height of the road at the lower edge.</summary>
    public float Road { get; set; }

    protected override void Draw(Painter painter)
    {
        if (_sky == null)
        {
            return;
        }

        var area = LocalRect;
        var roadTop = area.MaxY - Road;
        var skySize = _sky.Size * Math.Max(area.Width / _sky.Size.X, (area.Height - Road) / _sky.Size.Y);
        painter.Draw(_sky, new Rect(new Vector2(area.Min.X, roadTop - skySize.Y), skySize), Color.White);
        for (var i = 0; i < _layers.Length; i++)
        {
            DrawTiles(painter, _layers[i], roadTop - Layers[i].Rise * Zoom);
        }

        painter.Fill(new Rect(area.Min.X, roadTop, area.Width, Road), 0, _road.Top, _road.Bottom);
        painter.Fill(new Rect(area.Min.X, roadTop, area.Width, Kerb), 0, _road.Bottom, _road.Bottom);
    }

    private void DrawTiles(Painter painter, Sprite? tile, float top)
    {
        // Neighbours overlap by a pixel, which keeps the seam closed.
        for (var x = LocalRect.Min.X; tile != null && x < LocalRect.MaxX; x += tile.Size.X * Zoom - 1)
        {
            painter.Draw(tile, new Rect(new Vector2(x, top), tile.Size * Zoom), Color.White);
        }
    }
}
