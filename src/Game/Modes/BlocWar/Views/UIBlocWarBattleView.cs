/*
 * Adapts the shared raid battle screen to the bloc war: BlocWarProxy supplies the team and handles
 * giving up, and each place is captioned with its role's name.
 */
namespace Game.Modes.BlocWar;

public sealed class UIBlocWarBattleView : UIRaidBattleView
{
    protected override IReadOnlyList<int> Team => BlocWarProxy.GetInstance().Team;

    protected override string EmptyNote => Localization.Format("爬塔弱点本地化10");

    protected override Message<int> RoleDead => MSG_BlocWarRoleDead;

    protected override string NoteOf(int place) =>
        Localization.Format(RoleTableDatas.GetInstance().GetRoleTableData(Fighters[place])?.roleNameKey);

    protected override void GiveUp() => BlocWarProxy.GetInstance().Exit();
}
