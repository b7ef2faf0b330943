namespace Game.Rewards;

/// <summary>Everything one drop id can give.</summary>
public sealed class DropItemConfig
{
    public int ID { get; init; }

    /// <summary>By sort number, in file order: the weighted pick walks them in that order.</summary>
    public OrderedDictionary<int, DropWarehouseConfig> Warehouses { get; } = [];
}
