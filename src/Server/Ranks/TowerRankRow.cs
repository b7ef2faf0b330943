namespace Server.Ranks;

/// <summary>One player on the endless tower's leaderboard.</summary>
public sealed class TowerRankRow(PvpPlayerInfoModel player, int towerStage) : RankRow(player)
{
    public int TowerStage { get; } = towerStage;
}
