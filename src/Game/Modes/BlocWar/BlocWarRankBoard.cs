namespace Game.Modes.BlocWar;

/// <summary>Everybody in the war who has scored enough to be ranked.</summary>
public sealed class BlocWarRankBoard() : RankBoard<ScoreRank>(RankType.Factionclash, "blocWarRank"), IEventRankBoard
{
    public override bool IsPosted => true;

    protected override bool HasResult => true;

    public int RewardRankCount => BlocWarRankRewardTable.GetMaxRank(BlocWarLadder.Personal);

    public long SecondsLeft => BlocWarProxy.GetInstance().Window?.GetLastTime() ?? 0;

    public Action ShowRules => () => UIManager.GetInstance().Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.PersonalRanks());

    protected override (string, object)[] Fields(object? data) => [("id", BlocWarProxy.GetInstance().Data.Id)];

    public int GetDropByRank(int rank) => BlocWarRankRewardTable.GetDropByRank(BlocWarLadder.Personal, rank);

    public (int Rank, ServerRank Row)? UnlistedSelf(ServerRankData data)
    {
        var own = ServerRank.GetMyInfo<ScoreRank>();
        own.Score = data.selfScore;
        return (0, own);
    }
}
