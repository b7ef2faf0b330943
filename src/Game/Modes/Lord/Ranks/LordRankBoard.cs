namespace Game.Modes.Lord;

/// <summary>Everybody by the love that their rescues have earned.</summary>
public sealed class LordRankBoard() : RankBoard<LordRank>(RankType.Lord, "lordrank")
{
    public override bool IsPosted => true;

    public override string OwnScore(ServerRankData data) => $"{data.selfScore}";
}
