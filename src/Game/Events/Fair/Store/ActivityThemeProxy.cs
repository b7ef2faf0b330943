namespace Game.Events.Fair;

/// <summary>Keeps the runs of the themes, and knows which of them is the current one.</summary>
public sealed class ActivityThemeProxy : ArchiveStore<ActivityThemeProxy, RTSActivityThemeData>
{
    private readonly RTSActivityThemeItemData _noRun = new();
    private RTSActivityThemeItemData? _current;

    /// <summary>The current run. Without one it is a blank record of theme 0 that is never saved.</summary>
    public static RTSActivityThemeItemData Run => GetInstance()._current ?? GetInstance()._noRun;

    public KwdList<int> ParticipatedInThemeIDList => Data.ParticipatedInThemeIDList;

    public KwdList<int> AlreadyCollectedAwardThemeTypeList => Data.CollectedAwardThemeIDList;

    public RTSActivityThemeItemData? GetStorageItemData(int themeID) => Data.DataDic.GetValueOrDefault(themeID);

    public void SwitchThemeID(int themeID) => _current = GetStorageItemData(themeID);

    public RTSActivityThemeItemData CreateItemData(ScheduledTheme theme)
    {
        var row = theme.Row;
        var run = new RTSActivityThemeItemData
        {
            ThemeID = theme.ID,
            ThemType = row.type,
            CurrentEpisodeID = LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetFirstLevelByThemeType(row.type),
            CurrentTaskID = ActivityThemeTaskSystem.ChainOf(row.type).FirstOrDefault(),
            BattlePassID = row.battlePassID,
            RankRewardType = row.rankAwardType,
            RankRobotType = row.rankRobotType,
            MagicOpen = row.MagicOpen == 1,
            StarGiftOpen = row.starGiftOpen,
            StarTargetOpen = row.starTargetOpen,
            BasicRoleID = row.basicRoleID,
            SpecialRoleID = row.specialRoleID,
            SpecialRolePackageID = row.specialRolePackageID,
            SpecialRolePackageIcon = row.specialRolePackageIcon,
            RoleData = new RTSRoleData { CurrentRoleID = row.basicRoleID, Moidfy_1_1_6 = true },
        };
        run.RoleData.DataDic.Add(row.basicRoleID, new RTSRoleItemData { RoleID = row.basicRoleID });
        Data.DataDic.Add(theme.ID, run);
        return run;
    }

    public void DeleteItemData(int themeID)
    {
        Data.DataDic.TryRemove(themeID);
        _current = _current?.ThemeID == themeID ? null : _current;
    }

    public override void OnFinished() => _current = null;

    [GameStep(GamePhase.PlayerReport, 5)]
    private void ReportTheme() => BISystem.Report("theme_id", _current?.ThemeID ?? -1);
}
