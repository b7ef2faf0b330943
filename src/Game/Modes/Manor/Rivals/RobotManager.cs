namespace Game.Modes.Manor;

/// <summary>The competitors of the current period. Their scores follow the clock, and grow faster with the player's guards.</summary>
public sealed class RobotManager : ArchiveStore<RobotManager, RTSManorRobotListData>
{
    // When the next stage comes due; 0 to look again.
    private long _nextStage;

    private static ManorProxy.Helper Period => ManorProxy.CurrentStorageHelper;

    private bool LacksLooks => Data.RobotList.Any(NeedsLook);

    public override void OnFinished() => _nextStage = 0;

    /// <summary>Adds the stages that have come due, each once.</summary>
    public void Update(bool isFinal = false)
    {
        var now = TimeProxy.GetInstance().EventTime;
        if (Data.RobotList.Any(robot => robot.PassTime > now))
        {
            // They have played ahead with a wrong clock, and would stand still until that date.
            ClearManorRankData();
        }

        if ((now < _nextStage && !isFinal) || ManorTableDatas.GetTableData(Period.ActivityID) is not { } period)
        {
            return;
        }

        if (Data.RobotList.Count() == 0)
        {
            foreach (var row in Rows<RobotTableData>.All.Where(row => row.RobotGroupID == period.robotId))
            {
                Data.RobotList.Add(new RTSManorRobotData { RobotId = row.ID, PassTime = period.startTime });
            }
        }

        var guards = 1 + ManorHelper.GetAverageItemGuardBonus();
        _nextStage = period.endTime;
        foreach (var robot in Data.RobotList)
        {
            CalcRobotScore(robot, period.startTime, Math.Min(now, period.endTime), guards);
        }

        RefreshPlayerRanking();
    }

    /// <summary>The player ranks ahead of every robot with the same score.</summary>
    public void RefreshPlayerRanking()
    {
        var ranking = Data.RobotList.Count(robot => robot.Score > Period.ManorCoinNum) + 1;
        if (ranking != Period.ActivityRanking)
        {
            Period.ActivityRanking = ranking;
        }
    }

    public void RequestLooks()
    {
        if (LacksLooks)
        {
            ManorNetWorkHelper.Request_getmanorrank(Data.RobotList.Count(), GetManorRankInfos);
        }
    }

    /// <summary>Null until every robot has a look.</summary>
    public ServerRankData? GetServerRankData()
    {
        if (LacksLooks || !ManorSystem.GetInstance().HasPeriod)
        {
            return null;
        }

        var own = ServerRank.GetMyInfo<ScoreRank>();
        own.Score = (int)Math.Min(int.MaxValue, Period.ManorCoinNum);
        var rows = Data.RobotList.Select(robot => robot.ToRank()).Prepend(own).OrderByDescending(row => row.Score).ToList();
        return new ServerRankData(rows.IndexOf(own), rows);
    }

    public void ClearManorRankData()
    {
        Data.RobotList.Clear();
        _nextStage = 0;
    }

    private static bool NeedsLook(RTSManorRobotData robot) => robot.Uid == "" || robot.Uid == User.UserID;

    private void CalcRobotScore(RTSManorRobotData robot, long start, long limit, float guards)
    {
        var row = Rows<RobotTableData>.Find(robot.RobotId);
        var stages = Rows<RobotTimeTableData>.All
            .Where(stage => stage.RobotTypeID == row?.RobotTypeID && start + stage.Time > robot.PassTime).OrderBy(stage => stage.Time);
        foreach (var stage in stages)
        {
            if (start + stage.Time > limit)
            {
                _nextStage = Math.Min(_nextStage, start + stage.Time);
                return;
            }

            robot.Score += (int)(guards * (1 + Rng.Range(row!.Min, row.Max)) * stage.GrowthPoints);
            robot.PassTime = start + stage.Time;
        }
    }

    // A robot that has a look keeps it, and yet takes up its place in the pairing.
    private void GetManorRankInfos(RankReply<ScoreRank> reply)
    {
        var looks = reply.Rows.Where(row => !string.IsNullOrEmpty(row.Uid) && row.Uid != User.UserID);
        foreach (var (robot, look) in Data.RobotList.Zip(looks).Where(pair => NeedsLook(pair.First)).ToList())
        {
            robot.SetInfo(look);
        }

        if (GetServerRankData() is { } standings)
        {
            MSG_RANK_REFRESH.Post(RankType.Manor, standings);
        }
    }
}
