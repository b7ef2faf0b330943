namespace Game.Modes.BlocWar;

/// <summary>Everybody in the war who has scored enough to be ranked.</summary>
public sealed class BlocWarRankBoard() : RankBoard<ScoreRank>(RankType.Factionclash, "blocWarRank"), IEventRankBoard
{
    private const int ShownRanksConfig = 456;

    public override bool IsPosted => true;

    protected override bool HasResult => true;

    public int RewardRankCount => BaseConfig.Int(ShownRanksConfig, 2);

    public long SecondsLeft => BlocWarProxy.GetInstance().Window?.GetLastTime() ?? 0;

    private static int LastRank => BlocWarTableDatas.GetMaxRank(BlocWarLadder.Personal);

    private bool ListsEverybody { get; init; }

    public Action ShowRules => () => UIManager.GetInstance().Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.PersonalRanks());

    /// <summary>The members of one faction, who are all listed.</summary>
    public static ServerRankData? ReadMembers(RankReply<ScoreRank> reply) => new BlocWarRankBoard { ListsEverybody = true }.Read(reply);

    protected override (string, object)[] Fields(object? data) => [("id", BlocWarProxy.GetInstance().ActivityID)];

    // A fight may have ended since the server made the list.
    protected override ServerRankData Convert(RankReply<ScoreRank> reply)
    {
        var data = ServerRankData.AroundOwnScore(
            reply.SelfRank ?? ServerRankData.Unlisted,
            reply.Rows.Where(row => ListsEverybody || BlocWarProxy.CheckOpenRank(row.Score)),
            own => own.Score = BlocWarProxy.GetInstance().blocInfo?.Score ?? 0,
            row => row.Score);
        data.selfScore = reply.SelfScore;
        return data;
    }

    /// <summary>A rank without a prize is only told as lying beyond the last that has one.</summary>
    public string RankText(int rank, ServerRank row) => rank <= LastRank ? $"{rank}"
        : row is ScoreRank { Score: var score } && BlocWarProxy.CheckOpenRank(score) ? $"{LastRank}+" : Localization.Format("排行榜未上榜");

    public string TimeText(long secondsLeft) => secondsLeft > 0
        ? $"{Localization.Format("PVP活动界面信息key01")}\n{TimeHelper.GeneralTimeFormat_3Parts(secondsLeft)}"
        : Localization.Format("阵营争锋结算期标题");

    public int GetDropByRank(int rank) => BlocWarProxy.GetDropByRank(rank);

    public (int Rank, ServerRank Row)? UnlistedSelf(ServerRankData data)
    {
        var own = ServerRank.GetMyInfo<ScoreRank>();
        own.Score = data.selfScore;
        return (LastRank + 1, own);
    }
}
