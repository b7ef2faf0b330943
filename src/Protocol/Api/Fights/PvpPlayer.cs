namespace Protocol;

/// <summary>What every row of the arena and lord lists says of a player.</summary>
public abstract class PvpPlayer : HeadInfo
{
    public string Uid { get; set; } = "";

    /// <summary>The power of their team.</summary>
    public FightData FightPower { get; set; } = new();
}
