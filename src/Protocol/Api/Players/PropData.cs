namespace Protocol;

/// <summary>A prop with its level; ordered by id, then by level.</summary>
public sealed class PropData : IComparable<PropData>
{
    public long PropId { get; set; }
    public long PropLevel { get; set; }

    public int CompareTo(PropData? other) => other is null ? 1 : (PropId, PropLevel).CompareTo((other.PropId, other.PropLevel));
}
