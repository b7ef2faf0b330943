namespace Game.Union;

/// <summary>Somebody who has applied to the union.</summary>
public sealed class UnionApplyForRank : StageRank
{
    /// <summary>Of the application.</summary>
    public string Id { get; set; } = "";

    public long LastTime { get; set; }
}
