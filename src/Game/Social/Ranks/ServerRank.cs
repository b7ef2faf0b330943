/// <summary>One player on a leaderboard; each kind of score has a subclass.</summary>
public class ServerRank : HeadInfo
{
    public string? Uid { get; set; }
    public FightData? FightPower { get; set; }

    /// <summary>The score as it is shown.</summary>
    public virtual string GetInfo() => "";
}
