namespace Game.Rewards;

/// <summary>A grid of item cards, for any short list of rewards.</summary>
public sealed class ItemCards : Grid
{
    public ItemCards()
    {
        Cell = new Vector2(128);
        Gap = new Vector2(12);
        Justify = Align.Center;
        Cards = new Repeater<ItemCardComponents>(this);
    }

    public Repeater<ItemCardComponents> Cards { get; }

    /// <summary>What the rows after the first add to the height, for a frame that makes room for them.</summary>
    public float ExtraHeight => Math.Max(0, Cards.Count - 1) / Math.Max(1, Columns) * (Cell + Gap).Y;

    /// <summary>Shows what a drop may give, without granting it.</summary>
    public void ShowDrop(int dropId) => Show(DropSystem.GetInstance().GetPossibleDrop(dropId).Items);

    public void Show(IReadOnlyList<DropResultItem> items) => Cards.Show(items, static (card, item) => card.Root.Show(item));

    public void Show(IReadOnlyList<RewardLook> looks) => Cards.Show(looks, static (card, look) => card.Root.Show(look));
}
