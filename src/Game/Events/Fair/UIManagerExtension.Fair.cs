/*
 * Names the panels that belong to a theme's street and clears the screen down to the main ones and
 * the top bar.
 */
using Game.Events.Fair;

namespace Game.Home;

public static partial class UIManagerExtension
{
    public static readonly string[] ActivityTheme_MainViewsNameList =
        [nameof(UILevelMsgView), nameof(UISkillView), nameof(UIActivityThemeMainView)];

    public static readonly string[] ACTIVITY_THEMEOtherViewsNameList =
    [
        nameof(UIActivityThemePassView), nameof(UIActivityThemeRoleMainView), nameof(UIActivityThemeLearnView),
        nameof(UIActivityThemeNurturingView), nameof(UIActivityThemeMysticView),
    ];

    public static void CloseAllViewsWithoutActivityThemeDefaultMainViews()
    {
        Manager.CloseAllWithoutSome([.. ActivityTheme_MainViewsNameList, nameof(UITopBarView)]);
        // The main view stays open, so its tab is switched off by message; -1 is ThemeTab.None.
        MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post(-1, false, null);
    }
}
