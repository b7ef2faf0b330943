namespace Protocol;

/// <summary>The reply of "lordfight".</summary>
public sealed class LordFight
{
    /// <summary>The attacker's relation after the fight.</summary>
    public LordSlaveInfo? LordInfo { get; set; }

    public List<SlavePlayerInfo>? SlaveInfo { get; set; }

    public StoryReport? StoryReport { get; set; }

    public required int Result { get; set; }
}
