namespace Game.Modes.Dungeons;

/// <summary>Chooses the team of an assault and pays for the run. A larger team earns a better ring.</summary>
public sealed class UIAssaultDungeonChooseRoleView : UIBaseView<UIAssaultDungeonChooseRoleComponents, UIAssaultDungeonChooseRoleModel>
{
    private TeamDraft _team = null!;

    private static AssaultDungeonProxy Run => AssaultDungeonProxy.GetInstance();

    private static UIManager Views => UIManager.GetInstance();

    public override UIModel CreateSample() => new UIAssaultDungeonChooseRoleModel(1, isQuicklyFarm: false);

    protected override void OnLoadedFunction()
    {
        _team = new TeamDraft(Ui.Board, AssaultDungeonProxy.MaxRoleCount);
        _team.Changed.Add(ShowLadder);
        Ui.Enter.Clicked.Add(OnClickEnter);
    }

    protected override void OnOpenFunction()
    {
        Pause();
        _team.Begin(Run.Data.TeamMembers.Select(member => member.ID));
    }

    private void ShowLadder()
    {
        var size = _team.RoleIDs.Count;
        Ui.Total.Text = $"{size}/{Rows<AssaultTeamBonus>.All.Count}";
        Ui.Rungs.Show([.. Rows<AssaultTeamBonus>.All.Where(bonus => bonus.EffectType != 0)], (rung, bonus) =>
        {
            rung.Root.Alpha = bonus.ID <= size ? 1 : 0.55f;
            rung.Icon.Show(bonus.EffectType == AssaultTeamBonus.Quality ? "icon-star" : "icon-ring");
            rung.Size.Text = $"{bonus.ID}";
            rung.Root.Clicked.Set(() =>
                Views.Open<UIInfoView>(new UIInfoModel { TitleKey = bonus.TitleKey, ContentKey = bonus.TipsKey, BtnKey = "按钮 OK" }));
        });
    }

    private void OnClickEnter()
    {
        if (!_team.Confirm() || Run.HasStartedDungeon())
        {
            return;
        }

        Run.SetTeam(_team.RoleIDs);
        if (SystemsManager.GetInstance().ringSystem.BagIsFull())
        {
            Views.Open<UIInfoView>(new UIInfoModel
            {
                TitleKey = "UIKey_Dungeon4_FullDismantle_Title",
                ContentKey = "UIKey_Dungeon4_FullDismantle_Msg",
                BtnKey = "UIKey_Ring_DismantleOK",
                OnClickBtn = GoToRing,
            });
        }
        else if (Rows<DungeonType>.Get(GameConstants.LEVEL_TYPE_ASSAULTSLIME).UseKey())
        {
            Run.StartDungeon(Model.Level, Model.IsQuicklyFarm);
            CloseSelf();
            Views.Open<UIAssaultDungeonChooseTagView>(new UIAssaultDungeonChooseTagModel());
        }
    }

    private void GoToRing()
    {
        CloseSelf();
        Views.Open<UIRingView>();
    }
}
