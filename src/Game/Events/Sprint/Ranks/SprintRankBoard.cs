namespace Game.Events.Sprint;

/// <summary>The leaderboard of the player's group in a sprint, and the upload of their score to it.</summary>
public sealed class SprintRankBoard() : RankBoard<SprintRank>(RankType.Sprint, "sprinttrank")
{
    private static readonly GameRequest UploadRequest = GameRequest.Silent with { Timeout = 5000 };

    public override bool IsPosted => true;

    protected override bool HasResult => true;

    /// <summary>
    /// Sends the score of a ranked sprint. A failure is not retried, since the next upload carries the whole total again.
    /// </summary>
    public static void Upload(RTSSprintData sprint, OperationData increase)
    {
        if (!sprint.IsRanked)
        {
            return;
        }

        var (increased, total) = sprint.HasBigScore ? (increase, sprint.Score) : (OperationData.Zero, OperationData.Zero);
        UploadRequest.Post<RankReply<SprintRank>>("addsprintscore", OnUploaded, [
            .. FieldsOf(sprint),
            ("score", sprint.HasBigScore ? 0 : (long)increase.Round()),
            ("total", sprint.Task.TaskProgress),
            ("bigScore", increased.ToJson()),
            ("bigTotal", total.ToJson()),
        ]);
    }

    protected override (string, object)[] Fields(object? data) => FieldsOf((RTSSprintData)data!);

    protected override ServerRankData Convert(RankReply<SprintRank> reply)
    {
        SprintProxy.GetInstance().RefreshGroup(reply.Id, reply.GroupId);
        if (SprintProxy.GetInstance().GetDataByID(reply.Id) is not { } sprint)
        {
            return base.Convert(reply);
        }

        // The server's copy of the player's own score may be old or missing.
        var own = ServerRank.GetMyInfo<SprintRank>();
        (own.Score, own.BigScore) = (int.CreateSaturating(sprint.Task.TaskProgress), sprint.Score);
        List<SprintRank> rows = [own, .. reply.Rows.Where(row => row.Uid != User.UserID)];
        rows.ForEach(row => row.Sprint = sprint);
        var least = (OperationData)SprintTables.RankTask(sprint.Type).Task;
        rows = [.. rows.Where(row => row.Value >= least).OrderByDescending(row => row.Value)];
        return new ServerRankData(rows.IndexOf(own), rows) { id = reply.Id };
    }

    private static (string, object)[] FieldsOf(RTSSprintData sprint) =>
    [
        ("groupId", sprint.GroupID),
        ("id", sprint.Id),
        ("startTime", $"{sprint.Run?.startTime}"),
        ("endTime", $"{sprint.Run?.endTime}"),
    ];

    private static void OnUploaded(RankReply<SprintRank> reply)
    {
        if (reply.Result == ApiResult.Success)
        {
            SprintProxy.GetInstance().RefreshGroup(reply.Id, reply.GroupId);
        }
        else
        {
            Log.Error($"Request /addsprintscore {reply.Result}");
        }
    }
}
