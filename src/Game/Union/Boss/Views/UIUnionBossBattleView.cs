namespace Game.Union;

public sealed class UIUnionBossBattleView : UIRaidBattleView
{
    protected override IReadOnlyList<int> Team => Battle.Team;

    protected override Message<int> RoleDead => MSG_UnionBossRoleDead;

    private static UnionBossBattle Battle => UnionBossBattle.GetInstance();

    protected override string NoteOf(int place) => Battle.Boss.Fears(Fighters[place]) ? Localization.Format("union_boss_feared") : "";

    protected override void GiveUp() => Battle.Exit();
}
