namespace Protocol;

/// <summary>The reply of "pvpredpoint". Rank prizes come by mail, so they need no flag here.</summary>
public sealed class PvpRankRedPointResp
{
    /// <summary>There are attacks that the player has not seen.</summary>
    public bool FightRecord { get; set; }
}
