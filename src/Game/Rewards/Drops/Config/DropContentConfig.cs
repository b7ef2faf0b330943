namespace Game.Rewards;

/// <summary>One possible reward of a warehouse.</summary>
public sealed class DropContentConfig
{
    public int SortNumber { get; init; }

    public int Weight { get; init; }

    public DropContentItemType ItemType { get; init; }

    public int ItemID { get; init; }

    /// <summary>True when the amount is a mantissa range and a power of ten, false when it is a range of whole counts.</summary>
    public bool IsOperationData { get; init; }

    public int ItemCountMin { get; init; }

    public int ItemCountMax { get; init; }

    public float ItemCountNumberMin { get; init; }

    public float ItemCountNumberMax { get; init; }

    public int ItemCountPower { get; init; }

    public DropContentConditionType ConditionType { get; init; }

    public int ConditionParameter { get; init; }
}
