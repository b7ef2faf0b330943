namespace Game.Meta;

/// <summary>The free and the paid drop for reaching a floor.</summary>
public abstract record MilestoneReward
{
    [Field("ID")]
    public int Id { get; init; }

    [Field("Floor")]
    public int Floor { get; init; }

    [Field("Drop1")]
    public int Drop1 { get; init; }

    [Field("Drop2")]
    public int Drop2 { get; init; }
}
