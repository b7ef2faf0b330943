/*
 * Paints the area in two lighter mixes of the activity's tint and lays its emblem over them in
 * faint, staggered rows. Show sets both from an ActivityInfo; without an emblem only the coloured
 * wall is drawn.
 */
namespace Game.Meta;

/// <summary>The stage of an event: a wall in its colour, papered with its emblem.</summary>
public sealed class EventGround : Widget
{
    private const float EmblemSize = 92;
    private const float Pitch = 190;
    private const float Faintness = 0.3f;

    private Sprite? _emblem;

    public Color Tint { get; set; }

    public string Emblem { set => _emblem = Art.Get(value); }

    public void Show(ActivityInfo info) => (Tint, Emblem) = (Color.Parse(info.Tint), info.listBg);

    protected override void Draw(Painter painter)
    {
        var area = LocalRect;
        painter.Fill(area, 0, Color.Lerp(Tint, Color.White, 0.15f), Color.Lerp(Tint, Color.White, 0.7f));
        for (var row = 0; _emblem != null && row * Pitch / 2 < area.Height; row++)
        {
            // Odd rows start half a pitch, 95, further right, and rows also lie 95 apart.
            for (var x = row % 2 * Pitch / 2; x < area.Width; x += Pitch)
            {
                var place = area.Min + new Vector2(x, row * Pitch / 2);
                painter.Draw(_emblem, new Rect(place, new Vector2(EmblemSize)), Color.White.WithAlpha(Faintness));
            }
        }
    }
}
