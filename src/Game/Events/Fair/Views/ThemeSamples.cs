using Game.Events.Holy;

namespace Game.Events.Fair;

/// <summary>The state in which previews show the screens of a theme.</summary>
public static class ThemeSamples
{
    /// <summary>Begins a run of the running theme without entering it. The screens take no model, so it answers none.</summary>
    public static UIModel? BeginRun() => Begin(ActivityThemeTableDatas.Foremost);

    public static UIModel? GatherSpirits()
    {
        Begin(ActivityThemeTableDatas.GetAllActivityShow().First(theme => theme.Row.MagicOpen == 1));
        ActivityHolySystem.IssueMystic(ActivityHolySystem.Current!.Mystics[0].ID);
        return null;
    }

    private static UIModel? Begin(ScheduledTheme theme)
    {
        var store = ActivityThemeProxy.GetInstance();
        var run = store.GetStorageItemData(theme.ID) ?? store.CreateItemData(theme);
        var levels = LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetLevelIDsByThemeID(run.ThemType);
        run.CurrentEpisodeID = levels[^1];
        run.FirstEnterActivityThemeScene = false;
        ActivityThemeSystem.GetInstance().OnEnterActivityThemeStatus(theme.ID);

        // The street behind the preview goes on with its own spirits.
        var spirits = HolyProxy.GetInstance().SkillCaster;
        var fighting = spirits.SkillList;
        SystemsManager_ActivityTheme.GetInstance().Init(run);
        spirits.SetSkills(fighting);
        ActivityThemeTaskSystem.ActiveTask();
        return null;
    }
}
