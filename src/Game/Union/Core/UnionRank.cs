namespace Game.Union;

/// <summary>A member of the union.</summary>
public sealed class UnionRank : ServerRank
{
    public UnionJob Job { get; set; }

    /// <summary>When they were last seen, in UTC seconds.</summary>
    public long LastTime { get; set; }
}
