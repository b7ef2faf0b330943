namespace Game.Modes.BlocWar;

/// <summary>One line in a list of the war's rewards.</summary>
/// <param name="Icon">A picture of what earns it.</param>
/// <param name="DropID">The reward.</param>
public sealed record BlocWarReward(string Text, string Icon, int DropID)
{
    /// <summary>How many things of the reward are shown at most.</summary>
    public int ShownItems { get; init; } = int.MaxValue;

    public bool IsTaken { get; init; }

    /// <summary>From 1 for a place that has a medal of its own.</summary>
    public int Medal { get; init; }

    /// <summary>The faction whose prize it would be now.</summary>
    public GroupTable? Faction { get; init; }
}
