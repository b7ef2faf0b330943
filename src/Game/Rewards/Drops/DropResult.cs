namespace Game.Rewards;

/// <summary>The rewards of one roll or grant, in grant order.</summary>
public sealed class DropResult
{
    public DropResult()
    {
    }

    public DropResult(IEnumerable<DropResultItem> items) => Items.AddRange(items);

    public List<DropResultItem> Items { get; set; } = [];
}
