/*
 * Draws a unit's health bar and keeps it current. SetContent hands the new share to the slider and
 * shows the bar; OnUpdate then moves the slider's trail on and hides the bar once it has drained.
 * Box gives the same rectangle in world units, so that HUDManager can pass it on with the floating
 * texts.
 */
namespace Game.Battle;

/// <summary>The health bar over a unit; a boss's is larger and shows the number.</summary>
public sealed class HUDHealthPoint : HUDBase
{
    private const float GapAboveHead = 12;

    private readonly TextBlock? _number;

    public HUDHealthPoint(BaseSprite unit)
    {
        if (unit is MonsterSprite { IsBoss: true })
        {
            Slider = new HUDSlider(new Vector2(320, 44), "ui-fill-boss");
            _number = new TextBlock { Style = new TextStyle { Size = 28, Outline = 3, OutlineColor = Ink } };
        }
        else
        {
            Slider = unit is RoleSprite ? new(new Vector2(228, 32), "ui-fill-hp") : new(new Vector2(104, 20), "ui-fill-foe");
        }
    }

    public HUDSlider Slider { get; }

    public string Text => _number?.Text ?? "";

    /// <summary>The box in the world that the bar takes up.</summary>
    public Rect Box
    {
        get
        {
            // Mirrors the shift in Draw, but with Y pointing up: a boss's bar, 44 high, has its
            // centre 12 + 22 = 34 art pixels above the node.
            var size = Slider.Area.Size / PixelsPerUnit;
            return Rect.FromCenter(Node.Position + new Vector2(0, (GapAboveHead / PixelsPerUnit) + (size.Y / 2)), size);
        }
    }

    public void SetContent(float progress, OperationData currentHp)
    {
        Slider.Value = progress;
        _number?.Text = Format(OperationData.Max(currentHp, OperationData.Zero));
        Show();
    }

    public override void Draw(Painter painter)
    {
        painter.Transform = Matrix3x2.CreateTranslation(0, -GapAboveHead) * painter.Transform;
        Slider.Draw(painter);
        if (_number != null)
        {
            painter.DrawText(_number, Slider.Area);
        }
    }

    protected override void OnUpdate()
    {
        Slider.Update(Time.Delta);
        // At zero health the bar stays up until the trail has run out, so the last loss is still
        // seen.
        if (Slider.IsDrained)
        {
            Hide();
        }
    }
}
