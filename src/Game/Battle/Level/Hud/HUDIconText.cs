namespace Game.Battle;

/// <summary>A damage number or a word that pops out of a unit, leaps up and fades.</summary>
public sealed class HUDIconText : HUDBase
{
    public const float LifeSeconds = HoldSeconds + FadeSeconds;

    private const float PopSeconds = 0.12f;
    private const float PopFrom = 1.3f;
    private const float CriticalPopFrom = 1.6f;
    private const float CriticalTiltDegrees = -8;
    private const float LeapSeconds = 0.38f;
    private const float HoldSeconds = 0.6f;
    private const float FadeSeconds = 0.18f;

    private static readonly TextStyle Plain = new() { Font = "TremorPop", Size = 52, Outline = 5, OutlineColor = Ink, Rich = false };
    private static readonly TextStyle Critical =
        Plain with { Size = 84, Outline = 7, Color = Color.FromRgb(0xFF3B3B), OutlineColor = Color.White };
    private static readonly TextStyle Blocked =
        Plain with { Size = 44, Color = new Color(0.7334f, 0.353f, 0.114f), OutlineColor = Color.White };
    private static readonly TextStyle Miss = Plain with { Size = 46, Color = Color.FromBytes(255, 235, 4) };
    private static readonly TextStyle Absorb = Plain with { Size = 46, Color = Color.FromBytes(255, 158, 4) };
    private static readonly Rect Room = Rect.FromCenter(Vector2.Zero, new Vector2(1080, 200));

    private Vector2 _leap;
    private float _age;
    private float _sincePop;

    public HUDIconText() => Order = 1;

    public HUDModelBase hudModel { get; private set; }

    public TextBlock Label { get; } = new();

    /// <summary>Raised when the text has faded and can be used again.</summary>
    public event Action<HUDIconText>? Ended;

    /// <summary>Starts afresh; <paramref name="leap"/> is the way it goes, in art pixels.</summary>
    public void Refresh(in HUDModelBase model, Vector2 leap)
    {
        (_leap, _age) = (leap, 0);
        Node.Position = model.position;
        Node.MoveToLast();
        Order = model.IsCritical ? 2 : 1;
        Say(model);
        Show();
    }

    public void AddDamage(OperationData damage)
    {
        _age = Math.Min(_age, LeapSeconds);
        Say(hudModel with { Damage = hudModel.Damage + damage });
    }

    public override void Draw(Painter painter)
    {
        var leapt = Ease.OutCubic.At(Math.Min(1, _age / LeapSeconds));
        var scale = float.Lerp(hudModel.IsCritical ? CriticalPopFrom : PopFrom, 1, Ease.OutQuad.At(Math.Min(1, _sincePop / PopSeconds)));
        var tilt = hudModel.IsCritical ? float.DegreesToRadians(CriticalTiltDegrees) : 0;
        painter.Transform = Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(tilt)
            * Matrix3x2.CreateTranslation(_leap * leapt) * painter.Transform;
        painter.Alpha *= Math.Clamp((LifeSeconds - _age) / FadeSeconds, 0, 1);
        painter.DrawText(Label, Room);
    }

    protected override void OnUpdate()
    {
        _age += Time.Delta;
        _sincePop += Time.Delta;
        if (_age >= LifeSeconds)
        {
            Hide();
            Ended?.Invoke(this);
        }
    }

    private void Say(in HUDModelBase model)
    {
        (hudModel, _sincePop) = (model, 0);
        (Label.Style, Label.Text) = model switch
        {
            { hudType: HUDType.FloatMissText } => (Miss, Localization.Format("战斗闪避文字")),
            { hudType: HUDType.FloatAbsorbText } => (Absorb, Localization.Format("战斗吸收文字")),
            { IsBlocked: true } => (Blocked, Localization.Format("hud_blocked", Format(model.Damage))),
            _ => (model.IsCritical ? Critical : Plain, Format(model.Damage)),
        };
    }
}
