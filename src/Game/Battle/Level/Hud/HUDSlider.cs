using System.Globalization;

namespace Game.Battle;

/// <summary>A bar whose fill jumps to a new value while a white trail catches up, which shows what was just lost.</summary>
public sealed class HUDSlider(Vector2 size, string fillSprite)
{
    public const float TrailSeconds = 0.38f;

    private const float Empty = 0.0001f;
    private const float TrackHeight = 40;
    private const float Rim = 5;

    private readonly Sprite? _track = Art.Get("ui-track");
    private readonly Sprite? _fill = Art.Get(fillSprite);
    private float _trailFrom = 1;
    private float _trailTime = TrailSeconds;

    public Rect Area { get; } = new(-size.X / 2, -size.Y, size.X, size.Y);

    /// <summary>Says how full the bar is, if it is given one.</summary>
    public TextBlock? Text { get; init; }

    /// <summary>The total that the text counts towards; 0 for a percentage.</summary>
    public int TotleNum
    {
        get;
        set
        {
            field = value;
            SetProgress(Value);
        }
    }

    public float Value
    {
        get;
        set
        {
            // A gain leaves a running trail alone, or regeneration would keep it from ever catching up.
            if (value < field)
            {
                (_trailFrom, _trailTime) = (Trail, 0);
            }

            field = Math.Clamp(value, 0, 1);
            SetProgress(field);
        }
    } = 1;

    public float Trail => _trailTime >= TrailSeconds
        ? Value
        : Math.Max(Value, float.Lerp(_trailFrom, Value, Ease.InExpo.At(_trailTime / TrailSeconds)));

    /// <summary>Empty, and the trail has caught up.</summary>
    public bool IsDrained => Trail < Empty;

    public void Update(float seconds) => _trailTime += seconds;

    public void Draw(Painter painter)
    {
        if (_track == null || _fill == null)
        {
            return;
        }

        var corner = Area.Height / TrackHeight;
        var inside = Area.Inflate(-Rim * corner);
        painter.DrawSliced(_track, Area, corner, Color.White);
        if (Trail > Value)
        {
            painter.Fill(Share(inside, Trail), inside.Height / 2, Color.White, Color.White);
        }

        if (Value >= Empty)
        {
            painter.DrawSliced(_fill, Share(inside, Value), corner, Color.White);
        }

        if (Text != null)
        {
            painter.DrawText(Text, Area);
        }
    }

    private void SetProgress(float progress) => Text?.Text = TotleNum != 0
        ? $"{(int)(progress * TotleNum)}/{TotleNum}"
        : string.Create(CultureInfo.InvariantCulture, $"{(int)(progress * 1000) / 10f}%");

    // The last sliver of health stays a visible dot.
    private static Rect Share(Rect full, float share) => full with { Width = Math.Max(full.Height * 0.6f, full.Width * share) };
}
