namespace Game.Modes.BlocWar;

/// <summary>Everybody in the war who has scored enough to be ranked.</summary>
public sealed class BlocWarRankBoard() : RankBoard<ScoreRank>(RankType.Factionclash, "blocWarRank"), IEventRankBoard
{
    private const int ThresholdConfig = 456;

    public override bool IsPosted => true;

    protected override bool HasResult => true;

    public int RewardRankCount => BlocWarRankRewardTable.GetMaxRank(BlocWarLadder.Personal);

    public long SecondsLeft => BlocWarProxy.GetInstance().Window?.GetLastTime() ?? 0;

    private bool ListsEverybody { get; init; }

    public Action ShowRules => () => UIManager.GetInstance().Open<UIBlocWarRewardListView>(UIBlocWarRewardListModel.PersonalRanks());

    /// <summary>The members of one faction; the callback hears null when the server does not answer.</summary>
    public static void RequestRankData(int group, Action<ServerRankData?> callBack)
    {
        var war = BlocWarProxy.GetInstance();
        (string, object)[] key = war.blocInfo?.GetInfoByGourpID(group) is { } faction ? [("groupId", faction.UUID)] : [];
        war.Send<RankReply<ScoreRank>>(
            GameRequest.Plain,
            "blocWarGroupRank",
            reply => callBack(new BlocWarRankBoard { ListsEverybody = true }.Read(reply)),
            () => callBack(null),
            key);
    }

    public static bool CheckOpenRank(int score) => score >= BaseConfig.Int(ThresholdConfig);

    protected override (string, object)[] Fields(object? data) => [("id", BlocWarProxy.GetInstance().Data.Id)];

    // A fight may have ended since the server made the list.
    protected override ServerRankData Convert(RankReply<ScoreRank> reply)
    {
        var data = ServerRankData.AroundOwnScore(
            reply.SelfRank ?? ServerRankData.Unlisted,
            reply.Rows.Where(row => ListsEverybody || CheckOpenRank(row.Score)),
            own => own.Score = BlocWarProxy.GetInstance().blocInfo?.Score ?? own.Score,
            row => row.Score);
        data.selfScore = reply.SelfScore;
        return data;
    }

    public int GetDropByRank(int rank) => BlocWarRankRewardTable.GetDropByRank(BlocWarLadder.Personal, rank);

    public (int Rank, ServerRank Row)? UnlistedSelf(ServerRankData data)
    {
        var own = ServerRank.GetMyInfo<ScoreRank>();
        own.Score = data.selfScore;
        return (0, own);
    }
}
