using Server.Ranks;

namespace Server.Fishing;

/// <summary>One player on the anglers' leaderboard.</summary>
public sealed class FishRankRow(PvpPlayerInfoModel player, int count) : RankRow(player)
{
    public int Count { get; } = count;
}
