namespace Game.Modes.Lord;

/// <summary>Everybody by the gold that they have paid to their lords.</summary>
public sealed class SlaveRankBoard() : RankBoard<SlaveRank>(RankType.Slave, "paidrank")
{
    public override bool IsPosted => true;

    public override string OwnScore(ServerRankData data) => UIHelper.FormatAmount((OperationData)data.selfBigScore);
}
