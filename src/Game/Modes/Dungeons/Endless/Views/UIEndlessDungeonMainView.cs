/*
 * Runs the endless dungeon's screen as a chain of timed steps. Opening locks the buttons, draws
 * the layers and a millisecond later starts either the team's entrance or, after a won fight, the
 * farewell to the beaten layer. Both routes end in OnTeamArrived, which unlocks the buttons; once
 * all layers are done there is no team to wait for and only the list is freed. The challenge
 * button locks them again and sends the team off towards the choice of roles. Every step finds its
 * floor through _shownLayer, so that field has to change before the steps that read it.
 */
namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon from the top down: the team on its floor, and the bosses who wait below.</summary>
public sealed class UIEndlessDungeonMainView : UIBaseView<UIEndlessDungeonMainComponents, UIEndlessDungeonMainModel>
{
    /// <summary>
    /// In milliseconds, like the other delays given to OpenScope.After.
    /// </summary>
    private const long LongestWaitForRewards = 3000;
    private static readonly Vector2 RankPlace = new(12, 216);

    /// <summary>
    /// The layer the team stands on, which stays one behind Store.CurrentLayer until the win has
    /// been shown.
    /// </summary>
    private int _shownLayer;
    private bool _hasPlayedWin;
    private bool _enterAnimationDone;

    [Jump(SystemIds.EndlessDungeon)]
    internal static void Jump(object? args)
    {
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        UIManager.GetInstance().Open<UIEndlessDungeonMainView>(new UIEndlessDungeonMainModel { PlayEnterSceneAniamtion = true });
    }

    protected override UIEndlessDungeonMainModel DefaultModel => new();

    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();
    private static UIManager Views => UIManager.GetInstance();

    public override void Dismiss()
    {
        // Leaving by this way obeys the same lock as the close button, so nothing happens while
        // the team walks off to its fight.
        if (Ui.Close.Interactable)
        {
            CloseSelf();
            MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
        }
    }

    protected override void OnLoadedFunction()
    {
        Ui.Enter.Clicked.Add(OnClickChallengeButton);
        Ui.Award.Clicked.Add(() => Views.Open<UIEndlessDungeonProgressRewardView>());
        Ui.Shop.Clicked.Add(() => Views.Open<UIEndlessDungeonShopView>());
        Ui.Pass.Clicked.Add(() => Views.Open<UIEndlessPassView>());
        Ui.TeamMode.Clicked.Add(() => UICommonTools.ShowTips("解锁提示key18"));
        Ui.EnterDot.Watch(() => Store.IsUntriedToday && !Store.IsAllDone);
        Ui.AwardDot.Watch(() => Store.CanReceive());
        Ui.ShopDot.Watch(EndlessDungeonShopSystem.Redpoint);
        Ui.PassDot.Watch(() => EndlessPassSystem.GetInstance().HasRedpoint);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        Views.Open<UIRankMiniView>(new UIRankModel(RankType.DUNGEON) { miniPosition = RankPlace });
        MSG_ENDLESS_DUNGEON_RECEIVED_REWARD.Listen(OpenScope, Ui.Progress.Refresh);
        // Cleared before the rows are filled, because their callback reads _enterAnimationDone.
        // Left true from an earlier opening, it would stand the team in its place before it has
        // walked in.
        _hasPlayedWin = _enterAnimationDone = false;
        SetOperateButtonInteractable(false);
        Ui.Enter.Key = Store.IsAllDone ? "endless_bottom" : "按钮挑战";
        // Has to follow the lock above, which also turns Close off; the player may leave during
        // the entrance.
        Ui.Close.Interactable = true;
        // After a win the store already points to the next layer. With CurrentLayer 5, layer 4 is
        // drawn first and PlayWin moves on to 5; at layer 1 there is no earlier floor to show.
        var showsWin = Model.ChallengeSuccess && !Store.IsAllDone && Store.CurrentLayer > 1;
        ShowLayers(showsWin ? Store.CurrentLayer - 1 : Store.CurrentLayer);
        // Jumps without animation, so that the row of _shownLayer is in view when the delayed step
        // looks it up.
        StartSlide(hasAni: false);
        OpenScope.After(1, showsWin ? WaitForRewards : PlayItemEnterAnimation);
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Progress.Refresh();
        var pass = EndlessPassSystem.GetInstance();
        Ui.Pass.Caption.Format("僵尸通行证入口显示层数", pass.CurLayer, pass.NextLayer);
    }

    // A settled fight waits behind this screen and the choice of the next team, however they are left.
    protected override void OnCloseFunction()
    {
        Views.Close<UIRankMiniView>();
        ShownItems().ForEach(static item => item.OnClose());
        if (!Views.PanelIsOpen<UIEndlessDungeonChooseRoleView>())
        {
            MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Post();
        }
    }

    /// <summary>
    /// Covers just the rows in view at this moment, so the list is built anew at each call.
    /// </summary>
    private List<UIEndlessDungeonItemView> ShownItems() => [.. Ui.Layers.ShownRows.Select(row => (UIEndlessDungeonItemView)row.Root)];

    /// <summary>
    /// Throws if the layer's row is not in view; callers have to bring it there first.
    /// </summary>
    private UIEndlessDungeonItemView ItemOf(int layer) => ShownItems().First(item => item.LayerID == layer);

    private void ShowLayers(int currentLayer)
    {
        _shownLayer = currentLayer;
        // The callback reads the field and not the parameter, so a row filled later, by scrolling,
        // follows the layer the team has reached by then.
        Ui.Layers.Show<UIEndlessDungeonMainComponents.Layer, EndlessDungeonTableDataItem>(EndlessDungeonProxy.Layers.Items, (row, layer) =>
        {
            row.Root.Init(layer);
            if (Store.IsAllDone && layer.ID == _shownLayer)
            {
                row.Root.ShowAllDone();
            }
            else
            {
                row.Root.SwitchStatus(_shownLayer);
            }

            if (_enterAnimationDone)
            {
                // Scrolled back into view; without a team this does nothing.
                row.Root.Roles.StayAtIdlePos();
            }
        });
    }

    /// <summary>
    /// Layers count from 1 and list items from 0, so layer 4 is item 3.
    /// </summary>
    private void StartSlide(bool hasAni) => Ui.Layers.GotoItem(_shownLayer - 1, hasAni, toMiddle: true);

    // While the team moves the list stands still, so that no floor leaves the screen in the middle of its part.
    private void SetOperateButtonInteractable(bool isInteractable) =>
        Ui.Enter.Interactable = Ui.Close.Interactable = Ui.Layers.Interactable = isInteractable;

    private void PlayItemEnterAnimation()
    {
        if (Store.IsAllDone)
        {
            // OnTeamArrived is not called here, so the challenge button stays off.
            Ui.Layers.Interactable = true;
        }
        else if (Model.PlayEnterSceneAniamtion)
        {
            ItemOf(_shownLayer).Roles.Go2Scene(OnTeamArrived);
        }
        else
        {
            ItemOf(_shownLayer).Roles.StayAtIdlePos();
            OnTeamArrived();
        }
    }

    private void OnTeamArrived()
    {
        // From here on, rows that scroll into view place their team at once.
        _enterAnimationDone = true;
        SetOperateButtonInteractable(true);
    }

    /// <summary>
    /// Holds the win back while the reward window covers the screen. It plays when that window
    /// closes or after 3000 milliseconds, whichever comes first.
    /// </summary>
    private void WaitForRewards()
    {
        ItemOf(_shownLayer).Roles.StayAtIdlePos();
        if (!Views.PanelIsOpen<UIInfoDropRewardView>())
        {
            PlayWin();
            return;
        }

        OpenScope.After(LongestWaitForRewards, PlayWin);
        Views.OnViewClose.Add(OpenScope, name =>
        {
            if (name == nameof(UIInfoDropRewardView))
            {
                PlayWin();
            }
        });
    }

    private void PlayWin()
    {
        // The timer and the closing of the reward window can both arrive here; the second finds
        // the flag set and does nothing.
        if (_hasPlayedWin)
        {
            return;
        }

        _hasPlayedWin = true;
        var won = ItemOf(_shownLayer);
        won.OpenDoor();
        // Each step starts in the callback of the one before: the boss dies, the team leaves, and
        // only then does the next layer take over.
        won.BossGo2Die(() => won.Roles.GoAway(() =>
        {
            // Must come first, since the statuses, the entrance and the slide below all work from
            // the new layer.
            _shownLayer = Store.CurrentLayer;
            ShownItems().ForEach(item => item.SwitchStatus(_shownLayer));
            // Runs before the slide, so it relies on the next layer's row already being in view
            // beside the beaten one.
            ItemOf(_shownLayer).Roles.Go2Scene(OnTeamArrived);
            StartSlide(hasAni: true);
        }));
    }

    private void OnClickChallengeButton()
    {
        SetOperateButtonInteractable(false);
        StartSlide(hasAni: true);
        // Waits for the slide to end plus 50 milliseconds: a TweenTime of 0.3 seconds gives 350.
        // The team then strikes on a floor that has come to rest.
        OpenScope.After((long)(Ui.Layers.TweenTime * TimeHelper.MillisecondsPerSecond) + 50, () =>
            ItemOf(_shownLayer).Roles.Go2Fight(() =>
            {
                // With it go the shop, the pass or the ranks, opened while the team walked.
                UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
                var levelID = EndlessDungeonProxy.Layers.GetItem(_shownLayer).LevelID;
                Views.Open<UIEndlessDungeonChooseRoleView>(new UIEndlessDungeonChooseRoleModel(levelID));
            }));
    }
}
