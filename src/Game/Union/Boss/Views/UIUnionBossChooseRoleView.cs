/// <summary>Chooses the team for one fight against a union boss. The heroes whom it fears are listed first.</summary>
public sealed class UIUnionBossChooseRoleView : UIBaseView<UIUnionBossChooseRoleComponents, UIUnionBossChooseRoleModel>
{
    private List<int> Team => Model.selectedRoleIDs;

    public override UIModel CreateSample() => new UIUnionBossChooseRoleModel(UnionBossInfoTable.LimitBoss, _ => { });

    protected override void OnLoadedFunction()
    {
        Ui.Board.PlaceTapped.Add(Toggle);
        Ui.Board.Cards.CardTapped.Add(card => Toggle(card.RoleID));
        Ui.Save.Clicked.Add(OnClickSaveButton);
    }

    protected override void OnOpenFunction()
    {
        RefreshLocalizationFunction();
        Ui.Board.Cards.PlayEntrance();
    }

    protected override void RefreshLocalizationFunction()
    {
        var (boss, roles) = (Model.Boss, RoleProxy.GetInstance());
        var candidates = RoleRoster.ByPower(null).OrderByDescending(role => (roles.IsOwnThisRole(role.RoleID), boss.Fears(role.RoleID)));
        Ui.Board.ShowPlaces(Team, UnionBossBattle.MaxRoleCount, numbered: UnionBossBattle.MaxRoleCount);
        Ui.Board.Cards.Show([.. candidates], card => card.IsChosen = card.IsFighting = Team.Contains(card.State.RoleID));
        Ui.WeakIcon.Show(boss.WeakIcon);
        Ui.Weakness.Text = boss.WeakText;
        Ui.Feared.Text = $"x{Team.Count(boss.Fears)}";
        Ui.Power.Text = UIHelper.FormatAmount(roles.GetAllPvpPower(Team));
    }

    private void Toggle(int roleID)
    {
        if (!Team.Remove(roleID) && Team.Count < UnionBossBattle.MaxRoleCount && RoleProxy.GetInstance().IsOwnThisRole(roleID))
        {
            Team.Add(roleID);
        }

        RefreshLocalizationFunction();
    }

    private void OnClickSaveButton()
    {
        if (Team.Count == 0)
        {
            UICommonTools.ShowTips("主角替换提示文字");
            return;
        }

        CloseSelf();
        Model.OnSelectedDoneCB(Team);
        MSG_STARRY_BASE_CHOOSE_ROLES_RESULT.Post(eChooseRoleTAG.UnionBoss_Roles, Team);
    }
}
