namespace Game.Battle;

/// <summary>The team during a raid, and the damage so far.</summary>
public abstract class UIRaidBattleView : UITeamRunningView
{
    private OperationData? _shownDamage;

    /// <summary>Tells the place in the team of each hero who falls.</summary>
    protected abstract Message<int> RoleDead { get; }

    protected override bool LosesByLeaving => false;

    protected override void OnLoadedFunction()
    {
        base.OnLoadedFunction();
        Ui.Team.AllFight = true;
    }

    protected override void OnOpenFunction()
    {
        base.OnOpenFunction();
        (_shownDamage, Ui.Score.Active) = (null, true);
        RoleDead.Listen(OpenScope, place => Ui.Team.OnRoleFell(Fighters.ElementAtOrDefault(place)));
    }

    protected override void UpdateFunction(float deltaTime)
    {
        var damage = RocketInstanceAwardCalculate.GetInstance().totleDamage;
        if (damage != _shownDamage)
        {
            _shownDamage = damage;
            Ui.Damage.Text = Localization.Format("世界BOSS玩法标题10") + UIHelper.FormatAmount(damage);
        }
    }
}
