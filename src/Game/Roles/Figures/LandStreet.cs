namespace Game.Roles;

/// <summary>The street of any land at any size, as the ground of a card or a scene. Whoever holds it cuts off what sticks out.</summary>
public sealed class LandStreet : Widget
{
    private const float Kerb = 6;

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
            _layers = Array.ConvertAll(StreetStrip.Town, strip => strip.TileOf(look.Layers));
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
        var road = area with { Y = area.MaxY - Road, Height = Road };
        var skySize = _sky.Size * Math.Max(area.Width / _sky.Size.X, (area.Height - Road) / _sky.Size.Y);
        painter.Draw(_sky, new Rect(new Vector2(area.Min.X, road.Y - skySize.Y), skySize), Color.White);
        for (var i = 0; i < _layers.Length; i++)
        {
            StreetStrip.Town[i].DrawStill(painter, _layers[i], road, Zoom, Color.White);
        }

        painter.Fill(road, 0, _road.Top, _road.Bottom);
        painter.Fill(road with { Height = Kerb }, 0, _road.Bottom, _road.Bottom);
    }
}
