/*
 * Keeps the saved runs by theme id, and beside them an unsaved reference to the one that is
 * current. SwitchThemeID chooses it, and other theme code reaches it through CurrentStorageHelper,
 * which falls back to a blank record so that readers need no null check. CreateItemData stores a
 * new run without choosing it, so SwitchThemeID has to follow before the run is in use.
 * DeleteItemData and OnFinished let go of the choice.
 */
namespace Game.Events.Fair;

/// <summary>Keeps the runs of the themes, and knows which of them is the current one.</summary>
public sealed class ActivityThemeProxy : ArchiveStore<ActivityThemeProxy, RTSActivityThemeData>
{
    private const int None = -1;

    /// <summary>
    /// One record serves all readers while no run is chosen. FirstEnterActivityThemeScene is set to
    /// false because its default is true, and no run means no first visit.
    /// </summary>
    private readonly RTSActivityThemeItemData _noRun = new()
    {
        ThemeID = None,
        ThemType = None,
        CurrentEpisodeID = None,
        CurrentEpisodeMode = None,
        CurrentTaskID = None,
        FirstEnterActivityThemeScene = false,
        RankingForDisplay = None,
        LastLeaveTime = None,
        BattlePassID = None,
        RankRewardType = None,
        RankRobotType = None,
        StarGiftOpen = None,
        StarTargetOpen = None,
        BasicRoleID = None,
        SpecialRoleID = None,
        SpecialRolePackageID = None,
    };

    private RTSActivityThemeItemData? _current;

    /// <summary>The current run. Without one it is a blank record of no theme that is never saved.</summary>
    public static RTSActivityThemeItemData CurrentStorageHelper => GetInstance()._current ?? GetInstance()._noRun;

    public KwdList<int> ParticipatedInThemeIDList => Data.ParticipatedInThemeIDList;

    public KwdList<int> AlreadyCollectedAwardThemeTypeList => Data.CollectedAwardThemeIDList;

    public RTSActivityThemeItemData? GetStorageItemData(int themeID) => Data.DataDic.GetValueOrDefault(themeID);

    /// <summary>
    /// An id without a run clears the choice, and readers get the blank record.
    /// </summary>
    public void SwitchThemeID(int themeID) => _current = GetStorageItemData(themeID);

    /// <summary>
    /// The run starts at the first level and the lowest task id of the theme's type; the task is -1
    /// if the type has no chain. The basic hero is both selected and entered among the run's
    /// heroes.
    /// </summary>
    public RTSActivityThemeItemData CreateItemData(ScheduledTheme theme)
    {
        var row = theme.Row;
        var run = new RTSActivityThemeItemData
        {
            ThemeID = theme.ID,
            ThemType = row.type,
            CurrentEpisodeID = LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetFirstLevelByThemeType(row.type),
            CurrentTaskID = ActivityThemeTaskSystem.GetMinTaskID(row.type),
            RoleData = new RTSRoleData { CurrentRoleID = row.basicRoleID, Moidfy_1_1_6 = true },
        };
        StorePartialValues(run, row);
        run.RoleData.DataDic.Add(row.basicRoleID, new RTSRoleItemData { RoleID = row.basicRoleID });
        Data.DataDic.Add(theme.ID, run);
        return run;
    }

    public void DeleteItemData(int themeID)
    {
        Data.DataDic.TryRemove(themeID);
        // The removed run must not stay current, or progress would go on into a record that is no
        // longer stored. Another theme's run stays chosen.
        _current = _current?.ThemeID == themeID ? null : _current;
    }

    public override void OnFinished() => _current = null;

    // A run keeps these even if the table changes under it.
    private static void StorePartialValues(RTSActivityThemeItemData run, ActivityThemeTableData_Open row)
    {
        run.BattlePassID = row.battlePassID;
        run.RankRewardType = row.rankAwardType;
        run.RankRobotType = row.rankRobotType;
        // The table holds a number here; only 1 opens it.
        run.MagicOpen = row.MagicOpen == 1;
        run.StarGiftOpen = row.starGiftOpen;
        run.StarTargetOpen = row.starTargetOpen;
        run.BasicRoleID = row.basicRoleID;
        run.SpecialRoleID = row.specialRoleID;
        run.SpecialRolePackageID = row.specialRolePackageID;
        run.SpecialRolePackageIcon = row.specialRolePackageIcon;
    }

    /// <summary>
    /// Reports -1 when no run is chosen.
    /// </summary>
    [GameStep(GamePhase.PlayerReport, 5)]
    private void ReportTheme() => BISystem.Report("theme_id", _current?.ThemeID ?? -1);
}
