namespace Game.Modes.Arena;

/// <summary>One reward of the arena pass; while it waits, it glows and a tap takes it.</summary>
public sealed class ArenaPassPrize : Widget
{
    private Action? _claim;

    private ArenaPassPrizeComponents Parts => field ??= ArenaPassPrizeComponents.Bind(this);

    /// <param name="item">What it is.</param>
    /// <param name="claim">Null while it cannot be taken.</param>
    /// <param name="needsGold">It gets a small padlock, and stays in sight.</param>
    public ItemCard Show(DropResultItem item, Action? claim, bool needsGold)
    {
        _claim = claim;
        Parts.Padlock.Active = needsGold;
        Parts.Card.Show(item);
        Parts.Card.OpensTips = claim == null;
        Parts.Glow.Active = Parts.Dot.ActiveValue = claim != null;
        return Parts.Card;
    }

    /// <summary>Lets the padlock burst off, once the reward has been bought.</summary>
    public void PlayUnlock() => Parts.Padlock.BurstOff(Parts.Sparkle);

    protected override void OnBuilt() => Parts.Card.Clicked.Add(() => _claim?.Invoke());
}
