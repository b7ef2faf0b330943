using Server.Fights;
using Server.Ranks;

namespace Server.Lord;

/// <summary>One player on the boards of the rescuers and of those who pay most.</summary>
public sealed class LordRankRow(PvpPlayerInfoModel player, LordScore score) : RankRow(player)
{
    public int Love { get; } = score.Love;

    public FightData TotalCoin { get; } = score.Tribute.Big();
}
