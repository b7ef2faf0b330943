namespace Protocol;

/// <summary>The reply of "pvpredpoint".</summary>
public sealed class PvpRankRedPointResp
{
    /// <summary>The prize of the last daily settlement still waits in its mail.</summary>
    public bool DayReward { get; set; }

    public bool WeekReward { get; set; }

    /// <summary>There are attacks that the player has not seen.</summary>
    public bool FightRecord { get; set; }
}
