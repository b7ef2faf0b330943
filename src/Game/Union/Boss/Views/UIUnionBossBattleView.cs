namespace Game.Union;

public sealed class UIUnionBossBattleView : UIRaidBattleView
{
    protected override IReadOnlyList<int> Team => Battle.members.ConvertAll(member => member.ID);

    protected override Message<int> RoleDead => MSG_UnionBossRoleDead;

    private static UnionBossProxy Battle => UnionBossProxy.GetInstance();

    protected override string NoteOf(int place) =>
        Battle.GetCurrentBattleBossInfoTable()?.Fears(Fighters[place]) == true ? Localization.Format("union_boss_feared") : "";

    protected override void GiveUp() => Battle.Exit();
}
