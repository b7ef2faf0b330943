namespace Game.Rewards;

/// <summary>A group of contents that are rolled together.</summary>
public sealed class DropWarehouseConfig
{
    public int SortNumber { get; init; }

    public DropWarehouseType Type { get; init; }

    public int Weight { get; init; }

    public float Random { get; init; }

    public int ContentID { get; init; }

    public int ContentCountMin { get; init; }

    public int ContentCountMax { get; init; }

    public bool IsContentRepeat { get; init; }

    /// <summary>By sort number, in file order: the weighted pick walks them in that order.</summary>
    public OrderedDictionary<int, DropContentConfig> ContentDetails { get; } = [];
}
