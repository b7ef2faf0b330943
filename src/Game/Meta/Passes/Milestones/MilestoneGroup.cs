namespace Game.Meta;

/// <summary>A run of milestones, from reward row <c>Id1</c> to <c>Id2</c>, whose paid track is one product.</summary>
public abstract record MilestoneGroup
{
    [Field("ID")]
    public int Id { get; init; }

    /// <summary>The floor that opens the group's sheet.</summary>
    [Field("OpenFloor")]
    public int OpenFloor { get; init; }

    [Field("ID1")]
    public int Id1 { get; init; }

    [Field("ID2")]
    public int Id2 { get; init; }

    [Field("ProductID")]
    public string ProductId { get; init; } = "";

    [Field("BookmarkKey")]
    public string MarkKey { get; init; } = "";

    /// <summary>What a tap on the locked sheet says.</summary>
    [Field("UnlockKey")]
    public string UnlockKey { get; init; } = "";
}
