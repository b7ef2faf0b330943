/*
 * Connects the parts of the main screen to messages and to the update loop. Listeners set up on
 * loading belong to ViewScope, those set up on opening to OpenScope. Each update drives the dock
 * and the soft guide, while combat power, red points and the hand on the team are polled at a
 * slower pace. Flying coins and props are passed on to the dock's tabs.
 */
using static Game.Config.GameConstants;

namespace Game.Home;

/// <summary>The lower part of the main screen: combat power, the line-up, the growth rows and the dock of tabs.</summary>
public sealed class UIMainView : UIBaseView<UIMainComponents>
{
    private const float RefreshSeconds = 0.5f;
    private const long MissionTriggerMilliseconds = 100;

    private SoftGuide _softGuide = null!;
    private float _timer;

    public MainDock Dock => Ui.Dock;

    public UIMain_RoleItemContentView RoleStrip => Ui.RoleStrip;

    /// <summary>What the plus beside a currency does at home: it leads to the shelf that sells it, or says where it is found.</summary>
    public static void OnClickAddButton(int currency)
    {
        if (currency is CURRENCY_TYPE_DIAMOND or CURRENCY_TYPE_BLUE_DIAMOND)
        {
            var shelf = currency == CURRENCY_TYPE_DIAMOND ? SystemIds.ShopDiamonds : SystemIds.ShopBlueDiamonds;
            UIManagerExtension.InterfaceJumpFunction(shelf);
        }
        else
        {
            UILackView.ShowWays(currency);
        }
    }

    /// <summary>
    /// Dock.OnLoaded builds the tabs that OnOpen and the dock's indexer rely on. The soft guide
    /// must exist before its listener is registered, as the delegate is bound to that instance.
    /// </summary>
    protected override void OnLoadedFunction()
    {
        TopBarModel.OnClickAddButtonCallBack = OnClickAddButton;
        Dock.OnLoaded(ViewScope);
        RoleStrip.OnLoaded();
        _softGuide = new SoftGuide(Ui.Growth, Ui.HandToDown, Ui.HandToUp);
        MSG_TUTORIAL_EVENT.Listen(ViewScope, _softGuide.OnTutorialEvent);
        // A new role refreshes the red points at once instead of at the next poll.
        MSG_ROLE_OBTAIN_ROLE.Listen(ViewScope, _ => Dock.UpdateRedpoints());
    }

    protected override void OnOpenFunction()
    {
        Dock.OnOpen(OpenScope);
        RoleStrip.OnOpen(OpenScope);
        Ui.Growth.Show(SystemsManager.GetInstance());
        // Has to come before WhenOpen, whose callback turns the goal off again; set afterwards, it
        // could undo that.
        Ui.PowerPlate.ShowsGoal = true;
        SystemManagement.WhenOpen(SystemIds.Team, OpenScope, MakeRoomForRoleStrip);
        MSG_UI_SWITCH_MAIN_TOGGLE.Listen(OpenScope, Dock.SwitchToggleOn);
        MSG_UI_SWITCH_MIAN_ALL_TOOGLE_OFF.Listen(OpenScope, Dock.SwitchAllToggleOff);
        MSG_FLYING_COIN.Listen(OpenScope, OnReceiveFlyingCoinMsg);
        MSG_FLYING_CUSTOM_ICON_PROP.Listen(OpenScope, OnReceiveFlyingPropMsg);
    }

    protected override void RefreshLocalizationFunction() => Ui.PowerPlate.ShowAtOnce();

    protected override Tween CreateOpenMotion() => Ui.Panel.SlideIn();

    /// <summary>
    /// The id of the main task is read when the delay has run out, not when the animation ends.
    /// </summary>
    protected override void OnOpenAnimationDoneFunction() => OpenScope.After(
        MissionTriggerMilliseconds,
        () => MSG_TUTORIAL_TRIGGER.Post(Tutorial.Trigger.MISSION_START, TaskSystem.GetInstance().CurrentID_mainTask, 0));

    /// <summary>
    /// The guide's hands are hidden but its row is kept, so an unfinished guide goes on when
    /// updates resume.
    /// </summary>
    protected override void OnCloseFunction()
    {
        Dock.OnClose();
        _softGuide.HideHands();
    }

    protected override void UpdateFunction(float deltaTime)
    {
        Dock.Update();
        _softGuide.Update();
        _timer += deltaTime;
        if (_timer >= RefreshSeconds)
        {
            // Starting again from 0 drops the surplus: a frame of 2 seconds causes one refresh,
            // not four.
            _timer = 0;
            Ui.PowerPlate.CountToPresent();
            Dock.UpdateRedpoints();
            // The strip may point at the team only while neither the soft guide nor the task view
            // claims the player's attention.
            RoleStrip.PointAtTeam(isFree: !_softGuide.InGuide && !IsTaskPointedAt());
        }
    }

    private static bool IsTaskPointedAt() =>
        UIManager.GetInstance() is var views && views.PanelIsOpen<UITaskView>() && views.GetPanelView<UITaskView>().IsPointedAt;

    // These screens fly their own currency to their own counter.
    private static bool IsCaughtElsewhere(int currency) => currency switch
    {
        CURRENCY_TYPE_RING_ESSENCE => UIManager.GetInstance().PanelIsOpen<UIRingView>(),
        CURRENCY_TYPE_ALCHEMY => UIManager.GetInstance().PanelIsOpen<UIAlchemyView>(),
        _ => false,
    };

    /// <summary>
    /// Redraws explicitly because CountToPresent does so only when the power has changed; the goal
    /// would otherwise stay visible until then.
    /// </summary>
    private void MakeRoomForRoleStrip()
    {
        Ui.PowerPlate.ShowsGoal = false;
        Ui.PowerPlate.ShowAtOnce();
    }

    /// <summary>
    /// Nothing flies here if another open screen catches the currency or if no tab lists it.
    /// </summary>
    private void OnReceiveFlyingCoinMsg(int currency, int count, Vector2 start, bool flyingInUI)
    {
        if (!IsCaughtElsewhere(currency))
        {
            Dock.TabCatching(currency)?.Coins.StartFly(currency, start, count, flyingInUI);
        }
    }

    /// <summary>
    /// Props fly to the Role tab whatever they are, and the atlas name is not used.
    /// </summary>
    private void OnReceiveFlyingPropMsg(Vector2 start, int count, string atlas, string sprite, bool flyingOnUI)
    {
        Dock[MainTab.Role].Icons.StartFly(start, count, sprite, flyingOnUI);
    }
}
