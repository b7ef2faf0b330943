namespace Game.Modes.BlocWar;

/// <summary>The prize of the ranks up to a bound; with a bound of -1, of all the rest and of the unranked.</summary>
[Table("factionclash_reward_rank")]
public sealed record BlocWarRankRewardTable(int ID, BlocWarLadder Type, [Field("MinRank")] int Bound, int Reward)
{
    private const int Unbounded = 999999999;
    private const int LastShownBound = 99998;

    public int MaxRank => Bound < 0 ? Unbounded : Bound;

    public int MinRank => (BlocWarTableDatas.Prizes(Type).LastOrDefault(band => band.MaxRank < MaxRank)?.MaxRank ?? 0) + 1;

    public string RankText => MinRank == MaxRank ? $"{MinRank}" : MaxRank > LastShownBound ? $"{MinRank}+" : $"{MinRank}-{MaxRank}";
}
