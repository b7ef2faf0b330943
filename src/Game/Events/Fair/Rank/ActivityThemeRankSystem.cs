using System.Globalization;
using static Game.Events.Fair.ActivityThemeRankAwardTableData;

namespace Game.Events.Fair;

/// <summary>Ranks a run among rivals who advance by the clock, settles its rank when play ends, and hands out the award.</summary>
public static class ActivityThemeRankSystem
{
    private const int End = (int)TimeType.End;
    private const int RankWithoutRivals = 500;
    private const string Received = "1";
    private const string NotReceived = "0";

    private static ActivityThemeProxy Store => ActivityThemeProxy.GetInstance();

    /// <summary>How long the rivals have played: since the theme opened, or since the player's very first moment.</summary>
    public static long GetRobotTime(int themeID)
    {
        var sinceStart = -new ScheduledTheme(themeID).SecondsUntil(ActivityState.PLAY);
        return Math.Min(sinceStart, TimeHelper.GetTimeStamp() - TimeProxy.GetInstance().FirstPlayTimeStamp);
    }

    /// <summary>The place now, and how many levels the nearest rival is ahead.</summary>
    public static (int Rank, int LevelsBehind) GetPlayerRankByTheme(RTSActivityThemeItemData run) =>
        GetPlayerRankByTheme(run, GetRobotTime(run.ThemeID));

    /// <summary>The player stands between the rival just ahead and the best one caught up with.</summary>
    public static (int Rank, int LevelsBehind) GetPlayerRankByTheme(RTSActivityThemeItemData run, long robotTime)
    {
        var rivals = GetAllRobotPassedLevelCount(run, robotTime);
        if (rivals.Count == 0 || LevelCatalogue.Find(run.CurrentEpisodeID) is not { } level)
        {
            return (GetMaxPlayerRank(run.ThemType), 0);
        }

        var passed = level.levelHeadlineID - 1;
        var leaders = rivals.Count(rival => rival.Passed > passed);
        var (ahead, behind) = (rivals[Math.Max(0, leaders - 1)], rivals[Math.Min(leaders, rivals.Count - 1)]);
        var gained = ahead.Rank == behind.Rank ? 0 : (float)passed / ahead.Passed * (behind.Rank - ahead.Rank);
        return ((int)MathF.Ceiling(behind.Rank - gained), ahead.Passed - passed);
    }

    /// <summary>The run's rivals with the levels that each has passed, the best first.</summary>
    public static List<(int Rank, int Passed)> GetAllRobotPassedLevelCount(RTSActivityThemeItemData run, long robotTime) =>
    [
        .. Rows<ActivityThemeRankRobotTableData>.All.Where(robot => robot.robotType == run.RankRobotType)
            .Select(robot => (Rank: robot.rank, Passed: robot.GetLevelCountOfRobotPassed(robotTime)))
            .OrderByDescending(rival => rival.Passed),
    ];

    public static bool IsAlreadySettlement(RTSActivityThemeItemData run) => run.RankAwardData.ContainsKey(End);

    public static int? SettledRank(RTSActivityThemeItemData run) =>
        run.RankAwardData.TryGetValue(End, out var entry) ? (int)float.Parse(entry.Key, CultureInfo.InvariantCulture) : null;

    public static bool IsReceived(RTSActivityThemeItemData run) => run.RankAwardData.GetValueOrDefault(End)?.Value == Received;

    public static bool HasRedpoint_All(RTSActivityThemeItemData run) => run.RankAwardData.GetValueOrDefault(End)?.Value == NotReceived;

    public static List<ActivityThemeRankAwardTableData> BandsOf(RTSActivityThemeItemData run) =>
    [
        .. Rows<ActivityThemeRankAwardTableData>.All.Where(band => band.awardType == run.RankRewardType && band.timeType == TimeType.End)
            .OrderBy(band => band.rank),
    ];

    /// <summary>The last band also takes every worse place.</summary>
    public static ActivityThemeRankAwardTableData? BandOf(RTSActivityThemeItemData run, int rank) =>
        BandsOf(run).Find(band => band.rank >= rank) ?? BandsOf(run).LastOrDefault();

    /// <summary>The level and the place in one line.</summary>
    public static string GetPlayerRankProgress(RTSActivityThemeItemData run) => LevelCatalogue.Find(run.CurrentEpisodeID) is { } level
        ? Localization.Format("周期活动进度1", level.NumberedName, $"<color=#42d731>{GetPlayerRankByTheme(run).Rank}</color>")
        : "";

    public static string GetPlayerLevelProgress(RTSActivityThemeItemData run) => LevelCatalogue.Find(run.CurrentEpisodeID) is { } level
        ? Localization.Format("排行榜进度提示2", level.NumberedName)
        : "";

    /// <summary>On the way into a theme and out of it: notes the place, for the gate to tell whether it has changed since.</summary>
    public static void CheckCurrentTheme() =>
        CheckActivityThemeRankAwardSettlementState(new ScheduledTheme(ActivityThemeProxy.CurrentStorageHelper.ThemeID));

    /// <summary>The rivals count as they stood when play ended, however late this runs.</summary>
    public static void CheckActivityThemeRankAwardSettlementState(ScheduledTheme theme)
    {
        if (Store.GetStorageItemData(theme.ID) is not { } run)
        {
            return;
        }

        if (!IsAlreadySettlement(run) && theme.HasBegun(ActivityState.CD))
        {
            var (rank, _) = GetPlayerRankByTheme(run, theme.StartOf(ActivityState.CD) - theme.StartOf(ActivityState.PLAY));
            run.RankAwardData[End] = new RTSKeyValuePairData { Key = rank.ToString(CultureInfo.InvariantCulture), Value = NotReceived };
            BIEventHelper.SendActivityThemeEvent_Rank(run, End, rank);
        }

        run.RankingForDisplay = GetPlayerRankByTheme(run).Rank;
    }

    /// <summary>Claims the award of the settled rank, if it waits.</summary>
    public static bool CollectAward(RTSActivityThemeItemData run, Action? onShown = null)
    {
        if (!HasRedpoint_All(run) || SettledRank(run) is not { } rank)
        {
            return false;
        }

        run.RankAwardData[End].Value = Received;
        SendAward(run, rank, onShown);
        return true;
    }

    /// <summary>Hands out the waiting awards one after the other; the state check then forgets the runs that have closed.</summary>
    public static void SendClosedActivityEndAward()
    {
        if (ActivityThemeSystem.CheckAlreadyCloseButNotCollectEndAwardThemeIDs() is [var run, ..])
        {
            CollectAward(run, SendClosedActivityEndAward);
            return;
        }

        ActivityThemeSystem.GetInstance().CheckActivityThemeState();
    }

    // Granting before showing keeps the award safe if the game is closed over the pop-up.
    private static void SendAward(RTSActivityThemeItemData run, int rank, Action? onShown)
    {
        BroadcastNewsProxy.GetInstance().ThemeRank(new ScheduledTheme(run.ThemeID).Row.id, rank);
        if (BandOf(run, rank) is not { } band)
        {
            onShown?.Invoke();
            return;
        }

        // The run is forgotten after this, and with it whatever its pass still owes.
        var goods = DropSystemHelper.MergeDropResult(
            [DropSystem.GetInstance().Drop(band.dropID, ActivityThemeSystem.Reason), ActivityThemePassSystem.ClaimRest(run)]);
        UIManager.GetInstance().Open<UIUniversalAwardView>(
            new UIUniversalAwardModel(rank, goods, ActivityThemeSystem.Reason) { IsGranted = true, OnCollectionCB = onShown });
    }

    private static int GetMaxPlayerRank(int themeType) => Rows<ActivityThemeRankRobotTableData>.All
        .Where(robot => robot.robotType == themeType).Select(robot => robot.rank).DefaultIfEmpty(RankWithoutRivals).Max();
}
