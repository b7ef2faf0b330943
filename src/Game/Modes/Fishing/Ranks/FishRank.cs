namespace Game.Modes.Fishing;

/// <summary>A row of the anglers' leaderboard.</summary>
public sealed class FishRank : ServerRank
{
    /// <summary>The entries of the fish book.</summary>
    public int Count { get; set; }

    public override string GetInfo() => $"{Count}";
}
