namespace Game.Events.Sprint;

/// <summary>The leaderboard of the player's group in a sprint, and the upload of their score to it.</summary>
public sealed class SprintRankBoard() : RankBoard<SprintRank>(RankType.Sprint, "sprinttrank")
{
    private const string UploadApi = "addsprintscore";
    private const int UploadTimeoutMilliseconds = 5000;

    public override bool IsPosted => true;

    /// <summary>
    /// Sends the score of a ranked sprint. A failure is not retried, since the next upload carries the whole total again.
    /// </summary>
    public static void Upload(RTSSprintData sprint, OperationData increase)
    {
        if (!sprint.IsRanked)
        {
            return;
        }

        var fields = FieldsOf(sprint);
        fields["score"] = sprint.HasBigScore ? "0" : $"{(long)increase.Round()}";
        fields["total"] = $"{sprint.Task.TaskProgress}";
        fields["bigScore"] = (sprint.HasBigScore ? increase : OperationData.Zero).ToJson();
        fields["bigTotal"] = (sprint.HasBigScore ? sprint.Score : OperationData.Zero).ToJson();
        var sender = User.UserID;
        NetWorkHelper.UserPostRequest(UploadApi, UploadTimeoutMilliseconds, fields, (stage, text, _) =>
        {
            if (stage != ConnectStage.Wait && sender == User.UserID)
            {
                OnUploaded(stage, stage == ConnectStage.Success ? RankSystem.JsonToObj<RankReply<SprintRank>>(text) : null);
            }
        });
    }

    public override Dictionary<string, string> Fields(object? data) => FieldsOf((RTSSprintData)data!);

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

    private static Dictionary<string, string> FieldsOf(RTSSprintData sprint) => new()
    {
        ["groupId"] = sprint.GroupID,
        ["id"] = $"{sprint.Id}",
        ["startTime"] = $"{sprint.Run?.startTime}",
        ["endTime"] = $"{sprint.Run?.endTime}",
    };

    private static void OnUploaded(ConnectStage stage, RankReply<SprintRank>? reply)
    {
        if (reply?.Result == ApiResult.Success)
        {
            SprintProxy.GetInstance().RefreshGroup(reply.Id, reply.GroupId);
        }
        else
        {
            Log.Warning($"Request /{UploadApi} {(object?)reply?.Result ?? stage} ");
        }
    }
}
