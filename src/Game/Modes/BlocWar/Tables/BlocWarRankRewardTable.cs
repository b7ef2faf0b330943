namespace Game.Modes.BlocWar;

/// <summary>The prize of the ranks up to a bound; with a bound of -1, of all the rest and of the unranked.</summary>
[Table("factionclash_reward_rank")]
public sealed record BlocWarRankRewardTable(int ID, BlocWarLadder Type, [Field("MinRank")] int MaxRank, int Reward)
{
    public string RankText => (Of(Type).LastOrDefault(band => band.ID < ID)?.MaxRank ?? 0) + 1 is var first && MaxRank < 0 ? $"{first}+"
        : first == MaxRank ? $"{first}" : $"{first}-{MaxRank}";

    public static IEnumerable<BlocWarRankRewardTable> Of(BlocWarLadder ladder) =>
        Rows<BlocWarRankRewardTable>.All.Where(band => band.Type == ladder);

    public static int GetMaxRank(BlocWarLadder ladder) => Of(ladder).Max(band => band.MaxRank);

    public static int GetDropByRank(BlocWarLadder ladder, int rank) =>
        (Of(ladder).FirstOrDefault(band => rank > 0 && band.MaxRank >= rank) ?? Of(ladder).Last()).Reward;
}
