using static Game.Config.GameConstants;

namespace Game.Events.Sheep;

/// <summary>One card on screen, on its block or in the tray.</summary>
public sealed class SheepCard
{
    private static readonly Color Shade = new(0.66f, 0.64f, 0.76f, 1);

    private readonly SheepCardManagerComponents.Card _parts;
    private readonly float _heapScale;

    public SheepCard(SheepCardManagerComponents.Card parts, int tableId, RTSSheepCard? cardData, float heapScale)
    {
        (_parts, this.tableId, this.cardData, _heapScale) = (parts, tableId, cardData, heapScale);
        parts.Root.KillTweens();
        (parts.Root.Active, parts.Root.LocalPosition) = (true, Vector2.Zero);
        parts.Face.Show(Rows<SheepCardKind>.Get(tableId).Res);
        SetScale(cardData == null);
        SetDark(false);
    }

    public int tableId { get; }

    /// <summary>The saved card while it lies on the heap; null in the tray.</summary>
    public RTSSheepCard? cardData { get; private set; }

    public void OnSelect()
    {
        cardData = null;
        SetDark(false);
        SetScale(isInTray: true);
        _parts.Root.MoveToLast();
    }

    public void OnRevoke(RTSSheepCard card)
    {
        cardData = card;
        SetScale(isInTray: false);
    }

    public void SetDark(bool isDark)
    {
        _parts.Root.Name = cardData == null ? "TrayCard" : $"Card{cardData.BlockIndex}";
        _parts.Root.Color = _parts.Face.Color = isDark ? Shade : Color.White;
    }

    /// <summary>Goes to its place on the heap or in the tray, above the cards that went before it.</summary>
    public void MoveTo(Vector2 place, float seconds) =>
        _parts.Root.TweenLocalPosition(place, seconds).WithEase(Ease.OutCubic).Unscaled();

    public void MoveToFront() => _parts.Root.MoveToLast();

    public void Vanish(float seconds) =>
        _parts.Root.TweenScale(0, seconds).WithEase(Ease.InCubic).Unscaled().OnComplete(() => _parts.Root.Active = false);

    private void SetScale(bool isInTray)
    {
        var body = isInTray ? SHEEP_CARD_SELECT_SCALE_BG : _heapScale;
        _parts.Root.SetScale(body);
        _parts.Face.SetScale(isInTray ? SHEEP_CARD_SELECT_SCALE_ICON / body : 1);
    }
}
