/*
 * Opens, closes and clears the screens that make up the main screen, and answers what the view
 * manager and features ask about it. One list of names drives all of this: it sets the opening
 * order, what closes together and what survives a clearing. TellViewManager hands that list and
 * the away test to the view manager at the start of the game.
 */
namespace Game.Home;

// The main screen as a whole.
public static partial class UIManagerExtension
{
    public static readonly string[] DefaultMainViewsNameList =
    [
        nameof(UILevelMsgView), nameof(UITaskView), nameof(UISkillView), nameof(UIMainView), nameof(UISystemEntrancesView),
        nameof(UIFloatageView), nameof(UIBoradcastNewsView),
    ];

    /// <summary>The pop-ups that a starting guide closes.</summary>
    public static readonly string[] DefaultPopViewsNameList =
        [nameof(UIEvaluationScoreView), nameof(UILimitedRolesPackageView), nameof(UICheckInView)];

    /// <summary>
    /// False while the story teller is muted.
    /// </summary>
    public static partial bool MayInterrupt => !StoryTeller.GetInstance().IsMuted;

    private static UIManager Manager => UIManager.GetInstance();

    // The fair's street is not away.
    private static bool IsPlayerAway =>
        GameControl.GetCurrentStateId() is > GameConstants.GAME_STATE_LEVEL and not GameConstants.GAME_STATE_ACTIVITY_THEME
        || Battlefield.Level is { LevelType: > GameConstants.LEVEL_TYPE_MAIN and not GameConstants.LEVEL_TYPE_ACTIVITY_THEME };

    public static partial bool LeadsTo(string systemID) => FeatureJumps.Exists(systemID);

    public static partial bool InterfaceJumpFunction(string systemID, object? args) => FeatureJumps.GetInstance().Jump(systemID, args);

    public static Vector2 GetTopBarTokenDummyPosition(int currencyType) =>
        Manager.GetPanelView<UITopBarView>().GetTokenDummyPosition(currencyType);

    public static void OpenDefaultMainViews()
    {
        foreach (var name in DefaultMainViewsNameList)
        {
            // Views open one at a time in the order of the list, with a Breathe after each.
            Manager.Open(name);
            Stage.Breathe();
        }
    }

    public static void CloseDefaultMainViews() => Array.ForEach(DefaultMainViewsNameList, Manager.Close);

    public static partial void CloseAllViewsWithoutDefaultMainViews()
    {
        // The cut scene and the top bar survive too, though they are not in the list of main
        // views.
        Manager.CloseAllWithoutSome([.. DefaultMainViewsNameList, nameof(UICutSceneView), nameof(UITopBarView)]);
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
    }

    /// <summary>Shows a player who leaves a room of the castle the castle tab.</summary>
    public static void ExitMiningView() => ReturnTo(MainTab.Castle);

    /// <summary>
    /// Leads to the castle tab as well.
    /// </summary>
    public static void ExitHuntView() => ExitMiningView();

    /// <summary>Opens a tab of the main screen for a player who is on the way there.</summary>
    public static void ReturnTo(MainTab tab) =>
        GameControl.State<GameLevel>().ShowOnArrival(() => MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab, null));

    public static void LeaveMainScreen()
    {
        // The first call spares the main views and the second closes them; the cut scene and the
        // top bar stay open after both.
        CloseAllViewsWithoutDefaultMainViews();
        CloseDefaultMainViews();
    }

    [GameStep(GamePhase.Start, 9, 4)]
    private static void TellViewManager()
    {
        Manager.MainScreen = DefaultMainViewsNameList;
        // Wrapped in a lambda so that the state and the level are read at each question, not once
        // at the start.
        Manager.IsPlayerAway = () => IsPlayerAway;
    }
}
