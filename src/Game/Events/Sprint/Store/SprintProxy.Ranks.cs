namespace Game.Events.Sprint;

// The score on the server, and what it earns.
public sealed partial class SprintProxy
{
    private const int NoReward = -1;
    private const int EveryType = -1;

    private static readonly GameRequest UploadRequest = GameRequest.Report with { Timeout = 5000 };

    /// <summary>How many ranks earn a prize.</summary>
    public int GetRankRewardCount() => TableDatas.GetRows("sprint_rank").Select(row => row.Int("Rank")).Distinct().Count();

    /// <summary>The type's own prize for a rank, else the one for every type.</summary>
    public int GetDropByRank(RTSSprintData sprint, int ranking) => TableDatas.GetRows("sprint_rank")
        .Where(row => row.Int("Rank") == ranking && (row.Int("RankType") == (int)sprint.Type || row.Int("RankType") == EveryType))
        .OrderBy(row => row.Int("RankType") == EveryType).Select(row => row.Int("Reward")).FirstOrDefault(NoReward);

    /// <summary>Notes the rank group that the server has given; the first one stays.</summary>
    public void RefreshGroup(int id, string? group)
    {
        if (!string.IsNullOrEmpty(group) && CurrentDataDic.GetValueOrDefault(id) is { GroupID: "" } sprint)
        {
            sprint.GroupID = group;
            RTSManager.GetInstance().SaveToServer();
        }
    }

    /// <summary>
    /// Sends the score of a ranked sprint. A failure is not retried, since the next upload carries the whole total again.
    /// </summary>
    public void RefreshServerScore(RTSSprintData sprint, OperationData increase)
    {
        if (!sprint.IsDoneAward())
        {
            return;
        }

        var (increased, total) = sprint.HasBigScore ? (increase, sprint.Score) : (OperationData.Zero, OperationData.Zero);
        var run = SprintTimeProxy.GetActivityTimeData(sprint.Id);
        UploadRequest.Post<RankReply<SprintRank>>(
            "addsprintscore",
            OnUploaded,
            ("groupId", sprint.GroupID),
            ("score", sprint.HasBigScore ? 0 : (long)increase.Round()),
            ("bigScore", increased.ToJson()),
            ("id", sprint.Id),
            ("total", sprint.GetTaskProgress()),
            ("bigTotal", total.ToJson()),
            ("startTime", $"{run?.startTime}"),
            ("endTime", $"{run?.endTime}"));
    }

    /// <summary>Fixes the final rank of an ended sprint. The callback learns whether the server has told it.</summary>
    private static void CalcResultRank(RTSSprintData sprint, Action<bool> callback) =>
        RankSystem.GetInstance().RequestDataForce(RankType.Sprint, board =>
        {
            // An answer without this sprint's rows says nothing about the rank.
            if (board?.id == sprint.Id)
            {
                sprint.Rank = board.selfRank + 1;
                BIEventHelper.SendSprintRank(sprint);
            }

            callback(board?.id == sprint.Id);
        }, sprint);

    private void AskForFinalRanks()
    {
        foreach (var ended in Data.SprintList.Where(sprint => AwaitsRank(sprint) && SprintTimeProxy.IsActivityOverTime(sprint.Id)).ToList())
        {
            CalcResultRank(ended, static _ => { });
        }
    }

    private static bool AwaitsRank(RTSSprintData sprint) => sprint.Rank == RTSSprintData.UnknownRank && sprint.IsDoneAward();

    private void OnUploaded(RankReply<SprintRank> reply)
    {
        if (reply.Result == ApiResult.Success)
        {
            RefreshGroup(reply.Id, reply.GroupId);
        }
        else
        {
            Log.Error($"Request /addsprintscore {reply.Result}");
        }
    }
}
