namespace Game.Union;

/// <summary>Chooses the team against a union boss, which is the stronger for every hero whom it fears.</summary>
public sealed class UIUnionBossChooseRoleView : UIRaidChooseRoleView<UIUnionBossChooseRoleModel>
{
    protected override (string Icon, string Text, string Bonus) Favour =>
        (Model.Boss.WeakIcon, Model.Boss.WeakText, $"x{Team.Count(IsFavoured)}");

    public override UIModel CreateSample() => new UIUnionBossChooseRoleModel(UnionBossInfoTable.LimitBoss, _ => { });

    protected override bool IsFavoured(int roleID) => Model.Boss.Fears(roleID);

    protected override void OnChosen(List<int> team)
    {
        Model.OnSelectedDoneCB(team);
        MSG_STARRY_BASE_CHOOSE_ROLES_RESULT.Post(eChooseRoleTAG.UnionBoss_Roles, team);
    }
}
