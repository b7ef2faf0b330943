namespace Game.Rewards;

/// <summary>One reward: a kind, an id within that kind and an amount.</summary>
public sealed class DropResultItem
{
    public DropResultItem()
    {
    }

    public DropResultItem(DropContentItemType type, int id, long count)
    {
        Type = type;
        ID = id;
        Count = count;
    }

    public DropResultItem(DropContentItemType type, int id, OperationData amount)
    {
        Type = type;
        ID = id;
        IsOperationCount = true;
        OperationCount = amount;
    }

    public DropContentItemType Type { get; set; }

    public int ID { get; set; }

    /// <summary>The concrete rewards that a random or pooled reward turned into while it was granted.</summary>
    public List<DropResultItem> Items { get; set; } = [];

    /// <summary>True when the amount is <see cref="OperationCount"/>, false when it is <see cref="Count"/>.</summary>
    public bool IsOperationCount { get; set; }

    public OperationData OperationCount { get; set; } = OperationData.Zero;

    public long Count { get; set; }

    /// <summary>Whether a granted role is announced with its pop-up.</summary>
    public bool Type_Role_Notify_Obtained { get; set; } = true;

    /// <summary>The amount as a big number, whichever way it is stored.</summary>
    public OperationData Amount => IsOperationCount ? OperationCount : (OperationData)Count;

    /// <summary>The count for stores that keep 32 bits; a larger reward is clamped rather than wrapped.</summary>
    public int Count32 => (int)Math.Clamp(Count, int.MinValue, int.MaxValue);

    /// <summary>For tables and saves that name a currency or a prop by its id alone.</summary>
    public static DropResultItem OfID(int id, long count) =>
        new(CurrencyHelper.IsCurrency(id) ? DropContentItemType.Currency : DropContentItemType.Item, id, count);

    /// <summary>A copy that shares the list of sub-items with its source.</summary>
    public static DropResultItem Copy(DropResultItem item) => (DropResultItem)item.MemberwiseClone();

    public bool Contains(int id) => Get(id) != null;

    public DropResultItem? Get(int id) => Items.Find(item => item.ID == id);
}
