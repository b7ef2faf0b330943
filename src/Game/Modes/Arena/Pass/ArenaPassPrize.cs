/// <summary>One reward of the arena pass; while it waits, it glows and a tap takes it.</summary>
public sealed class ArenaPassPrize : Widget
{
    private Action? _claim;

    private ArenaPassPrizeComponents Parts => field ??= ArenaPassPrizeComponents.Bind(this);

    /// <param name="item">What it is.</param>
    /// <param name="claim">Null while it cannot be taken.</param>
    public ItemCard Show(DropResultItem item, Action? claim)
    {
        _claim = claim;
        Parts.Card.Show(item);
        Parts.Card.OpensTips = claim == null;
        Parts.Glow.Active = Parts.Dot.ActiveValue = claim != null;
        return Parts.Card;
    }

    protected override void OnBuilt() => Parts.Card.Clicked.Add(() => _claim?.Invoke());
}
