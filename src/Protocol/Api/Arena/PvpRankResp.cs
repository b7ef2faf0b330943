namespace Protocol;

/// <summary>The reply of "pvprank".</summary>
public sealed class PvpRankResp
{
    public const int Dropped = 10999;

    public required int Result { get; set; }

    public PvpRank? SelfData { get; set; }

    public List<PvpRank> RankData { get; set; } = [];

    /// <summary>The rank at the last daily settlement; 0 for none. Its prize comes by mail.</summary>
    public int DayRank { get; set; }

    public int WeekRank { get; set; }

    public long DayRewardTime { get; set; }

    public long WeekRewardTime { get; set; }

    /// <summary>1 once the prize has been taken out of its mail.</summary>
    public int DayRankRewardState { get; set; }

    public int WeekRankRewardState { get; set; }
}
