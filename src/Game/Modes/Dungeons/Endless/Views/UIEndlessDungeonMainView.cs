namespace Game.Modes.Dungeons;

/// <summary>The endless dungeon from the top down: the team in its layer, and the bosses who wait below.</summary>
public sealed class UIEndlessDungeonMainView : UIBaseView<UIEndlessDungeonMainComponents, UIEndlessDungeonMainModel>
{
    private const int BossesInSight = 5;
    private const float DoorDistance = 420;
    private const float ChargeDistance = 110;
    private const float WalkSeconds = 1;
    private const float ChargeSeconds = 0.45f;
    private const float DefeatSeconds = 1.5f;

    private static readonly Vector2 RankPlace = new(12, 216);

    private UIEndlessDungeonMainComponents.Layer? _room;
    private int _teamLayer;

    protected override UIEndlessDungeonMainModel DefaultModel => new();

    private static EndlessDungeonProxy Store => EndlessDungeonProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override void Dismiss()
    {
        CloseSelf();
        MSG_UI_SWITCH_MAIN_TOGGLE.Post((int)MainTab.BigMap, null);
    }

    protected override void OnLoadedFunction()
    {
        Ui.Enter.Clicked.Add(Challenge);
        Ui.Award.Clicked.Add(() => Views.Open<UIEndlessDungeonProgressRewardView>());
        Ui.Shop.Clicked.Add(() => Views.Open<UIEndlessDungeonShopView>());
        Ui.Pass.Clicked.Add(() => Views.Open<UIEndlessPassView>());
        Ui.EnterDot.Watch(() => Store.IsUntriedToday && !Store.IsAllDone);
        Ui.AwardDot.Watch(() => Store.CanReceive());
        Ui.ShopDot.Watch(EndlessDungeonShopSystem.Redpoint);
        Ui.PassDot.Watch(() => EndlessPassSystem.GetInstance().HasRedpoint);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        Views.Open<UIRankMiniView>(new UIRankModel(RankType.DUNGEON) { miniPosition = RankPlace });
        MSG_ENDLESS_DUNGEON_RECEIVED_REWARD.Listen(OpenScope, RefreshLocalizationFunction);
        var hasWon = Model.ChallengeSuccess && !Store.IsAllDone && Store.CurrentLayer > 1;
        Ui.Enter.Interactable = !hasWon && !Store.IsAllDone;
        ShowLayers(hasWon ? Store.CurrentLayer - 1 : Store.CurrentLayer, glides: false);
        if (hasWon)
        {
            OpenScope.After(1, PlayWin);
        }
        else if (Model.PlayEnterSceneAniamtion)
        {
            OpenScope.After(1, WalkIn);
        }
    }

    protected override void RefreshLocalizationFunction()
    {
        var (layer, wave) = EndlessLayer.ToShow(Store.Data.LevelID, Store.Data.Wave);
        Ui.Progress.Format("地牢进度文字数字", layer, wave);
        Ui.Milestones.Show(EndlessLayer.Get(Math.Clamp(Store.Data.ReceivedLevelID + 1, 1, EndlessLayer.MaxID)));
        Ui.Pass.Caption.Format(
            "僵尸通行证入口显示层数", Math.Max(0, Store.GetCompletedLayer()), EndlessPassSystem.GetInstance().NextLayer);
    }

    // A settled fight waits behind this screen, however it is left.
    protected override void OnCloseFunction()
    {
        Views.Close<UIRankMiniView>();
        MSG_ENDLESS_DUNGEON_TRY_CLOSE_SETTLEMENT.Post();
    }

    private void ShowLayers(int teamLayer, bool glides)
    {
        (_teamLayer, _room) = (teamLayer, null);
        Ui.Layers.Show<UIEndlessDungeonMainComponents.Layer, EndlessLayer>(EndlessLayer.All, ShowLayer);
        Ui.Layers.GotoItem(teamLayer - 1, glides);
    }

    private void ShowLayer(UIEndlessDungeonMainComponents.Layer room, EndlessLayer layer)
    {
        var depth = layer.ID - _teamLayer;
        _room = depth == 0 ? room : _room == room ? null : _room;
        room.Number.Text = $"{layer.ID}";
        room.Shade.Alpha = depth == 0 ? 0 : 1;
        room.Boss.Active = depth is >= 0 and < BossesInSight && !Store.IsAllDone;
        (room.Boss.Figure, room.Boss.Motion, room.Boss.Alpha) = (layer.Boss, "idle", 1);
        room.Team.LocalPosition = Vector2.Zero;
        List<int> team = depth == 0 ? [.. Store.GetRoleIds().DefaultIfEmpty(RoleProxy.GetInstance().CurrentRoleID).Reverse()] : [];
        room.Heroes.Show(team, (hero, roleID) => hero.Root.ShowRole(roleID));
    }

    private void WalkIn()
    {
        _room?.Team.LocalPosition = new Vector2(-DoorDistance, 0);
        Walk(0, WalkSeconds, () => { });
    }

    private void PlayWin()
    {
        _room?.Boss.Motion = "die";
        _room?.Boss.TweenAlpha(0, DefeatSeconds).WithEase(Ease.InCubic).Unscaled().OwnedBy(OpenScope);
        OpenScope.After((long)(DefeatSeconds * TimeHelper.MillisecondsPerSecond), () => Walk(2 * DoorDistance, WalkSeconds, () =>
        {
            ShowLayers(Store.CurrentLayer, glides: true);
            WalkIn();
            Ui.Enter.Interactable = true;
        }));
    }

    private void Challenge()
    {
        Ui.Enter.Interactable = false;
        Walk(ChargeDistance, ChargeSeconds, () =>
        {
            CloseSelf();
            Views.Open<UIEndlessDungeonChooseRoleView>();
        });
    }

    // The team's room may have been scrolled out of the list, so what follows is timed apart from the walk.
    private void Walk(float to, float seconds, Action then)
    {
        SetMotion("walk");
        _room?.Team.TweenLocalX(to, seconds).Unscaled().OwnedBy(OpenScope);
        OpenScope.After((long)(seconds * TimeHelper.MillisecondsPerSecond) + 50, () =>
        {
            SetMotion("idle");
            then();
        });
    }

    private void SetMotion(string clip)
    {
        for (var i = 0; i < _room?.Heroes.Count; i++)
        {
            _room.Heroes[i].Root.Motion = clip;
        }
    }
}
