namespace Game.Events.Sprint;

/// <summary>The leaderboard of the player's group in a sprint.</summary>
public sealed class SprintRankBoard() : RankBoard<SprintRank>(RankType.Sprint, "sprinttrank")
{
    public override bool IsPosted => true;

    protected override bool HasResult => true;

    // Its page closes then. A final rank is only taken from a board that names its sprint.
    protected override bool IsEmptyWhenRefused => true;

    protected override (string, object)[] Fields(object? data)
    {
        var sprint = (RTSSprintData)data!;
        var run = SprintTimeProxy.GetActivityTimeData(sprint.Id);
        return
        [
            ("groupId", sprint.GroupID),
            ("id", sprint.Id),
            ("startTime", $"{run?.startTime}"),
            ("endTime", $"{run?.endTime}"),
        ];
    }

    protected override ServerRankData Convert(RankReply<SprintRank> reply)
    {
        SprintProxy.GetInstance().RefreshGroup(reply.Id, reply.GroupId);
        if (SprintProxy.GetInstance().GetDataByID(reply.Id) is not { } sprint)
        {
            return base.Convert(reply);
        }

        // The server's copy of the player's own score may be old or missing.
        var own = ServerRank.GetMyInfo<SprintRank>();
        (own.Score, own.BigScore) = (int.CreateSaturating(sprint.GetTaskProgress()), sprint.Score);

        // It stays in its place, or everybody with the same score would be ahead of the others on their own screen.
        var ahead = reply.Rows.TakeWhile(row => row.Uid != own.Uid).ToList();
        List<SprintRank> rows = [.. ahead, own, .. reply.Rows.Skip(ahead.Count + 1)];
        rows.ForEach(row => row.Sprint = sprint);
        rows = [.. rows.Where(row => SprintTaskSubManager.IsUnlockRank(sprint.Type, row.Value)).OrderByDescending(row => row.Value)];
        return new ServerRankData(rows.IndexOf(own), rows) { id = reply.Id };
    }
}
