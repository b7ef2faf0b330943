namespace Server.Ranks;

/// <summary>The reply of a leaderboard API: the standings, and the caller's position in them, -1 for one who is not listed.</summary>
public sealed class RankReply
{
    public RankReply(IEnumerable<RankRow> standings, long callerId)
    {
        var caller = $"{callerId}";
        RankData = [.. standings.Take(Leaderboards.ListedPlayers)];
        SelfRank = RankData.FindIndex(row => row.Uid == caller);
    }

    public int Result { get; } = ApiResult.Success;
    public int SelfRank { get; }
    public List<RankRow> RankData { get; }
    public int SelfScore { get; init; }
    public FightData? SelfBigScore { get; init; }
    public string? GroupId { get; init; }
    public int Id { get; init; }
}
