namespace Game.Battle;

/// <summary>A damage number or a word that grows out of a unit, rises to a place of its own, hovers there and fades.</summary>
public sealed class HUDIconText : HUDBase
{
    public const float LifeSeconds = FadeFrom + FadeSeconds;

    private const float GrowSeconds = 0.38f;
    private const float RiseSeconds = 0.38f;
    private const float HoverSeconds = 2;
    private const float FadeSeconds = 0.18f;
    private const float FadeFrom = GrowSeconds + RiseSeconds + HoverSeconds;
    private const float RiseHeight = 30;
    private const float CriticalTiltDegrees = -6;

    private static readonly TextStyle Plain = new() { Font = "TremorPop", Size = 46, Outline = 4.5f, OutlineColor = Ink, Rich = false };
    private static readonly TextStyle Critical =
        Plain with { Size = 78, Outline = 7, Color = Color.FromRgb(0xFF3B3B), OutlineColor = Color.White };
    private static readonly TextStyle Blocked =
        Plain with { Size = 40, Color = new Color(0.7334f, 0.353f, 0.114f), OutlineColor = Color.White };
    private static readonly TextStyle Miss = Plain with { Color = Color.FromBytes(255, 235, 4) };
    private static readonly TextStyle Absorb = Plain with { Color = Color.FromBytes(255, 158, 4) };

    private Vector2 _end;
    private float _age;

    public HUDIconText() => Order = 1;

    public HUDModelBase hudModel { get; private set; }

    public TextBlock Label { get; } = new();

    /// <summary>The box in the world that it needs from its first to its last moment.</summary>
    public Rect Place { get; private set; }

    public bool IsFading => _age >= FadeFrom;

    /// <summary>Raised when the text has faded and can be used again.</summary>
    public event Action<HUDIconText>? Ended;

    public void Refresh(in HUDModelBase model)
    {
        (hudModel, _age) = (model, 0);
        (Label.Style, Label.Text) = model switch
        {
            { hudType: HUDType.FloatMissText } => (Miss, Localization.Format("战斗闪避文字")),
            { hudType: HUDType.FloatAbsorbText } => (Absorb, Localization.Format("战斗吸收文字")),
            { IsBlocked: true } => (Blocked, Localization.Format("hud_blocked", Format(model.Damage))),
            _ => (model.IsCritical ? Critical : Plain, Format(model.Damage)),
        };
        Node.Position = model.position;
        Node.MoveToLast();
        Order = model.IsCritical ? 2 : 1;
        Show();
    }

    /// <summary>The box that it would need to end at an offset from the unit, in art pixels, without leaving the given view.</summary>
    public Rect PlaceAt(Vector2 offset, Rect view)
    {
        var size = (Label.Measure(new Vector2(float.PositiveInfinity)) + new Vector2(0, RiseHeight)) / PixelsPerUnit;
        var center = Node.Position + (new Vector2(offset.X, -offset.Y) / PixelsPerUnit);
        var room = Vector2.Max((view.Size - size) / 2, Vector2.Zero);
        return Rect.FromCenter(Vector2.Clamp(center, view.Center - room, view.Center + room), size);
    }

    public void RiseIn(Rect place)
    {
        Place = place;
        var way = (place.Center - Node.Position) * PixelsPerUnit;
        _end = new Vector2(way.X, -way.Y - (RiseHeight / 2));
    }

    /// <summary>Makes room for a newer text.</summary>
    public void GiveWay() => _age = Math.Max(_age, FadeFrom);

    public override void Draw(Painter painter)
    {
        var risen = Ease.OutQuad.At(Math.Clamp((_age - GrowSeconds) / RiseSeconds, 0, 1));
        var tilt = hudModel.IsCritical ? float.DegreesToRadians(CriticalTiltDegrees) : 0;
        painter.Transform = Matrix3x2.CreateScale(Ease.OutBack.At(Math.Min(1, _age / GrowSeconds))) * Matrix3x2.CreateRotation(tilt)
            * Matrix3x2.CreateTranslation(_end + new Vector2(0, RiseHeight * (1 - risen))) * painter.Transform;
        painter.Alpha *= Math.Clamp((LifeSeconds - _age) / FadeSeconds, 0, 1);
        painter.DrawText(Label, Rect.FromCenter(Vector2.Zero, new Vector2(1080, 200)));
    }

    protected override void OnUpdate()
    {
        _age += Time.Delta;
        if (_age >= LifeSeconds)
        {
            Hide();
            Ended?.Invoke(this);
        }
    }
}
