namespace Server.Ranks;

/// <summary>One player on the stage leaderboard.</summary>
public sealed class StageRankRow(PvpPlayerInfoModel player, int stageId) : RankRow(player)
{
    public int StageId { get; } = stageId;
}
