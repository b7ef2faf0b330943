using Game.Debug;
using Game.Events.Fair;
using static Game.Config.GameConstants;

namespace Economy;

/// <summary>Plays the fair's next theme to its end, in three visits of ten minutes a day.</summary>
public sealed class FairTrial(HeadlessHost host)
{
    private const int LooksPerVisit = 120;
    private const int LooksPerChallenge = 6;
    private const double SecondsBetweenLooks = 5;

    private static readonly TimeSpan Away = TimeSpan.FromHours(7.8);

    private static RTSActivityThemeItemData Run => ActivityThemeProxy.CurrentStorageHelper;

    private static SystemsManager_ActivityTheme Systems => SystemsManager_ActivityTheme.GetInstance();

    public Trial Play()
    {
        var current = ActivityThemeSystem.Current;
        while (ActivityThemeSystem.Current.ID == current.ID || !ActivityThemeSystem.IsPlayable)
        {
            host.Skip(TimeSpan.FromHours(1));
        }

        var theme = ActivityThemeSystem.Current;
        var levels = LevelTableDataCenter.GetInstance().activityThemeLevelHelper.GetLevelIDsByThemeID(theme.Row.type).Order().ToList();
        var won = 0;
        while (theme.GetActivityState() == ActivityState.PLAY && ActivityThemeSystem.Enter(theme))
        {
            Visit();
            won = levels.Count(level => LevelReminder.GetInstance().PassCount(level) > 0);
            host.ReturnToStreet();
            host.Skip(Away);
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        }

        return new Trial(won, levels.Count);
    }

    private void Visit()
    {
        host.Await(GAME_STATE_ACTIVITY_THEME);
        host.Advance(1);
        if (UIManager.GetInstance().PanelIsOpen<UIActivityThemeOnHookAwardView>())
        {
            UIManager.GetInstance().GetPanelView<UIActivityThemeOnHookAwardView>().Dismiss();
        }

        for (var look = 0; look < LooksPerVisit; look++)
        {
            host.Advance(SecondsBetweenLooks);
            Grow();
            if (look % LooksPerChallenge == 0 && Run.CurrentEpisodeMode == LEVEL_MODEL_LOOP)
            {
                MSG_LEVEL_LAUNCH_CHALLENGE.Post();
            }
        }
    }

    private static void Grow()
    {
        FastForward.BuyGrowth(Systems.AttributeGrowthSystem);
        while (ActivityThemeTaskSystem.CollectActivityThemeTaskAward(default) || ActivityThemeSummonSystem.SummonOnceTime(default) != null
            || Systems.roleSystem.FeedCrystal(Run.RoleData.CurrentRoleID))
        {
        }

        if (Systems.roleSystem.Promote(Run.RoleData.CurrentRoleID))
        {
            MSG_ROLE_PROMOTE_DONE.Post(Run.RoleData.CurrentRoleID);
        }
    }
}
