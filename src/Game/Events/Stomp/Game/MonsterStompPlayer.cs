/*
 * Gates the player's stomp and two paid items, and carries them out through the game. Stomp needs
 * only its cool-down, and its hit follows the leap by way of game.After. Use asks CanUse, spends
 * one item, then goes to Bang or refills the shelter's spikes. Update has to be stepped, as
 * nothing else lowers the cool-downs.
 */
namespace Game.Events.Stomp;

/// <summary>The player's three powers: the free stomp, the bang round the shelter and a refill of the spike tower.</summary>
public sealed class MonsterStompPlayer(MonsterStompServiceLogic game)
{
    public const int CURRENCY_COST_TOWER = GameConstants.CURRENCY_TYPE_MONSTER_STOMP_SKILL_PRICK;
    public const int CURRENCY_COST_BANG = GameConstants.CURRENCY_TYPE_MONSTER_STOMP_SKILL_BOMB;
    public const float LeapSeconds = 0.13f;

    public float StompCoolDown { get; private set; }

    public float BangCoolDown { get; private set; }

    public int BangsUsed { get; private set; }

    public int TowersUsed { get; private set; }

    public void Update(float seconds) =>
        (StompCoolDown, BangCoolDown) = (Math.Max(0, StompCoolDown - seconds), Math.Max(0, BangCoolDown - seconds));

    public void Stomp(Vector2 point)
    {
        if (!game.Gaming || StompCoolDown > 0)
        {
            return;
        }

        var setting = game.Setting;
        // The cool-down runs from the leap, not the landing, so the leap's own time counts towards
        // it.
        StompCoolDown = setting.StompCoolDown;
        game.Cued.Raise((StompCue.Leapt, point));
        game.After(LeapSeconds, () =>
        {
            game.Cued.Raise((StompCue.Landed, point));
            game.Hit(point, new Vector2(setting.StompSizeWidth, setting.StompSizeHeight), 0, setting.StompAttack);
        });
    }

    /// <summary>
    /// The order of the cases decides the answer: a bang still cooling reports CoolDown even when
    /// none is left to spend. The tower has no cool-down case.
    /// </summary>
    public SkillCastStatus CanUse(int item) => item switch
    {
        _ when !game.Gaming => SkillCastStatus.Unsuitable,
        CURRENCY_COST_BANG when BangCoolDown > 0 => SkillCastStatus.CoolDown,
        _ => CoinProxy.GetInstance().CanAfford(item, 1) ? SkillCastStatus.Ready : SkillCastStatus.Shortage,
    };

    /// <summary>An item is paid for at once, so that closing the game does not give it back.</summary>
    public void Use(int item)
    {
        // Spending is tried last, so a cast that is not Ready costs nothing.
        if (CanUse(item) != SkillCastStatus.Ready || !CoinProxy.GetInstance().TrySpend(item, 1, CurrencyObtainPass.怪兽踩踏))
        {
            return;
        }

        if (item == CURRENCY_COST_BANG)
        {
            Bang();
        }
        else
        {
            // Any id but the bang's ends up here.
            TowersUsed++;
            game.Shelter.RestockingAmmunition(game.Setting.DefinerAmmunition);
        }

        MSG_MONSTER_STOMP_USE_PROPERTY.Post(1);
    }

    private void Bang()
    {
        var setting = game.Setting;
        (BangCoolDown, BangsUsed) = (setting.BangCoolDown, BangsUsed + 1);
        game.Waves.AppendPauseSpawnTime(setting.BangPauseSpawn);
        game.SlowDown(seconds: 1.2f, wait: 0.35f);
        // The empty box makes the reach a circle round the field's origin.
        game.Blast(() => game.Hit(Vector2.Zero, Vector2.Zero, setting.BangRadius, setting.BangAttack));
    }
}
