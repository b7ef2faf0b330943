namespace Server.Ranks;

/// <summary>One player on a board that counts whole points.</summary>
public class ScoreRankRow(PvpPlayerInfoModel player, int score) : RankRow(player)
{
    public int Score { get; } = score;
}
