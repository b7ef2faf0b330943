using Protocol;
using Server.Ranks;

namespace Server.Sprints;

/// <summary>One player in a sprint. The score goes out in both forms, and the game reads the one that the sprint keeps.</summary>
public sealed class SprintRankRow(PvpPlayerInfoModel player, double score) : ScoreRankRow(player, int.CreateSaturating(score))
{
    public FightData BigScore { get; } = Big(score);

    private static FightData Big(double score)
    {
        var power = (int)Math.Log10(Math.Max(1, score));
        return new FightData { Number = score / Math.Pow(10, power), Power = power };
    }
}
