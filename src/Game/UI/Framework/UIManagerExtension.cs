/// <summary>
/// What the view manager must know about particular screens: which make up the main screen, and which open only at times.
/// </summary>
public static class UIManagerExtension
{
    public static readonly string[] DefaultMainViewsNameList =
        ["UILevelMsgView", "UITaskView", "UISkillView", "UIMainView", "UISystemEntrancesView", "UIFloatageView", "UIBoradcastNewsView"];

    public static readonly string[] ActivityTheme_MainViewsNameList = ["UILevelMsgView", "UISkillView", "UIActivityThemeMainView"];

    public static readonly string[] ACTIVITY_THEMEOtherViewsNameList =
        ["UIActivityThemePassView", "UIActivityThemeRoleMainView", "UIActivityThemeLearnView", "UIActivityThemeNurturingView"];

    /// <summary>The pop-ups that a starting guide closes.</summary>
    public static readonly string[] DefaultPopViewsNameList = ["UIEvaluationScoreView", "UILimitedRolesPackageView", "UICheckInView"];

    private const int DefeatAdvicePauseSeconds = 180;

    private static UIManager Manager => UIManager.GetInstance();

    public static bool CheckOpenCondition(string name) => name switch
    {
        "UIChallengeFailedView" => TimeHelper.GetTimeStamp() - Manager.ViewOpenTimeStamp(name) >= DefeatAdvicePauseSeconds
            && !Manager.InTutorial && !Manager.PanelIsOpen(name),
        "UIDungeonChooseView" => !Manager.PanelIsOpen(name),
        "UILevelSettlementView" => Manager.IsAtMainViewScene(),
        _ => true,
    };

    /// <summary>Takes the player to a feature from anywhere; see <see cref="FeatureJumps"/>.</summary>
    public static void InterfaceJumpFunction(string systemID, object? args = null) => FeatureJumps.GetInstance().Jump(systemID, args);

    public static Vector2 GetTopBarTokenDummyPosition(int currencyType) =>
        Manager.GetPanelView<UITopBarView>().GetTokenDummyPosition(currencyType);

    public static void OpenDefaultMainViews()
    {
        foreach (var name in DefaultMainViewsNameList.Where(Manager.Views.Exists))
        {
            Manager.Open(name);
        }
    }

    public static void CloseDefaultMainViews() => Array.ForEach(DefaultMainViewsNameList, Manager.Close);

    public static void CloseAllViewsWithoutDefaultMainViews()
    {
        Manager.CloseAllWithoutSome([.. DefaultMainViewsNameList, "UICutSceneView", "UITopBarView"]);
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
    }

    public static void CloseAllViewsWithoutActivityThemeDefaultMainViews()
    {
        Manager.CloseAllWithoutSome([.. ActivityTheme_MainViewsNameList, "UITopBarView"]);
        MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post(-1, false, null);
    }

    public static void EnterMiningView()
    {
        LeaveMainScreen();
        Manager.OpenTopBarView(UIPanelLayer.Main, new UITopBarModel { ShowTokenIDs = GameConstants.CURRENCY_TYPE_OF_MINING });
        Manager.Open("UIMiningView");
    }

    /// <summary>Back from a room of the castle to the main screen with its castle tab.</summary>
    public static void ExitMiningView()
    {
        LeaveMainScreen();
        OpenDefaultMainViews();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.Castle, null);
    }

    public static void EnterHuntView()
    {
        LeaveMainScreen();
        Manager.Open<UIStrongholdMainView>();
    }

    public static void ExitHuntView() => ExitMiningView();

    public static void LeaveMainScreen()
    {
        CloseAllViewsWithoutDefaultMainViews();
        CloseDefaultMainViews();
    }
}
