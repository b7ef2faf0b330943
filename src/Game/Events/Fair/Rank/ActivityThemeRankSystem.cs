using System.Globalization;

namespace Game.Events.Fair;

/// <summary>Ranks a run among rivals who advance by the clock, settles its rank when play ends, and hands out the award.</summary>
public static class ActivityThemeRankSystem
{
    private const int End = 3;
    private const int RankWithoutRivals = 500;
    private const string Received = "1";
    private const string NotReceived = "0";

    private static ActivityThemeProxy Store => ActivityThemeProxy.GetInstance();

    /// <summary>The place now, and how many levels the nearest rival is ahead.</summary>
    public static (int Rank, int LevelsBehind) GetPlayerRankByTheme(RTSActivityThemeItemData run)
    {
        var sinceStart = -new ScheduledTheme(run.ThemeID).SecondsUntil(ActivityState.PLAY);
        return RankAt(run, Math.Min(sinceStart, TimeHelper.GetTimeStamp() - TimeProxy.GetInstance().FirstPlayTimeStamp));
    }

    /// <summary>The player stands between the rival just ahead and the best one caught up with.</summary>
    public static (int Rank, int LevelsBehind) RankAt(RTSActivityThemeItemData run, long robotTime)
    {
        var passed = run.GetLevelNumber() - 1;
        var rivals = Rows<ActivityThemeRankRobotTableData>.All.Where(robot => robot.robotType == run.RankRobotType)
            .Select(robot => (Rank: robot.rank, Passed: robot.GetLevelCountOfRobotPassed(robotTime)))
            .OrderByDescending(rival => rival.Passed).ToList();
        if (rivals.Count == 0)
        {
            return (RankWithoutRivals, 0);
        }

        var leaders = rivals.Count(rival => rival.Passed > passed);
        var (ahead, behind) = (rivals[Math.Max(0, leaders - 1)], rivals[Math.Min(leaders, rivals.Count - 1)]);
        var gained = ahead.Rank == behind.Rank ? 0 : (float)passed / ahead.Passed * (behind.Rank - ahead.Rank);
        return ((int)MathF.Ceiling(behind.Rank - gained), ahead.Passed - passed);
    }

    /// <summary>The final place once there is one, else the place now.</summary>
    public static int ShownRank(RTSActivityThemeItemData run) => SettledRank(run) ?? GetPlayerRankByTheme(run).Rank;

    public static int? SettledRank(RTSActivityThemeItemData run) =>
        run.RankAwardData.TryGetValue(End, out var entry) ? (int)float.Parse(entry.Key, CultureInfo.InvariantCulture) : null;

    public static bool IsReceived(RTSActivityThemeItemData run) => run.RankAwardData.GetValueOrDefault(End)?.Value == Received;

    public static bool HasRedpoint(RTSActivityThemeItemData run) => run.RankAwardData.GetValueOrDefault(End)?.Value == NotReceived;

    /// <summary>The oldest run whose award waits.</summary>
    public static RTSActivityThemeItemData? FindUncollected()
    {
        foreach (var (_, run) in Store.Data.DataDic)
        {
            if (HasRedpoint(run))
            {
                return run;
            }
        }

        return null;
    }

    public static List<ActivityThemeRankAwardTableData> BandsOf(RTSActivityThemeItemData run) =>
    [
        .. Rows<ActivityThemeRankAwardTableData>.All.Where(band => band.awardType == run.RankRewardType && band.timeType == End)
            .OrderBy(band => band.rank),
    ];

    /// <summary>The last band also takes every worse place.</summary>
    public static ActivityThemeRankAwardTableData? BandOf(RTSActivityThemeItemData run, int rank) =>
        BandsOf(run).Find(band => band.rank >= rank) ?? BandsOf(run).LastOrDefault();

    public static string GetPlayerRankProgress(RTSActivityThemeItemData run) =>
        Localization.Format("周期活动进度1", run.GetLevelNumber(), $"<color=#42d731>{ShownRank(run)}</color>");

    /// <summary>The rivals count as they stood when play ended, however late this runs.</summary>
    public static void CheckActivityThemeRankAwardSettlementState(ScheduledTheme theme)
    {
        if (Store.GetStorageItemData(theme.ID) is not { } run)
        {
            return;
        }

        if (SettledRank(run) == null && theme.HasBegun(ActivityState.CD))
        {
            var (rank, _) = RankAt(run, theme.StartOf(ActivityState.CD) - theme.StartOf(ActivityState.PLAY));
            run.RankAwardData[End] = new RTSKeyValuePairData { Key = rank.ToString(CultureInfo.InvariantCulture), Value = NotReceived };
            BIEventHelper.SendActivityThemeEvent_Rank(run, End, rank);
        }

        run.RankingForDisplay = ShownRank(run);
    }

    /// <summary>Grants the award before showing it, so that closing the game over the pop-up loses nothing.</summary>
    public static bool CollectAward(RTSActivityThemeItemData run, Action? onShown = null)
    {
        if (!HasRedpoint(run) || SettledRank(run) is not { } rank)
        {
            return false;
        }

        run.RankAwardData[End].Value = Received;
        BroadcastNewsProxy.GetInstance().ThemeRank(new ScheduledTheme(run.ThemeID).Row.id, rank);
        if (BandOf(run, rank) is not { } band)
        {
            onShown?.Invoke();
            return true;
        }

        var goods = DropSystem.GetInstance().Drop(band.dropID, ActivityThemeSystem.Reason);
        UIManager.GetInstance().Open<UIUniversalAwardView>(
            new UIUniversalAwardModel(rank, goods, ActivityThemeSystem.Reason) { IsGranted = true, OnCollectionCB = onShown });
        return true;
    }

    /// <summary>Hands out the waiting awards one after the other; the state check then forgets the runs that have closed.</summary>
    public static void SendClosedActivityEndAward()
    {
        if (FindUncollected() is { } run)
        {
            CollectAward(run, SendClosedActivityEndAward);
            return;
        }

        ActivityThemeSystem.GetInstance().CheckActivityThemeState();
    }
}
