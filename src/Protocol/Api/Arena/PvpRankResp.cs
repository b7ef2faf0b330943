namespace Protocol;

/// <summary>The reply of "pvprank".</summary>
public sealed class PvpRankResp
{
    public const int Dropped = 10999;

    public required int Result { get; set; }

    public PvpRank? SelfData { get; set; }

    public List<PvpRank> RankData { get; set; } = [];
}
