namespace Game.Modes.BlocWar;

/// <summary>Chooses the team for a fight of the bloc war; a tap on a hero who has fought today offers to recover them.</summary>
public sealed class UIBlocWarChooseRoleView : UIRaidChooseRoleView<UIBlocWarChooseRoleModel>
{
    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    protected override (string Icon, string Text, string Bonus) Favour =>
        (UIBlocWarMainView.FavouredIcon, UIBlocWarMainView.FavouredText, Bonus);

    private string Bonus => UIHelper.FormatPercent(War.ConstellationBonus(Team), "F2");

    public override UIModel CreateSample() => new UIBlocWarChooseRoleModel(UIBlocWarMainView.OnSelectedRolesEnd);

    protected override bool IsFavoured(int roleID) => War.IsFavoured(roleID);

    protected override bool IsTired(int roleID) => War.GetRoleHp(roleID) < 1;

    protected override void Decorate(UIRoleItemView card)
    {
        base.Decorate(card);
        var roleID = card.State.RoleID;
        card.NapNote = Localization.Format("阵营战参战次数key2", BlocWarProxy.RecoverTimesPerDay - War.GetRoleBuyHpTimes(roleID));
        card.RunsLeft = War.GetRoleHp(roleID);
    }

    protected override void Recover(int roleID) => War.RecoverHp(roleID, RefreshLocalizationFunction);
}
