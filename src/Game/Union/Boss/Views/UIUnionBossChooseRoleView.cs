namespace Game.Union;

/// <summary>Chooses the team against a union boss, which is the stronger for every hero whom it fears.</summary>
public sealed class UIUnionBossChooseRoleView : UIRaidChooseRoleView<UIUnionBossChooseRoleModel>
{
    protected override (string Icon, string Text, string Bonus) Favour =>
        Boss is { } boss ? (boss.WeakIcon, boss.WeakText, $"x{Team.Count(boss.Fears)}") : ("", "", "");

    private static UnionBossInfoTable? Boss => UnionBossProxy.GetInstance().GetCurrentBattleBossInfoTable();

    public override UIModel CreateSample()
    {
        UnionBossProxy.GetInstance().ShowSample();
        return new UIUnionBossChooseRoleModel(eChooseRoleTAG.UnionBoss_Roles, UnionBossProxy.MaxRoleCount, [], (_, _) => { });
    }

    protected override bool IsFavoured(int roleID) => Boss?.Fears(roleID) == true;
}
