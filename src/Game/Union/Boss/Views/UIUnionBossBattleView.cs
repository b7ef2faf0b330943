/*
 * Shows the fight of UnionBossProxy: the team and the deaths come from there, and giving up goes
 * back there, which ends the fight without a report.
 */
namespace Game.Union;

/// <summary>The team against a union boss, by its figures alone.</summary>
public sealed class UIUnionBossBattleView : UIRaidBattleView
{
    protected override IReadOnlyList<int> Team => Battle.members.ConvertAll(member => member.ID);

    protected override Message<int> RoleDead => MSG_UnionBossRoleDead;

    private static UnionBossProxy Battle => UnionBossProxy.GetInstance();

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Team.FiguresOnly = true;
    }

    protected override void GiveUp() => Battle.Exit();
}
