using Server.Fights;
using Server.Ranks;

namespace Server.Sprints;

/// <summary>One player in a sprint. The score goes out in both forms, and the game reads the one that the sprint keeps.</summary>
public sealed class SprintRankRow(PvpPlayerInfoModel player, double score) : ScoreRankRow(player, int.CreateSaturating(score))
{
    public FightData BigScore { get; } = score.Big();
}
