/*
 * Handles what the player can do and keeps the cooldowns and the current tower. OnStomp costs
 * nothing but its cooldown, while OnBang and RestockingAmmunition first ask their Can method and
 * then pay with an item. Both refills, paid and free, end in RestockingAmmunitionDirect, which
 * loads the standing tower or builds one. The tower calls Forget when it is spent or recycled, and
 * Update runs the cooldowns down.
 */
using LogicUtils;

namespace Game.Events.Stomp;

/// <summary>The player's three powers: the free stomp, the bang round the shelter and a refill of the spike tower.</summary>
public sealed class MonsterStompComponentPlayer : LogicComponent
{
    private const float LandingSeconds = 0.13f;

    private MonsterStompServiceLogic _game = null!;

    public float StompCoolDown { get; private set; }

    public float BangCoolDown { get; private set; }

    /// <summary>None while it has no shots.</summary>
    public MonsterStompComponentTower? Tower { get; private set; }

    private MonsterStompConfig.SettingItem Setting => _game.SettingConfig!;

    public override void OnCreate() => _game = Environment.GetService<MonsterStompServiceLogic>();

    public void OnStomp(Vector2 point)
    {
        if (!_game.Gaming || StompCoolDown > 0)
        {
            return;
        }

        // The cooldown starts with the tap, not with the landing, so a second tap during the 0.13
        // seconds of the leap is ignored.
        StompCoolDown = Setting.StompCoolDown;
        _game.Scene.Leap(point, LandingSeconds);
        _game.PlayEffect("", point, actionWait: LandingSeconds, action: () =>
        {
            _game.Scene.Quake(10, Setting.StompCoolDown * 0.95f);
            _game.Scene.LeavePrint(point);
            _game.PlayEffect("MonsterStompLanding", point, "punch-heavy");
            // A stomp hits by width and height with a radius of 0; the bang does the reverse, with
            // a zero size and a radius.
            _game.Hit(point, new Vector2(Setting.StompSizeWidth, Setting.StompSizeHeight), 0, Setting.StompAttack);
        });
    }

    public SkillCastStatus CanBang() => !_game.Gaming ? SkillCastStatus.Unsuitable
        : BangCoolDown > 0 ? SkillCastStatus.CoolDown
        : _game.IsSurplus(MonsterStompServiceLogic.CURRENCY_COST_BANG) ? SkillCastStatus.Ready : SkillCastStatus.Shortage;

    public void OnBang()
    {
        // CurrencyUse comes last because it spends the item: it is reached only when the status is
        // Ready, and a failed payment stops the bang before anything has changed.
        if (CanBang() != SkillCastStatus.Ready || !_game.CurrencyUse(MonsterStompServiceLogic.CURRENCY_COST_BANG))
        {
            return;
        }

        var (shelter, setting) = (_game.Shelter.Position, Setting);
        BangCoolDown = setting.BangCoolDown;
        _game.AppendPauseSpawnTime(setting.BangPauseSpawn);
        _game.Blast(setting.BangCoolDown * 0.75f, () => _game.Hit(shelter, Vector2.Zero, setting.BangRadius, setting.BangAttack));
        _game.SetTimeScaleProcess(time: 1.2f, wait: 0.35f);
    }

    public SkillCastStatus CanRestockingAmmunition() => !_game.Gaming ? SkillCastStatus.Unsuitable
        : _game.IsSurplus(MonsterStompServiceLogic.CURRENCY_COST_TOWER) ? SkillCastStatus.Ready : SkillCastStatus.Shortage;

    public void RestockingAmmunition()
    {
        if (CanRestockingAmmunition() == SkillCastStatus.Ready && _game.CurrencyUse(MonsterStompServiceLogic.CURRENCY_COST_TOWER))
        {
            RestockingAmmunitionDirect(Setting.DefinerAmmunition);
        }
    }

    /// <summary>Loads the tower without an item, and builds it first if there is none.</summary>
    public void RestockingAmmunitionDirect(int count)
    {
        if (count <= 0 || !_game.Gaming)
        {
            return;
        }

        if (Tower != null)
        {
            Tower.RestockingAmmunition(count);
            return;
        }

        // The tower gets its place, its values and its shots before its routine takes a step,
        // because Working gives the tower back as soon as it finds no shots.
        var setting = Setting;
        Tower = _game.Pool.ProvideComponent<MonsterStompComponentTower>()!;
        (Tower.Position, Tower.Radius, Tower.AttackInterval) = (_game.Shelter.Position, setting.DefinerRadius, setting.DefinerInterval);
        (Tower.Damage, Tower.AttackRadius) = (setting.DefinerAttack, setting.DefinerAttackRadius);
        Tower.RestockingAmmunition(count);
        Tower.Run();
    }

    /// <summary>Lets the next refill build a new tower.</summary>
    public void Forget(MonsterStompComponentTower tower) => Tower = Tower == tower ? null : Tower;

    protected override void OnInitialize() => Environment.GetScheduler<SchedulerUpdateEarlier>().RegisterUpdate(this, Update);

    private void Update()
    {
        // Cooldowns stand still outside the Gaming status, and the clamp lets them end at exactly
        // 0, which the checks above take as ready.
        if (_game.Status == MonsterStompServiceLogic.GameStatus.Gaming)
        {
            StompCoolDown = Math.Max(0, StompCoolDown - _game.TimeDelta);
            BangCoolDown = Math.Max(0, BangCoolDown - _game.TimeDelta);
        }
    }
}
