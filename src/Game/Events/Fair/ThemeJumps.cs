/*
 * Answers the jump ids of a theme. Jumps within it first close the windows over its main screens;
 * then ToStreet is done, ToRank opens a window, and the others post a message that switches the
 * tab. ToHero may be called from outside the theme, so it checks access first and then hands over
 * to the jump for the special hero.
 */
using static Game.Config.GameConstants;

namespace Game.Events.Fair;

/// <summary>The ways to the tabs of the running theme and to its hero.</summary>
public static class ThemeJumps
{
    [Jump(Game_Interface_Activity_Theme_Main)]
    internal static void ToStreet(object? args) => UIManagerExtension.CloseAllViewsWithoutActivityThemeDefaultMainViews();

    [Jump(Game_Interface_Activity_Theme_Pass)]
    internal static void ToPass(object? args) => ToTab(0, Game_Interface_Activity_Theme_Pass);

    /// <summary>
    /// Both heroes share tab 1, so the jump id sent along is what tells them apart.
    /// </summary>
    [Jump(Game_Interface_Activity_Theme_Basic_Role)]
    internal static void ToBasicRole(object? args) => ToTab(1, Game_Interface_Activity_Theme_Basic_Role);

    [Jump(Game_Interface_Activity_Theme_Special_Role)]
    internal static void ToSpecialRole(object? args) => ToTab(1, Game_Interface_Activity_Theme_Special_Role);

    [Jump(Game_Interface_Activity_Theme_Learn)]
    internal static void ToLearn(object? args) => ToTab(2, null);

    [Jump(Game_Interface_Activity_Theme_Talent_Tree)]
    internal static void ToTalentTree(object? args) => ToTab(3, null);

    /// <summary>
    /// The ranking is a window of its own and not a tab, so no switch is posted.
    /// </summary>
    [Jump(Game_Interface_Activity_Theme_Rank)]
    internal static void ToRank(object? args)
    {
        UIManagerExtension.CloseAllViewsWithoutActivityThemeDefaultMainViews();
        UIManager.GetInstance().Open<UIActivityThemeRankView>();
    }

    /// <summary>The argument is the hero that the player is after.</summary>
    [Jump(FeatureJumps.ThemeHero)]
    internal static void ToHero(object? role)
    {
        // A closed system gets its unlock tip first. After that the theme must be playable and the
        // argument an int equal to the run's special hero; null, another type or another hero ends
        // in the last tip.
        if (!SystemManagement.IsSystemOpen(SystemIds.ThemedActivity))
        {
            UICommonTools.ShowUnlockTips(SystemIds.ThemedActivity);
        }
        else if (ActivityThemeSystem.IsPlayable && role is int id && id == ActivityThemeProxy.CurrentStorageHelper.SpecialRoleID)
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            UIManagerExtension.InterfaceJumpFunction(Game_Interface_Activity_Theme_Special_Role);
        }
        else
        {
            UICommonTools.ShowTips("对应活动尚未开启");
        }
    }

    /// <summary>
    /// The windows are closed before the message, so that the tab is in view when it switches.
    /// </summary>
    private static void ToTab(int tab, string? jumpId)
    {
        UIManagerExtension.CloseAllViewsWithoutActivityThemeDefaultMainViews();
        MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post(tab, true, jumpId);
    }
}
