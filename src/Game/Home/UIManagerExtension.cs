using Game.Events.Activities;
using Game.Events.Fair;
using Game.Events.PurchaseEvents;
using Game.Modes.BlocWar;
using Game.Modes.Dungeons;
using Game.Modes.Mining;

namespace Game.Home;

/// <summary>
/// What the view manager must know about particular screens: which make up the main screen, and which open only at times.
/// </summary>
public static class UIManagerExtension
{
    public static readonly string[] DefaultMainViewsNameList =
    [
        nameof(UILevelMsgView), nameof(UITaskView), nameof(UISkillView), nameof(UIMainView), nameof(UISystemEntrancesView),
        nameof(UIFloatageView), nameof(UIBoradcastNewsView),
    ];

    public static readonly string[] ActivityTheme_MainViewsNameList =
        [nameof(UILevelMsgView), nameof(UISkillView), nameof(UIActivityThemeMainView)];

    public static readonly string[] ACTIVITY_THEMEOtherViewsNameList =
    [
        nameof(UIActivityThemePassView), nameof(UIActivityThemeRoleMainView), nameof(UIActivityThemeLearnView),
        nameof(UIActivityThemeNurturingView), nameof(UIActivityThemeMysticView),
    ];

    /// <summary>The pop-ups that a starting guide closes.</summary>
    public static readonly string[] DefaultPopViewsNameList =
        [nameof(UIEvaluationScoreView), nameof(UILimitedRolesPackageView), nameof(UICheckInView)];

    /// <summary>No pop-up leaves the queue while one of these is open.</summary>
    public static readonly string[] BusyViews =
    [
        nameof(UIShopView), nameof(UIResearchView), nameof(UIMiningView), nameof(UIActivityPlayView), nameof(UI7DaysTaskView),
        nameof(UICastleView), nameof(UIAssaultDungeonChooseRoleView), nameof(UIBigMapView), nameof(UIRoleInfoView), nameof(UIPartnerView),
        nameof(UIWorldMapView), nameof(UISettingView), nameof(UIStoryRunningView),
        nameof(UIFirstPurchaseGiftpackageNewView),
    ];

    /// <summary>What merely floats over a screen.</summary>
    public static readonly string[] OverlayViews =
        [UIManager.DebugConsole, nameof(UITopBarView), nameof(UITipsView), nameof(UITopTipShowingView), nameof(UIIntensifyFCView)];

    private const int DefeatAdvicePauseSeconds = 180;

    private static readonly string[] UnaskedViews =
    [
        .. DefaultPopViewsNameList, nameof(UIActivityPopupView), nameof(UIMonsterStompPopUpView), nameof(UIBlocWarPopUpView),
    ];

    /// <summary>Whether a pop-up may open that the player did not ask for; not in a run that skips the story.</summary>
    public static bool MayInterrupt => !StoryTeller.GetInstance().IsMuted;

    private static UIManager Manager => UIManager.GetInstance();

    private static bool IsPlayerAway =>
        GameControl.GetCurrentStateId() is > GameConstants.GAME_STATE_LEVEL and not GameConstants.GAME_STATE_ACTIVITY_THEME
        || Battlefield.Level is { LevelType: > GameConstants.LEVEL_TYPE_MAIN and not GameConstants.LEVEL_TYPE_ACTIVITY_THEME };

    /// <summary>Whether a waiting pop-up would cover a fight or a mode that the player has gone to, without being part of it.</summary>
    public static bool IsUntimely(string name) => UnaskedViews.Contains(name) && IsPlayerAway;

    public static bool CheckOpenCondition(string name) => name switch
    {
        nameof(UIChallengeFailedView) => TimeHelper.GetTimeStamp() - Manager.ViewOpenTimeStamp(name) >= DefeatAdvicePauseSeconds
            && !Manager.InTutorial && !Manager.PanelIsOpen(name),
        nameof(UIDungeonChooseView) => !Manager.PanelIsOpen(name),
        "UILevelSettlementView" => Manager.IsAtMainViewScene(),
        _ => true,
    };

    /// <summary>Takes the player to a feature from anywhere, or says why not; see <see cref="FeatureJumps"/>.</summary>
    public static bool InterfaceJumpFunction(string systemID, object? args = null) => FeatureJumps.GetInstance().Jump(systemID, args);

    public static Vector2 GetTopBarTokenDummyPosition(int currencyType) =>
        Manager.GetPanelView<UITopBarView>().GetTokenDummyPosition(currencyType);

    public static void OpenDefaultMainViews()
    {
        foreach (var name in DefaultMainViewsNameList)
        {
            Manager.Open(name);
            Stage.Breathe();
        }
    }

    public static void CloseDefaultMainViews() => Array.ForEach(DefaultMainViewsNameList, Manager.Close);

    public static void CloseAllViewsWithoutDefaultMainViews()
    {
        Manager.CloseAllWithoutSome([.. DefaultMainViewsNameList, nameof(UICutSceneView), nameof(UITopBarView)]);
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Post();
    }

    /// <summary>Opens a screen over the main one, in place of all that lies there.</summary>
    public static void GoTo<TView>(UIModel? model = null) where TView : UIBaseView
    {
        CloseAllViewsWithoutDefaultMainViews();
        Manager.Open<TView>(model);
    }

    public static void CloseAllViewsWithoutActivityThemeDefaultMainViews()
    {
        Manager.CloseAllWithoutSome([.. ActivityTheme_MainViewsNameList, nameof(UITopBarView)]);
        MSG_ACTIVITY_THEME_MAIN_VIEW_SWITCH_TOGGLE.Post(-1, false, null);
    }

    public static void EnterMiningView()
    {
        LeaveMainScreen();
        Manager.OpenTopBarView(UIPanelLayer.Main, new UITopBarModel { ShowTokenIDs = GameConstants.CURRENCY_TYPE_OF_MINING });
        Manager.Open<UIMiningView>();
    }

    /// <summary>Shows a player who leaves a room of the castle the castle tab.</summary>
    public static void ExitMiningView() => ReturnTo(MainTab.Castle);

    public static void ExitHuntView() => ExitMiningView();

    /// <summary>Opens a tab of the main screen for a player who is on the way there.</summary>
    public static void ReturnTo(MainTab tab) =>
        GameControl.State<GameLevel>().ShowOnArrival(() => MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)tab, null));

    public static void LeaveMainScreen()
    {
        CloseAllViewsWithoutDefaultMainViews();
        CloseDefaultMainViews();
    }
}
