namespace Game.Events.Stomp;

/// <content>Who is on the field, what hits them, and the items that the player uses up.</content>
public sealed partial class MonsterStompServiceLogic
{
    public const int CURRENCY_COST_TOWER = GameConstants.CURRENCY_TYPE_MONSTER_STOMP_SKILL_PRICK;
    public const int CURRENCY_COST_BANG = GameConstants.CURRENCY_TYPE_MONSTER_STOMP_SKILL_BOMB;

    private readonly List<MonsterStompComponentEnemy> _enemies = [];
    private readonly List<MonsterStompComponentEnemy> _resultCache = [];
    private readonly Dictionary<int, int> _usedCurrency = new() { [CURRENCY_COST_TOWER] = 0, [CURRENCY_COST_BANG] = 0 };

    public void RegisterEnemy(MonsterStompComponentEnemy enemy) => _enemies.Add(enemy);

    public void UnregisterEnemy(MonsterStompComponentEnemy enemy) => _enemies.Remove(enemy);

    public void Kill() => Combo++;

    public void Miss()
    {
        Combo = 0;
        Shelter.Miss();
        PlayEffect("MonsterStompBreakIn", Shelter.Position, "house-hit");
    }

    /// <summary>Hits every raider within a radius of a box.</summary>
    public void Hit(Vector2 centre, Vector2 box, float radius, int damage)
    {
        foreach (var enemy in Within(centre, box, radius))
        {
            enemy.BeHit(centre, damage);
        }
    }

    /// <summary>The closest raider in range that can be hit.</summary>
    public MonsterStompComponentEnemy? Nearest(Vector2 from, float range)
    {
        MonsterStompComponentEnemy? nearest = null;
        var least = range + MonsterStompComponentEnemy.BodyRadius;
        foreach (var enemy in _enemies)
        {
            if (enemy.CanBeHit && Vector2.Distance(enemy.CurrentPosition, from) is var distance && distance < least)
            {
                (nearest, least) = (enemy, distance);
            }
        }

        return nearest;
    }

    /// <summary>Shows an effect of the field, and does something once it has got going.</summary>
    public void PlayEffect(string asset, Vector2 position, string? sound = null, float actionWait = 0, Action? action = null)
    {
        var effect = Pool.ProvideComponent<MonsterStompComponentPiplineAction>();
        if (effect == null)
        {
            return;
        }

        (effect.PrefabAsset, effect.Position, effect.ActionWait, effect.Action) = (asset, position, actionWait, action);
        effect.Run();
        SoundManager.GetInstance().PlayOneshotSound(sound);
    }

    /// <summary>The explosion round the shelter.</summary>
    public void Blast(float shakeSeconds, Action action)
    {
        Scene.Quake(8, shakeSeconds);
        PlayEffect("MonsterStompBlast", Shelter.Position, "house-collapse", FuseSeconds, action);
    }

    public bool IsSurplus(int id) => CoinProxy.GetInstance().CanAfford(id, 1);

    /// <summary>An item is paid for at once, so that closing the game does not give it back.</summary>
    public bool CurrencyUse(int id)
    {
        if (!CoinProxy.GetInstance().TrySpend(id, 1, CurrencyObtainPass.怪兽踩踏))
        {
            return false;
        }

        _usedCurrency[id]++;
        MSG_MONSTER_STOMP_GAME_USED_CURRENCY.Post();
        MSG_MONSTER_STOMP_USE_PROPERTY.Post(1);
        return true;
    }

    // The list is used again by the next query.
    private List<MonsterStompComponentEnemy> Within(Vector2 centre, Vector2 box, float radius)
    {
        _resultCache.Clear();
        foreach (var enemy in _enemies)
        {
            var distance = Vector2.Max(Vector2.Abs(enemy.CurrentPosition - centre) - (box / 2), Vector2.Zero).Length();
            if (enemy.CanBeHit && distance <= radius + MonsterStompComponentEnemy.BodyRadius)
            {
                _resultCache.Add(enemy);
            }
        }

        return _resultCache;
    }
}
