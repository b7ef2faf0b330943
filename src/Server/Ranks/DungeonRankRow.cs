namespace Server.Ranks;

/// <summary>One player on the endless dungeon's leaderboard: the layer completed, and the waves cleared in the next.</summary>
public sealed class DungeonRankRow(PvpPlayerInfoModel player, int dungeonStage, int round) : RankRow(player)
{
    public int DungeonStage { get; } = dungeonStage;

    public int Round { get; } = round;
}
