/// <summary>Lies over the lower screen during a raid: the team, the damage so far, and the way out.</summary>
public abstract class UIRaidBattleView : UIBaseView<UIRaidBattleComponents>
{
    private OperationData? _shownDamage;

    public override bool CanBeDismissed => false;

    protected abstract IReadOnlyList<int> Team { get; }

    /// <summary>Tells the place in the team of each hero who falls.</summary>
    protected abstract Message<int> RoleDead { get; }

    protected abstract string NoteOf(int roleID);

    protected abstract void Exit();

    protected override void OnLoadedFunction() => Ui.Team.Exit.Clicked.Add(Exit);

    protected override void OnOpenFunction()
    {
        var team = Team;
        _shownDamage = null;
        Ui.Team.Follow(OpenScope, team, place => NoteOf(team[place]));
        RoleDead.Listen(OpenScope, place => Ui.Team.OnRoleFell(team.ElementAtOrDefault(place)));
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
