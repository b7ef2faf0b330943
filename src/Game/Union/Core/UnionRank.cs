namespace Game.Union;

/// <summary>A member of the union, an applicant, or a row of the boss ranking.</summary>
public sealed class UnionRank : ServerRank
{
    /// <summary>Of an application.</summary>
    public string Id { get; set; } = "";

    public UnionJob Job { get; set; }
    public long LastTime { get; set; }
    public long Shield { get; set; }

    public override string GetInfo() => $"<sprite name=icon-shield> {Shield}";
}
