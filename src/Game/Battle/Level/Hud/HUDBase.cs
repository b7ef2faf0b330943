namespace Game.Battle;

/// <summary>Something the battle draws over its units, in art pixels around its node.</summary>
public abstract class HUDBase : Visual
{
    public const string LayerName = "HUD";

    protected static readonly Color Ink = Color.FromRgb(0x35204F);

    protected HUDBase() => SortingLayer = LayerName;

    public bool IsShowing => Node.Active;

    public void Show() => Node.Active = true;

    public void Hide() => Node.Active = false;

    /// <summary>Amounts without a unit letter are shown whole, unless nothing would be left of them.</summary>
    protected static string Format(OperationData amount) =>
        amount.Exponent == 0 && amount >= OperationData.One ? amount.ToString(0) : amount.ToString();
}
