namespace Game.Battle;

/// <summary>Something the battle draws over its units, in art pixels around its node.</summary>
public abstract class HUDBase : Visual
{
    public const string LayerName = "HUD";

    protected static readonly Color Ink = Color.FromRgb(0x35204F);

    private Tween? _countdown;
    private bool _isDragged;

    protected HUDBase() => SortingLayer = LayerName;

    /// <summary>Whether it has something to show; while it is dragged it stays out of sight all the same.</summary>
    public bool IsShowing { get; private set; } = true;

    /// <summary>Whether one of its buttons has been tapped.</summary>
    public bool HadClicked { get; private set; }

    public void Show()
    {
        IsShowing = true;
        Node.Active = !_isDragged;
    }

    public void Hide()
    {
        IsShowing = Node.Active = false;
        _countdown?.Kill();
    }

    /// <summary>Hides it after so many seconds, counted afresh at each call.</summary>
    public void StartHideCountdown(float seconds)
    {
        _countdown?.Kill();
        _countdown = Tween.Timer(seconds, Hide).OwnedBy(Scope);
    }

    public void OnClick() => HadClicked = true;

    public void OnDrag()
    {
        _isDragged = true;
        Node.Active = false;
    }

    public void OnEndDrag()
    {
        _isDragged = false;
        Node.Active = IsShowing;
    }

    /// <summary>Amounts without a unit letter are shown whole, unless nothing would be left of them.</summary>
    protected static string Format(OperationData amount) =>
        amount.Exponent == 0 && amount >= OperationData.One ? amount.ToString(0) : amount.ToString();
}
