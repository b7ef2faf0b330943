namespace Game.Modes.Towers;

/// <summary>The endless tower from the hero's floor upwards, each floor with its guardian and its reward.</summary>
public sealed class UITowerMainView : UIBaseView<UITowerMainComponents, UITowerMainModel>
{
    private const int FloorsInView = 6;
    private const float FloorHeight = 400;
    private const float WalkDistance = 420;
    private const float WalkSeconds = 1.2f;
    private const float DefeatSeconds = 0.9f;
    private const float ClimbSeconds = 0.45f;
    private const int EnterScreenStep = 2;

    private static readonly Vector2 RankPlace = new(12, 216);

    protected override UITowerMainModel DefaultModel => new(UITowerMainModel.NoClimb);

    private static TowerSystem Rules => TowerSystem.GetInstance();

    private static TowerProxy Store => TowerProxy.GetInstance();

    public override void Dismiss()
    {
        CloseSelf();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Enter.Clicked.Add(GotoFight);
        Ui.DailyBox.Clicked.Add(() => UIManager.GetInstance().Open<UITowerDailyBoxView>());
        Ui.BoxDot.Watch(() => Rules.EnableCollectDailyBox());
        Ui.Pass.Active = Rules.HasPass;
        Ui.Pass.Clicked.Add(() => UIManager.GetInstance().Open<UIPataPassView>());
        Ui.PassDot.Watch(() => PataPassSystem.GetInstance().HasRedpoint);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        UIManager.GetInstance().Open<UIRankMiniView>(new UIRankModel(RankType.TOWER) { miniPosition = RankPlace });
        Ui.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        (Ui.Hero.Motion, Ui.Hero.LocalPosition) = ("idle", Vector2.Zero);
        Ui.Enter.Interactable = Rules.CheckAndGotoUpperLayer();
        ShowFloors(Rows<TowerTableData>.Find(Model.previousLayerNum) ?? Rules.Layer);
        if (Model.previousLayerNum != UITowerMainModel.NoClimb)
        {
            PlayClimb();
        }
        else if (Store.Data.IsFirstEntry)
        {
            Store.Data.IsFirstEntry = false;
            PlayArrival();
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        Ui.Title.Text = Rules.GetTowerTitleText();
        Ui.Pass.Caption.Format("爬塔通行证入口显示层数", Math.Min(Rules.Layer.towerID, TowerTableData.MaxTowerNum1), TowerTableData.MaxTowerNum1);
    }

    // A settled fight waits behind this screen, however it is left.
    protected override void OnCloseFunction()
    {
        UIManager.GetInstance().Close<UIRankMiniView>();
        MSG_TOWER_TRY_CLOSE_FAIL_SETTLEMENT.Post();
    }

    private void GotoFight()
    {
        if (Ui.Enter.Interactable)
        {
            UIManager.GetInstance().Open<UITowerEnterView>();
            BIEventHelper.SendEnterTower(EnterScreenStep);
        }
    }

    private void ShowFloors(TowerTableData lowest)
    {
        var isUpperPart = lowest.towerID > TowerTableData.MaxTowerNum1;
        var (bottom, top) = isUpperPart
            ? (TowerTableData.MaxTowerNum1 + 1, TowerTableData.MaxTowerNum2)
            : (TowerTableData.MinTowerNum, TowerTableData.MaxTowerNum1);
        var colour = isUpperPart ? "-night" : "";
        var layers = TowerTableData.Above(lowest.towerID).Where(layer => layer.towerID <= top).Prepend(lowest).Take(FloorsInView).ToList();
        Ui.Tower.LocalPosition = Ui.Clouds.LocalPosition = Vector2.Zero;
        Ui.Sky.Color = Theme.ColorOf(isUpperPart ? "plum-3" : "rare");
        Ui.Ground.Show((lowest.towerID == bottom ? "tower-base" : "tower-floor") + colour);
        Ui.Roof.Show("tower-roof" + colour);
        Ui.Roof.Bottom = (layers.Count + 1) * FloorHeight;
        Ui.Floors.Show(layers, (floor, layer) =>
        {
            floor.Root.Show("tower-floor" + colour);
            floor.Root.Bottom = (layers.IndexOf(layer) + 1) * FloorHeight;
            ShowFloor(floor, layer);
        });
    }

    private void ShowFloor(UITowerMainComponents.Floor floor, TowerTableData layer)
    {
        floor.Root.Name = $"Layer_{layer.towerID}";
        floor.Number.Text = $"{layer.towerID}";
        floor.Guardian.Active = floor.Awards.Active = !Store.IsCompleteSpecialLayer(layer.towerID);
        floor.Guardian.Clicked.Set(GotoFight);
        (floor.Boss.Figure, floor.Boss.Motion, floor.Boss.Alpha) = (layer.bossSpineAsset, "idle", 1);
        floor.Awards.ShowDrop(layer.dropID);
    }

    private void PlayArrival()
    {
        (Ui.Hero.Motion, Ui.Hero.LocalPosition) = ("walk", new Vector2(-WalkDistance, 0));
        Ui.Hero.TweenLocalX(0, WalkSeconds).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            Ui.Hero.Motion = "idle";
            Ui.Hero.PlayOnce("roar");
        });
    }

    private void PlayClimb()
    {
        var cleared = Ui.Floors[0];
        cleared.Guardian.Active = true;
        cleared.Boss.Motion = "die";
        Ui.Hero.PlayOnce("cheer");
        cleared.Boss.TweenAlpha(0, DefeatSeconds).WithEase(Ease.InCubic).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            if (Rules.Layer.towerID != Model.previousLayerNum)
            {
                JumpUp();
            }
        });
    }

    private void JumpUp()
    {
        Ui.Hero.PlayOnce("jump");
        Ui.Tower.TweenLocalY(FloorHeight, ClimbSeconds).WithEase(Ease.OutCubic).Unscaled().OwnedBy(OpenScope).OnComplete(() =>
        {
            ShowFloors(Rules.Layer);
            Ui.Dust.Play();
            UIManager.GetInstance().PlayOneShot("stomp");
        });
    }
}
