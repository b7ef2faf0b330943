namespace Game.Modes.BlocWar;

public sealed class UIBlocWarBattleView : UIRaidBattleView
{
    protected override IReadOnlyList<int> Team => BlocWarBattle.GetInstance().Team;

    protected override Message<int> RoleDead => MSG_BlocWarRoleDead;

    protected override string NoteOf(int place) =>
        Localization.Format(RoleTableDatas.GetInstance().GetRoleTableData(Fighters[place])?.roleNameKey);

    protected override void GiveUp() => BlocWarBattle.GetInstance().Exit();
}
