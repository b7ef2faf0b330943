namespace Protocol;

/// <summary>The attacker's side of a fight on a challenge square.</summary>
public sealed class ManorChallenge_request
{
    public string? TargetUid { get; set; }

    /// <summary>The player's fighting capacity, which the team's snapshot lacks.</summary>
    public FightData? FightData { get; set; }

    public ItemData[]? RoleDatas_attack { get; set; }

    public FightInfo? StoryFight { get; set; }

    public PlayerInfo? StoryPlayerInfo { get; set; }
}
