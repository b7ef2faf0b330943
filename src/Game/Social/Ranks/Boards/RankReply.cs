namespace Game.Social;

/// <summary>The reply of every leaderboard API; each fills only the fields that it has.</summary>
public sealed class RankReply<TRow>
    where TRow : ServerRank
{
    /// <summary>Some boards send none with their ranks, and a refusal comes without ranks.</summary>
    public int? Result { get; set; }

    public int? SelfRank { get; set; }
    public int SelfScore { get; set; }
    public FightData? SelfBigScore { get; set; }
    public string? GroupId { get; set; }
    public int Id { get; set; }
    public List<TRow?>? RankData { get; set; }
    public List<TRow?>? PlayerList { get; set; }

    public IEnumerable<TRow> Rows => (RankData ?? PlayerList ?? []).OfType<TRow>();
}
