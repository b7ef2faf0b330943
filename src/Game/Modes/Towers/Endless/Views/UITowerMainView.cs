/*
 * Draws a window of floors from the current layer up and plays the hero's first entry or a climb.
 * OnOpenFunction settles which layer is current, records any move in _climb and draws the floors;
 * the animation starts only in OnOpenAnimationDoneFunction. A climb is first drawn from the layer
 * just cleared, then the tower sinks by one floor and ShowFloors redraws it from the new layer.
 * That redraw puts the tower back at its starting position, so each climb begins from the same
 * place.
 */
namespace Game.Modes.Towers;

/// <summary>The endless tower from the hero's floor upwards, each floor with its guardian and its reward.</summary>
public sealed class UITowerMainView : UIBaseView<UITowerMainComponents, UITowerMainModel>
{
    private const int FloorsInView = 6;
    private const float GroundHeight = 400;
    private const float FallSeconds = 0.2f;
    private const int EnterScreenStep = 2;

    private static readonly Vector2 RankPlace = new(12, 414);

    /// <summary>
    /// The climb still to be shown. It starts as the model, is replaced when a move up is
    /// announced, and returns to DefaultModel once the tower has fallen.
    /// </summary>
    private UITowerMainModel _climb = null!;

    [Jump(SystemIds.EndlessTower)]
    internal static void Jump(object? args) => UIManagerExtension.GoTo<UITowerMainView>();

    protected override UITowerMainModel DefaultModel => new(false, UITowerMainModel.NoLayer, UITowerMainModel.NoLayer);

    private static TowerSystem Rules => TowerSystem.GetInstance();

    private static TowerProxy Store => TowerProxy.GetInstance();

    /// <summary>
    /// A climb takes precedence over the first entry, which then stays pending for a later visit.
    /// </summary>
    private bool WalksIn => Store.IsFirstEntryTower && !_climb.showClimbingTowerAnimation;

    public override void Dismiss()
    {
        CloseSelf();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Enter.Clicked.Add(GotoFight);
        Ui.Pass.Active = Rules.HasPass;
        Ui.Pass.Clicked.Add(() => UIManager.GetInstance().Open<UIPataPassView>());
        Ui.PassDot.Watch(() => PataPassSystem.GetInstance().HasRedpoint);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        UIManager.GetInstance().Open<UIRankMiniView>(new UIRankModel(RankType.TOWER) { miniPosition = RankPlace });
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Ui.Hero.Stay();

        // A layer that was cleared without moving up is left behind now.
        _climb = Model;
        // Listening starts before CheckAndGotoUpperLayer, so that a move announced during that
        // call still reaches _climb before the floors are drawn.
        MSG_TOWER_GOTO_UPPER_LAYER.Listen(OpenScope, (previous, current) => _climb = new UITowerMainModel(true, previous, current));
        var canClimb = Rules.CheckAndGotoUpperLayer();
        SetInteractable(canClimb);
        Ui.Enter.Key = canClimb ? "爬塔界面文字key02" : "tower_top";
        // Without a climb the previous layer is -1, which has no row, so the current layer becomes
        // the lowest floor.
        ShowFloors(TowerTableDatas.GetTableData(_climb.previousLayerNum) ?? Rules.Layer);
        Ui.Hero.DoDisplay(!WalksIn);
        Ui.Bottom.Active = !WalksIn;
    }

    protected override void OnOpenAnimationDoneFunction()
    {
        if (WalksIn)
        {
            // WalksIn reads this flag, so it may be cleared only after the branch has been chosen.
            Store.IsFirstEntryTower = false;
            ShowFirstAppearance();
        }
        else if (_climb.showClimbingTowerAnimation)
        {
            ShowClimbingTowerAnimation();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Title.Text = Rules.GetTowerTitleText();
        // The count stops at the end of the lower part: if that were 100, layer 130 would show 100
        // of 100.
        Ui.Pass.Caption.Format(
            "爬塔通行证入口显示层数", Math.Min(Rules.Layer.towerID, TowerTableDatas.MaxTowerNum1), TowerTableDatas.MaxTowerNum1);
    }

    // A settled fight waits behind this screen, however it is left.
    protected override void OnCloseFunction()
    {
        Ui.Hero.DoDisplay(false);
        UIManager.GetInstance().Close<UIRankMiniView>();
        MSG_TOWER_TRY_CLOSE_FAIL_SETTLEMENT.Post();
    }

    private void SetInteractable(bool canEnter, bool canClose = true) =>
        (Ui.Enter.Interactable, Ui.Close.Interactable) = (canEnter, canClose);

    private void GotoFight()
    {
        // Guardians lead here as well as the button, so the button's state also blocks clicks on
        // them during an animation or at the top.
        if (Ui.Enter.Interactable)
        {
            UIManager.GetInstance().Open<UITowerEnterView>();
            BIEventHelper.SendEnterTower(EnterScreenStep);
        }
    }

    private void ShowFloors(TowerTableData lowest)
    {
        var isUpperPart = lowest.towerID > TowerTableDatas.MaxTowerNum1;
        // The tower is drawn in two parts with their own colours, and only the bottom layer of a
        // part stands on a base with stairs.
        var (bottom, top) = isUpperPart
            ? (TowerTableDatas.MaxTowerNum1 + 1, TowerTableDatas.MaxTowerNum2)
            : (TowerTableDatas.MinTowerNum, TowerTableDatas.MaxTowerNum1);
        var colour = isUpperPart ? "-night" : "";
        // Up to five layers above the lowest, cut at the top of its part so that one view never
        // mixes the two colours.
        var layers = TowerTableDatas.GetNextXTowerIDs(lowest.towerID, FloorsInView - 1).FindAll(id => id <= top);
        layers.Insert(0, lowest.towerID);
        Ui.Tower.LocalPosition = Vector2.Zero;
        Ui.Sky.Color = Ui.Haze.Color = Ui.Mist.Color = Theme.ColorOf(isUpperPart ? "plum-3" : "rare");
        Ui.Mist.BottomColor = Ui.Mist.Color.WithAlpha(0);
        Ui.Stairs.Active = lowest.towerID == bottom;
        Ui.Ground.Show((lowest.towerID == bottom ? "tower-base" : "tower-floor") + colour);
        Ui.Ground.Height = lowest.towerID == bottom ? GroundHeight : UITowerTowerController.LayerHeight;
        // Keeps the upper edge at 400 for either picture: a base 400 high starts at 0, a floor 568
        // high at -168.
        Ui.Ground.Bottom = GroundHeight - Ui.Ground.Height.Pixels;
        Ui.Roof.Show("tower-roof" + colour);
        // The roof rests on the last floor drawn: six floors put it at 400 + 6 * 568 = 3808.
        Ui.Roof.Bottom = GroundHeight + (layers.Count * UITowerTowerController.LayerHeight);
        Ui.Floors.Show(layers, (floor, layerID) =>
        {
            floor.Root.Show("tower-floor" + colour);
            floor.Root.Bottom = GroundHeight + (layers.IndexOf(layerID) * UITowerTowerController.LayerHeight);
            ShowFloor(floor, TowerTableDatas.GetTableData(layerID)!);
        });
    }

    private void ShowFloor(UITowerMainComponents.Floor floor, TowerTableData layer)
    {
        // The layer just cleared counts as complete, yet it keeps its guardian so that the climb
        // can show it dying.
        var isGuarded = !Store.IsCompleteSpecialLayer(layer.towerID) || layer.towerID == _climb.previousLayerNum;
        floor.Root.Name = $"Layer_{layer.towerID}";
        floor.Number.Text = $"{layer.towerID}";
        floor.Guardian.Active = floor.Awards.Active = isGuarded;
        floor.Guardian.Clicked.Set(GotoFight);
        floor.Boss.Figure = layer.bossSpineAsset;
        // The figure may have died and faded in an earlier climb.
        floor.Boss.Revive();
        floor.Awards.ShowDrop(layer.dropID);
    }

    private void ShowFirstAppearance()
    {
        SetInteractable(canEnter: false, canClose: false);
        // The path needs exactly five points; with any other number the hero does not walk and the
        // callback that enables the buttons is not called.
        Ui.Hero.FirstAppearanceShow([.. Ui.PathPoints.Children.Select(point => point.Position)], () =>
        {
            Ui.Bottom.Active = true;
            Ui.Bottom.SlideIn();
            SetInteractable(canEnter: true);
        });
    }

    private void ShowClimbingTowerAnimation()
    {
        // ShowFloors put the cleared layer lowest, so it is the first floor.
        var cleared = Ui.Floors[0];
        var seconds = cleared.Boss.GetDieDuration();
        cleared.Boss.ToDie();
        cleared.Awards.Active = false;
        // At the top the guardian still dies, but there is no floor to climb to.
        if (_climb.currentLayerNum == UITowerMainModel.NoLayer)
        {
            return;
        }

        // GotoUpperFloor reads Duration at once, so it is set first. The tower has fallen 0.2
        // seconds after the death clip, and the hero starts to reappear at 0.4.
        Ui.Hero.Duration = seconds;
        Ui.Hero.GotoUpperFloor();
        Ui.Clouds.MoveDown(seconds, FallSeconds);
        Ui.Tower.FallToNextLevel(seconds, FallSeconds, () =>
        {
            // ShowFloor reads _climb, so it is cleared before the redraw.
            _climb = DefaultModel;
            ShowFloors(Rules.Layer);
            Ui.Dust.Play();
            UIManager.GetInstance().PlayOneShot("stomp");
        });
    }
}
