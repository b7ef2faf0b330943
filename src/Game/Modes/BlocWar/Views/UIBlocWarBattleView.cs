public sealed class UIBlocWarBattleView : UIRaidBattleView
{
    protected override IReadOnlyList<int> Team => BlocWarBattle.GetInstance().Team;

    protected override Message<int> RoleDead => MSG_BlocWarRoleDead;

    protected override string NoteOf(int roleID) => Localization.Format(RoleTableDatas.GetInstance().GetRoleTableData(roleID)?.roleNameKey);

    protected override void Exit() => BlocWarBattle.GetInstance().Exit();
}
