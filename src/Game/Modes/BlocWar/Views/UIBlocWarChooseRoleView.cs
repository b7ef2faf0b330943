namespace Game.Modes.BlocWar;

/// <summary>Chooses the team for a fight of the bloc war; a tap on a hero who has fought today offers to recover them.</summary>
public sealed class UIBlocWarChooseRoleView : UIRaidChooseRoleView<UIBlocWarChooseRoleModel>
{
    protected override UIBlocWarChooseRoleModel DefaultModel => new(OnChosen) { ShowBattlePositionQuality = 4 };

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private string Bonus => FormattableString.Invariant($"{War.ConstellationBonus(Team) * 100:F2}%");

    protected override (string Icon, string Text, string Bonus) Favour =>
        (UIBlocWarMainView.FavouredIcon, UIBlocWarMainView.FavouredText, Bonus);

    protected override bool IsFavoured(int roleID) => War.IsFavoured(roleID);

    protected override bool IsTired(int roleID) => War.GetRoleHp(roleID) < 1;

    protected override void Recover(int roleID) => War.RecoverHp(roleID, RefreshLocalizationFunction);

    private static void OnChosen(eChooseRoleTAG tag, List<int> team)
    {
        if (!War.IsRunning)
        {
            UICommonTools.ShowTips("阵营争锋结算期标题");
            return;
        }

        War.SetRoles(team);
    }
}
