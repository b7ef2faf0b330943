/*
 * Runs the fishing mode from entry to exit. EnterFish opens a cut scene that is handed the change
 * of state, Open prepares the stay, and half a second later OnTimeOver shows the right view and
 * removes the cut scene. From then on the start and return messages call OpenUI, until Close ends
 * the stay.
 */
using Scheduler;

namespace Game.Modes.Fishing;

/// <summary>A stay at the water: the restaurant while the boat is at home, and the pond while it is away.</summary>
public sealed class FishingScene : SingletonObject<FishingScene>, IModeScene
{
    // Behind the shutter, so that the harbour is whole when it opens.
    private const int EntryMilliseconds = 500;

    /// <summary>
    /// Owns the entry delay and both listeners, so Close ends them together.
    /// </summary>
    private readonly Scope _stay = new();
    private long _enterTimeStamp;

    private static UIManager Views => UIManager.GetInstance();

    [GameStep(GamePhase.Start, 29)]
    public void Register() => GameControl.State<GameFishing>().Scene = this;

    [Jump(SystemIds.Fishing)]
    public static void EnterFish(object? args = null)
    {
        // Already at the water, so closing what covers it is enough.
        if (GameControl.GetCurrentStateId() == GameConstants.GAME_STATE_FISHING)
        {
            Views.Close<UIFishNewPassView>();
            Views.ClosePopView();
            return;
        }

        // Post is passed on, not called: the cut scene decides when the state changes.
        Views.Open<UICutSceneView>(new UICutSceneModel(MSG_GAMESTATE_GOTO_FISHING.Post));
        BIEventHelper.SendEnterFishPond(FishPondProxy.GetInstance().CurrentFishPondID, BIEventEnum.eEnterFishPondType.FromSlimeScene);
    }

    public static void Leave() => MSG_GAMESTATE_GOTO_SLIME.Post(null);

    public void Open(object? parameter)
    {
        _enterTimeStamp = TimeHelper.GetTimeStamp();
        UIManagerExtension.LeaveMainScreen();
        Views.OpenTopBarView(UIPanelLayer.Main, new UITopBarModel());
        // The kernel also ran while the player was away; a half-finished cast jumps to its result.
        GameServer.GetInstance().GetFishingKernelWrapper().TryIngorePhases();
        SoundManager.GetInstance().PlayMusic("fishing");
        _stay.After(EntryMilliseconds, OnTimeOver, TimeType.UpdateTimeIngorePause);
    }

    public void Update()
    {
        // An arrival is announced while the pond view is open, not before.
        if (Views.PanelIsOpen<UIFishMainView>())
        {
            FishProxy.GetInstance().AnnounceArrival();
        }
    }

    public void Close()
    {
        _stay.Dispose();
        BIEventHelper.SendQuitFishSceneEvent(_enterTimeStamp);
    }

    private void OnTimeOver()
    {
        MSG_FISH_START.Listen(_stay, OpenUI);
        MSG_FISH_BACK_RESTAURANT.Listen(_stay, OpenUI);
        OpenUI();
        // Closed after OpenUI, so that a view is already there underneath.
        Views.Close<UICutSceneView>();
        if (!Player.GetInstance().GetPlayerFlag(Player.PLAYER_FLAG_FISH_FIRST_ENTER))
        {
            // Set before the helper opens, so later visits skip it.
            Player.GetInstance().SetPlayerFlag(Player.PLAYER_FLAG_FISH_FIRST_ENTER, true);
            Views.Open<UIFishRestaurantHelperView>();
        }
    }

    /// <summary>
    /// Both messages lead here, and InHome alone decides which view replaces the other.
    /// </summary>
    private static void OpenUI()
    {
        var isHome = FishProxy.GetInstance().InHome;
        Views.Close<UIFishAreaView>();
        Views.Close(isHome ? nameof(UIFishMainView) : nameof(UIFishRestaurantView));
        Views.Open(isHome ? nameof(UIFishRestaurantView) : nameof(UIFishMainView));
    }
}
