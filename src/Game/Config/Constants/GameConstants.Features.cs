/*
 * Holds fixed values for separate features: the recharge switch, setting types, city war, the
 * sheep game and the interface names of the themed activity. The groups do not depend on each
 * other; only the theme names are gathered again, in a set that must be kept in step with them.
 */
using System.Collections.Frozen;

namespace Game.Config;

public static partial class GameConstants
{
    public const bool RechargeActivityEnable = false;

    public const int SETTING_TYPE_BGM = 1;
    public const int SETTING_TYPE_AMBIENT_SOUNDS = 2;
    public const int SETTING_TYPE_SCREEN_SHAKE = 3;
    public const int SETTING_TYPE_POWER_SAVING_MODEL = 4;
    /// <summary>
    /// Bounds of the setting types 1 to 4, to be moved when one is added. Full screen, 5, lies
    /// outside on purpose, so a loop over the bounds skips it.
    /// </summary>
    public const int SETTING_TYPE_MIN = 1;
    public const int SETTING_TYPE_MAX = 4;

    /// <summary>Belongs to the window, which remembers it itself.</summary>
    public const int SETTING_TYPE_FULL_SCREEN = 5;

    public const int CITYWAR_NEBULA_GROUP_PLAYER = 1;
    public const int CITYWAR_NEBULA_UPDATE_DISPERSE = 1;

    public const int SHEEP_MAX_SELECT_COUNT = 7;
    public const float SHEEP_CARD_SELECT_SCALE_BG = 1.05f;
    public const float SHEEP_CARD_SELECT_SCALE_ICON = 1f;
    public static readonly Vector2 SHEEP_MAP_OFFSET = new(-1.5f, -4.899f);

    public const string Game_Interface_Activity_Theme_Main = "activity_theme";
    public const string Game_Interface_Activity_Theme_Pass = "activity_theme_0";
    public const string Game_Interface_Activity_Theme_Basic_Role = "activity_theme_1_0";
    public const string Game_Interface_Activity_Theme_Special_Role = "activity_theme_1_1";
    public const string Game_Interface_Activity_Theme_Learn = "activity_theme_2";
    public const string Game_Interface_Activity_Theme_Talent_Tree = "activity_theme_3";
    public const string Game_Interface_Activity_Theme_Rank = "activity_theme_10";

    /// <summary>
    /// Matches whole names only: "activity_theme_1_0" is found, but the bare "activity_theme_1" is
    /// not.
    /// </summary>
    public static readonly FrozenSet<string> GameInterface_ActivityTheme =
    [
        Game_Interface_Activity_Theme_Main, Game_Interface_Activity_Theme_Pass, Game_Interface_Activity_Theme_Basic_Role,
        Game_Interface_Activity_Theme_Special_Role, Game_Interface_Activity_Theme_Learn, Game_Interface_Activity_Theme_Talent_Tree,
        Game_Interface_Activity_Theme_Rank,
    ];
}
