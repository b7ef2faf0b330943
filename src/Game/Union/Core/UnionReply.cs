namespace Game.Union;

/// <summary>The reply of every union API; each fills only the fields that it has.</summary>
public sealed class UnionReply
{
    public required int Result { get; set; }
    public UnionBaseInfo? unionInfo { get; set; }
    public List<UnionRank> playerList { get; set; } = [];
    public List<UnionBaseInfo> unionList { get; set; } = [];

    /// <summary>All waiting applications, of which <see cref="applyList"/> is one page.</summary>
    public int Count { get; set; }

    public List<UnionRank> applyList { get; set; } = [];
    public UnionBossInfo? BossInfo { get; set; }
    public int SignValue { get; set; }
    public List<UnionRank> RankList { get; set; } = [];
    public int selfRank { get; set; }
    public List<UnionHelpItem> Help { get; set; } = [];

    public bool IsSuccess => Result == ApiResult.Success;
}
