namespace Game.Modes.Lord;

/// <summary>A row of the rescuers' leaderboard.</summary>
public sealed class LordRank : ServerRank
{
    public int Love { get; set; }

    public override string GetInfo() => $"{Love}";
}
