/*
 * Works as a pooled turret with a limited number of shots. The player sets its values, loads it
 * and calls Run; Working then shows it, counts down the interval and strikes the nearest raider in
 * range. Each Strike takes one shot, and at 0 the tower has the player forget it and returns to
 * the pool. RestockingAmmunition may add shots at any time before that.
 */
using System.Collections;

namespace Game.Events.Stomp;

/// <summary>The spike tower on the shelter. It pokes whoever comes closest until its last shot, and is gone then.</summary>
public sealed class MonsterStompComponentTower : MonsterStompComponent
{
    private static readonly Vector2 UIOffset = new(0, 2.9f);

    private SpriteContainer _sprite = null!;
    private MonsterStompUIWorldTower? _ui;

    public Vector2 Position { get; set; }

    public float Radius { get; set; } = 2;

    public int Damage { get; set; } = 1;

    public float AttackRadius { get; set; } = 0.25f;

    public float AttackInterval { get; set; }

    public int AmmunitionCount { get; private set; }

    public override void OnCreate()
    {
        base.OnCreate();
        _sprite = new SpriteContainer(GameLogic);
    }

    public void Run() => Coroutines.PushWithClean(Working(), 0);

    public void RestockingAmmunition(int count)
    {
        AmmunitionCount += count;
        _ui?.SetAmmunition(AmmunitionCount);
    }

    protected override void Clear()
    {
        // The shots are zeroed along with the rest because RestockingAmmunition adds to the count,
        // and a reused tower would otherwise start with leftovers.
        base.Clear();
        GameLogic.Player.Forget(this);
        _sprite.RecycleSprite();
        Pool.RecycleGameObject(_ui);
        (_ui, AmmunitionCount) = (null, 0);
    }

    private IEnumerator Working()
    {
        _sprite.ProvideSprite("MonsterStompTower", GameLogic.Scene.Standing, Position);
        _sprite.PlayAnimation("attack");
        _ui = Pool.ProvideGameObject(nameof(MonsterStompUIWorldTower)) as MonsterStompUIWorldTower;
        _ui?.SetParent(GameLogic.Scene.Labels);
        _ui?.LocalPosition = MonsterStompScene.ToPixels(Position + UIOffset);
        _ui?.Active = true;
        // Adds nothing, but shows the shots that were loaded before the bar existed.
        RestockingAmmunition(0);
        var attackProgress = AttackInterval;
        yield return null;
        while (AmmunitionCount > 0)
        {
            _sprite.Follow();
            // The countdown goes on below 0 while nobody is in range, so a tower that has waited
            // its interval strikes as soon as a raider comes near. It starts anew only with a
            // strike.
            if (GameLogic.Gaming && (attackProgress -= GameLogic.TimeDelta) < 0 && GameLogic.Nearest(Position, Radius) is { } target)
            {
                attackProgress = AttackInterval;
                Strike(target.CurrentPosition);
            }

            yield return null;
        }

        // A refill from now on builds a new one.
        GameLogic.Player.Forget(this);
        Pool.RecycleComponent(this);
    }

    private void Strike(Vector2 impact)
    {
        // The hit goes to the spot where the target stood, not to the raider itself, so it reaches
        // whoever is within AttackRadius when the action runs.
        RestockingAmmunition(-1);
        GameLogic.PlayEffect(
            "MonsterStompSpikes", impact, "cork-shot", action: () => GameLogic.Hit(impact, Vector2.Zero, AttackRadius, Damage));
    }
}
