/// <summary>Lies over the lower screen during a fight against a union boss: the team, the damage so far, and the way out.</summary>
public sealed class UIUnionBossBattleView : UIBaseView<UIUnionBossBattleComponents>
{
    private OperationData? _shownDamage;

    public override bool CanBeDismissed => false;

    private static UnionBossBattle Battle => UnionBossBattle.GetInstance();

    protected override void OnLoadedFunction() => Ui.Team.Exit.Clicked.Add(Battle.Exit);

    protected override void OnOpenFunction()
    {
        var team = Battle.Team.RoleIDs;
        _shownDamage = null;
        Ui.Team.Follow(OpenScope, team, place => Battle.Boss.Fears(team[place]) ? Localization.Format("union_boss_feared") : "");
        MSG_UnionBossRoleDead.Listen(OpenScope, place => Ui.Team.OnRoleFell(team.ElementAtOrDefault(place)));
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var damage = RocketInstanceAwardCalculate.GetInstance().totleDamage;
        if (damage != _shownDamage)
        {
            _shownDamage = damage;
            Ui.Damage.Format("union_boss_damage", UIHelper.FormatAmount(damage));
        }
    }
}
