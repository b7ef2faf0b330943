namespace Protocol;

/// <summary>A role or an item with its level and stars.</summary>
public sealed class ItemData
{
    public long ItemId { get; set; }
    public long PropLevel { get; set; }
    public long StarLevel { get; set; }
}
