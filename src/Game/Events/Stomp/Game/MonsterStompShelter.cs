/*
 * Keeps the home's lives and works its spike tower. Update mends a lost life, loads a free spike
 * and strikes the nearest raider, each on a timer of its own. A config cool-down of zero or less
 * turns mending or loading off, because its share then stays 0.
 */
namespace Game.Events.Stomp;

/// <summary>The home that the raiders walk to, with its spike tower. At higher levels it mends itself and loads free spikes.</summary>
public sealed class MonsterStompShelter(MonsterStompServiceLogic game, MonsterStompConfig.HomeItem config)
{
    private int _missed;
    private float _repairing;
    private float _loading;
    private float _untilStrike;

    public MonsterStompConfig.HomeItem Config => config;

    public int HpMax { get; private set; } = config.Hp;

    public int Hp => HpMax - _missed;

    public int AmmunitionCount { get; private set; }

    public float RepairShare => config.HPRecoverCD > 0 ? _repairing / config.HPRecoverCD : 0;

    public float LoadShare => config.SkillCD > 0 ? _loading / config.SkillCD : 0;

    public void Miss() => _missed = Math.Min(_missed + 1, HpMax);

    /// <summary>
    /// Raises the maximum and leaves the misses: with 3 of 3 lost, 2 more give 2 of 5.
    /// </summary>
    public void Repare(int lives) => HpMax += Math.Max(0, lives);

    public void RestockingAmmunition(int count)
    {
        // Only an empty tower starts the interval afresh; a refill on top does not delay the next
        // strike.
        if (AmmunitionCount == 0)
        {
            _untilStrike = game.Setting.DefinerInterval;
        }

        AmmunitionCount += count;
    }

    public void Update(float seconds)
    {
        _repairing = _missed > 0 ? _repairing + seconds : 0;
        if (RepairShare > 1)
        {
            (_missed, _repairing) = (_missed - 1, 0);
            game.Cued.Raise((StompCue.Repaired, Vector2.Zero));
        }

        _loading += seconds;
        if (LoadShare > 1)
        {
            _loading = 0;
            RestockingAmmunition(1);
        }

        // The timer runs on below zero while nobody is in range, so the next raider to come near
        // is struck at once.
        if (AmmunitionCount > 0 && (_untilStrike -= seconds) < 0 && game.Nearest(game.Setting.DefinerRadius) is { } target)
        {
            (AmmunitionCount, _untilStrike) = (AmmunitionCount - 1, game.Setting.DefinerInterval);
            game.Cued.Raise((StompCue.Spiked, target.Position));
            game.Hit(target.Position, Vector2.Zero, game.Setting.DefinerAttackRadius, game.Setting.DefinerAttack);
        }
    }
}
