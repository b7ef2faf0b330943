namespace Game.Battle;

/// <summary>A damage number or a word that grows out of a unit, rises to a place of its own, hovers there and fades.</summary>
public sealed class HUDIconText : HUDBase
{
    private const float CriticalTiltDegrees = -6;

    private static readonly TextStyle Plain = new() { Font = "TremorPop", Size = 46, Outline = 4.5f, OutlineColor = Ink, Rich = false };
    private static readonly TextStyle Critical =
        Plain with { Size = 78, Outline = 7, Color = Color.FromRgb(0xFF3B3B), OutlineColor = Color.White };
    private static readonly TextStyle Blocked =
        Plain with { Size = 40, Color = new Color(0.7334f, 0.353f, 0.114f), OutlineColor = Color.White };
    private static readonly TextStyle Miss = Plain with { Color = Color.FromBytes(255, 235, 4) };
    private static readonly TextStyle Absorb = Plain with { Color = Color.FromBytes(255, 158, 4) };

    private readonly Vector2[] _end = new Vector2[1];
    private readonly Action _finish;
    private PopOutAndFadeAway _life = null!;
    private RasingCurveRandomEnd _rise = null!;

    public HUDIconText() => (Order, _finish) = (1, Finish);

    public HUDModelBase hudModel { get; private set; }

    public TextBlock Label { get; } = new();

    /// <summary>The box in the world in which it hovers.</summary>
    public Rect Place { get; private set; }

    /// <summary>The box in the world that it takes up just now, once full-grown.</summary>
    public Rect Box => Rect.FromCenter(Node.Position, Place.Size);

    public bool IsFading => _life.IsFading || !_life.IsPlaying;

    // It moves on a node of its own, within the one that marks the unit.
    private Node Anchor => Node.Parent!;

    /// <summary>Raised when the text has faded and can be used again.</summary>
    public event Action<HUDIconText>? Ended;

    public void Refresh(in HUDModelBase model)
    {
        hudModel = model;
        (Label.Style, Label.Text) = model switch
        {
            { hudType: HUDType.FloatMissText } => (Miss, Localization.Format("战斗闪避文字")),
            { hudType: HUDType.FloatAbsorbText } => (Absorb, Localization.Format("战斗吸收文字")),
            { IsBlocked: true } => (Blocked, Localization.Format("hud_blocked", Format(model.Damage))),
            _ => (model.IsCritical ? Critical : Plain, Format(model.Damage)),
        };
        Anchor.Position = model.position;
        Anchor.MoveToLast();
        Order = model.IsCritical ? 2 : 1;
        Show();
    }

    /// <summary>The box that it would need to end at an offset from the unit, in art pixels, without leaving the given view.</summary>
    public Rect PlaceAt(Vector2 offset, Rect view)
    {
        var size = Label.Measure(new Vector2(float.PositiveInfinity)) / PixelsPerUnit;
        var center = Anchor.Position + (new Vector2(offset.X, -offset.Y) / PixelsPerUnit);
        var room = Vector2.Max((view.Size - size) / 2, Vector2.Zero);
        return Rect.FromCenter(Vector2.Clamp(center, view.Center - room, view.Center + room), size);
    }

    public void StartAt(Rect place) => Anchor.Position = place.Center;

    public void RiseTo(Rect place)
    {
        Place = place;
        _end[0] = place.Center - Anchor.Position;
        _life.StartTween(_finish);
        _rise.StartTween(_life.PopOutTime);
    }

    /// <summary>Makes room for a newer text.</summary>
    public void GiveWay() => _life.FadeAway();

    public override void Draw(Painter painter)
    {
        var tilt = hudModel.IsCritical ? float.DegreesToRadians(CriticalTiltDegrees) : 0;
        painter.Transform = Matrix3x2.CreateRotation(tilt) * painter.Transform;
        painter.DrawText(Label, Rect.FromCenter(Vector2.Zero, new Vector2(1080, 200)));
    }

    protected override void OnCreate() =>
        (_life, _rise) = (Node.Add<PopOutAndFadeAway>(), Node.Add(new RasingCurveRandomEnd { EndPoses = _end }));

    private void Finish()
    {
        Hide();
        Ended?.Invoke(this);
    }
}
