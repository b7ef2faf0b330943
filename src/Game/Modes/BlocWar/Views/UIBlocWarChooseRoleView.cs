namespace Game.Modes.BlocWar;

/// <summary>Chooses the team for a fight of the bloc war; a tap on a hero who has fought today offers to recover them.</summary>
public sealed class UIBlocWarChooseRoleView : UIRaidChooseRoleView<UIModel>
{
    protected override UIModel DefaultModel => new();

    protected override (string Icon, string Text, string Bonus) Favour =>
        (UIBlocWarMainView.FavouredIcon, UIBlocWarMainView.FavouredText, $"+{BlocWarBattle.ConstellationBonus(Team) * 100:0.##}%");

    protected override bool IsFavoured(int roleID) => BlocWarBattle.IsFavoured(roleID);

    protected override bool IsTired(int roleID) => BlocWarEntries.GetRoleHp(roleID) < 1;

    protected override void Recover(int roleID) => BlocWarEntries.RecoverHp(roleID, () => Toggle(roleID));

    protected override void OnChosen(List<int> team)
    {
        if (!BlocWarProxy.GetInstance().IsRunning)
        {
            UICommonTools.ShowTips("阵营争锋结算期标题");
            return;
        }

        BlocWarBattle.GetInstance().SetRoles(team);
    }
}
