/*
 * Simulates rival scores from a table of timed stages. Grow seeds the robots of the period's group
 * if the list is empty, lets CalcRobotScore add the stages that have come due, and then refreshes
 * the player's ranking. PassTime in each stored robot marks how far it has been paid, so Grow can
 * be called at any interval without adding a stage twice. Looks take a separate path: RequestLooks
 * asks the server, LendLooks hands the replies to robots without one, and the standings are posted
 * once no robot lacks a look.
 */
namespace Game.Modes.Manor;

/// <summary>The competitors of the current period. Their scores follow the clock, and grow faster with the player's guards.</summary>
public sealed class ManorRobots : ArchiveStore<ManorRobots, RTSManorRobotListData>
{
    private const int GrowthCheckSeconds = 60;

    /// <summary>
    /// Lives only in memory; 0 makes the next Grow run at once.
    /// </summary>
    private long _grownAt;

    private static RTSManor Period => ManorProxy.Period;

    private bool LacksLooks => Data.RobotList.Any(NeedsLook);

    public override void OnFinished() => _grownAt = 0;

    /// <summary>Adds the stages that have come due, each once.</summary>
    public void Grow(bool isFinal = false)
    {
        var now = TimeHelper.GetTimeStamp_UTC();
        // After a run at 1000, a call at 1059 does nothing and one at 1060 runs. Math.Abs also
        // lets a clock that was set back by a minute or more trigger a run.
        var isDue = isFinal || Math.Abs(now - _grownAt) >= GrowthCheckSeconds;
        if (!isDue || ManorOpenTableData.Find(Period.ActivityID) is not { } period)
        {
            return;
        }

        _grownAt = now;
        if (Data.RobotList.Count() == 0)
        {
            foreach (var row in RobotsOf(period.robotId))
            {
                // PassTime begins at the period's start, so a stage must lie after the start to
                // count.
                Data.RobotList.Add(new RTSManorRobotData { RobotId = row.ID, PassTime = period.startTime });
            }
        }

        var guards = 1 + ManorHelper.GetAverageItemGuardBonus();
        foreach (var robot in Data.RobotList)
        {
            // The limit stops at the period's end, so a late call catches up on missed stages but
            // adds none beyond the end.
            CalcRobotScore(robot, period.startTime, Math.Min(now, period.endTime), guards);
        }

        RefreshPlayerRanking();
    }

    /// <summary>The player ranks ahead of every robot with the same score.</summary>
    public void RefreshPlayerRanking()
    {
        // With robots at 300, 200 and 100 and the player at 200, one robot is ahead and the
        // ranking is 2.
        var ranking = Data.RobotList.Count(robot => robot.Score > Period.ManorCoinNum) + 1;
        if (ManorProxy.HasPeriod && !Period.IsClosed && ranking != Period.Ranking)
        {
            Period.Ranking = ranking;
        }
    }

    public void RequestLooks()
    {
        if (LacksLooks)
        {
            GameRequest.Poll.Post<RankReply<ScoreRank>>("getmanorrank", LendLooks, ("Count", Data.RobotList.Count()));
        }
    }

    /// <summary>Null until every robot has a look.</summary>
    public ServerRankData? GetServerRankData()
    {
        if (LacksLooks || !ManorProxy.HasPeriod)
        {
            return null;
        }

        var own = ServerRank.GetMyInfo<ScoreRank>();
        own.Score = (int)Math.Min(int.MaxValue, Period.ManorCoinNum);
        // The sort is stable and the player is prepended, so a tie leaves the player first, as in
        // RefreshPlayerRanking.
        var rows = Data.RobotList.Select(robot => robot.ToRank()).Prepend(own).OrderByDescending(row => row.Score).ToList();
        return new ServerRankData(rows.IndexOf(own), rows);
    }

    public void ClearManorRankData()
    {
        Data.RobotList.Clear();
        _grownAt = 0;
    }

    private static IEnumerable<ManorRobotTableData> RobotsOf(int group) =>
        Rows<ManorRobotTableData>.All.Where(row => row.RobotGroupID == group);

    private static bool NeedsLook(RTSManorRobotData robot) => robot.Uid == "" || robot.Uid == User.UserID;

    private static void CalcRobotScore(RTSManorRobotData robot, long start, long limit, float guards)
    {
        var row = Rows<ManorRobotTableData>.Find(robot.RobotId);
        // With start 1000, PassTime 1060 and limit 1120, a stage at 60 is skipped and one at 120
        // is added. A robot whose table row is missing matches no stage, so row is not null inside
        // the loop.
        var due = Rows<ManorRobotTimeTableData>.All
            .Where(stage => stage.RobotTypeID == row?.RobotTypeID && start + stage.Time > robot.PassTime && start + stage.Time <= limit);
        // Sorting reads all matches before the first pass, so moving PassTime in the loop does not
        // drop a second stage with the same time.
        foreach (var stage in due.OrderBy(stage => stage.Time))
        {
            // The cast cuts off the fraction per stage: guards 1.5, a draw of 0.25 and 10 points
            // give 18.75, which adds 18.
            robot.Score += (int)(guards * (1 + Rng.Range(row!.Min, row.Max)) * stage.GrowthPoints);
            robot.PassTime = start + stage.Time;
        }
    }

    private void LendLooks(RankReply<ScoreRank> reply)
    {
        var worn = Data.RobotList.Select(robot => robot.Uid).Append(User.UserID).ToHashSet();
        var looks = reply.Rows.Where(row => !string.IsNullOrEmpty(row.Uid) && !worn.Contains(row.Uid));
        // Zip stops at the shorter side, so robots may stay without a look until a later request.
        // ToList completes the pairing before SetInfo changes the Uid that NeedsLook tests.
        foreach (var (robot, look) in Data.RobotList.Where(NeedsLook).Zip(looks).ToList())
        {
            robot.SetInfo(look);
        }

        if (GetServerRankData() is { } standings)
        {
            MSG_RANK_REFRESH.Post(RankType.Manor, standings);
        }
    }
}
