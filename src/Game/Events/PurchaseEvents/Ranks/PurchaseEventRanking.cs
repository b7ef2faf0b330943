namespace Game.Events.PurchaseEvents;

/// <summary>Uploads a purchase event's score, learns the final rank and pays for it.</summary>
public sealed class PurchaseEventRanking(PurchaseEvent owner)
{
    private const int ThresholdConfig = 435;
    private const int RetrySeconds = 60;

    private static readonly GameRequest UploadRequest = GameRequest.Report with { Timeout = 5000 };

    private double _nextRequest;

    /// <summary>The score from which a player is listed and may see the list.</summary>
    public static int Threshold => BaseConfig.Int(ThresholdConfig);

    public bool HasReward => Record is { Id: > 0, Received: false, Rank: not PurchaseEvent.None } && !owner.IsRunning;

    public (string, object)[] Fields => [("groupId", Record.GroupID), ("rankType", owner.Terms.ServerRankType), ("id", Record.Id)];

    private IPurchaseEventRecord Record => owner.Record;

    private IEnumerable<PurchaseEventRankRow> Prizes => Rows<PurchaseEventRankRow>.All.Where(row => row.GroupID == owner.Window?.rankid);

    public void Init()
    {
        _nextRequest = 0;
        MSG_COIN_CHANGED.Listen(SingletonManager.UserScope, (currency, _, operation, change, _) =>
        {
            if (currency == owner.Terms.Points && operation == MonitorOperation.Plus && Convert.ToInt64(change) is > 0 and var gain)
            {
                Upload(gain);
            }
        });
    }

    public int GetRankRewardCount() => Prizes.Where(prize => prize.Rank > 0).DistinctBy(prize => prize.Rank).Count();

    public int GetDropByRank(int rank) => Prizes.FirstOrDefault(prize => prize.Rank == rank)?.Reward ?? PurchaseEvent.None;

    /// <summary>Makes up for an upload that was lost.</summary>
    public void CheckRefreshStompScore()
    {
        if (!owner.IsRunning || owner.Points == 0)
        {
            return;
        }

        RankSystem.GetInstance().GetListedScore(owner.Terms.RankType, listed =>
        {
            if (listed != owner.Points)
            {
                Upload(0);
            }
        });
    }

    /// <summary>A reply need not say which run it is about.</summary>
    public void NoteGroup(RankReply<ScoreRank> reply)
    {
        if ((reply.Id == 0 || reply.Id == Record.Id) && !string.IsNullOrEmpty(reply.GroupId) && reply.GroupId != Record.GroupID)
        {
            Record.GroupID = reply.GroupId;
            RTSManager.GetInstance().SaveToServer();
        }
    }

    /// <summary>Asks for the final rank, and again every minute until it is known.</summary>
    public void CalcResultRank()
    {
        if (Record.Rank != PurchaseEvent.None || Time.RealTime < _nextRequest || !User.IsLoggedIn)
        {
            return;
        }

        _nextRequest = Time.RealTime + RetrySeconds;
        RankSystem.GetInstance().RequestDataForce(owner.Terms.RankType, data =>
        {
            if (data != null)
            {
                (Record.Rank, _nextRequest) = (data.selfRank + 1, 0);
            }
        });
    }

    /// <summary>Grants and closes the run in one step, so that quitting over the congratulations neither loses nor repeats it.</summary>
    public void ReceiveReward()
    {
        if (!HasReward)
        {
            return;
        }

        var (rank, reason) = (Record.Rank, owner.Terms.Reason);
        var prize = GetDropByRank(rank) is > 0 and var dropID ? DropSystem.GetInstance().Drop(dropID, reason) : null;
        BIEventHelper.SendTreadEvent("TreadRank", owner, ("gettoken", owner.Points), ("rank", $"{rank}"));
        Record.Received = true;
        owner.CheckActivity();
        UIManager.GetInstance().Open<UIUniversalAwardView>(new UIUniversalAwardModel(rank, prize, reason) { IsGranted = true });
    }

    private void Upload(long gain)
    {
        if (!owner.IsRunning || !User.IsLoggedIn)
        {
            return;
        }

        var rankType = owner.Terms.ServerRankType;
        UploadRequest.Post<RankReply<ScoreRank>>(
            "addmonsterstompscore", NoteGroup,
            [("groupId", Record.GroupID), ("score", gain), ("total", owner.Points), ("rankType", rankType), ("id", Record.Id)]);
    }
}
