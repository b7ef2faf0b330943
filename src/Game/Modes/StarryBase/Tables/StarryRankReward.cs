namespace Game.Modes.StarryBase;

/// <summary>The prize of a room rank in one tier, or with a rank type of -1 in any.</summary>
[Table("starryrank")]
public sealed record StarryRankReward(int ID, int rank, int RankType, int reward)
{
    private const int AnyTier = -1;

    /// <summary>How many ranks win something.</summary>
    public static int GetRankRewardCount() => Rows<StarryRankReward>.All.DistinctBy(row => row.rank).Count();

    /// <summary>-1 for none.</summary>
    public static int GetDropByRank(int rank, int tier)
    {
        var rows = Rows<StarryRankReward>.All.Where(row => row.rank == rank).ToList();
        return (rows.FindLast(row => row.RankType == tier) ?? rows.Find(row => row.RankType == AnyTier))?.reward ?? -1;
    }
}
