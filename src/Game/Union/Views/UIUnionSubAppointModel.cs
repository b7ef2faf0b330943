namespace Game.Union;

/// <summary>What is about to happen to a member, or to the player's own membership.</summary>
public sealed class UIUnionSubAppointModel : UIModel
{
    public UnionRank? PeopleData { get; init; }

    /// <summary>A <see cref="UnionJob"/>; -1 for leaving or dissolving.</summary>
    public int ActionID { get; init; } = -1;

    public bool Quit { get; init; }
    public bool Dissolve { get; init; }
}
