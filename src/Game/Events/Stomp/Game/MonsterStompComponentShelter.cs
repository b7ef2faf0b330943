/*
 * Keeps the lives of the home and runs its two countdowns, one for repairs and one for free shots.
 * SetShelter loads the values of a level, Miss takes a life and Repare adds some. The scheduler
 * steps Process through Update: its first step builds the sprite and the bar, and each later one
 * shows the countdowns and, while the game is in play, passes them through Repair and Load. Those
 * two return the new time left, which Process keeps in its locals.
 */
using System.Collections;
using LogicUtils;

namespace Game.Events.Stomp;

/// <summary>The home that the raiders walk to. At higher levels it mends itself and loads free spikes into its tower.</summary>
public sealed class MonsterStompComponentShelter : LogicComponent
{
    private static readonly Vector2 UIOffset = new(0, -1.9f);

    private ServiceObjectPool _pool = null!;
    private MonsterStompServiceLogic _game = null!;
    private SpriteContainer _sprite = null!;
    /// <summary>
    /// Null until the first step of Process, so RefreshUI skips it; Process refreshes the bar
    /// itself once it exists.
    /// </summary>
    private MonsterStompUIWorldShelter? _ui;
    private IEnumerator? _process;

    public Vector2 Position => Vector2.Zero;

    /// <summary>How far from the middle the raiders aim.</summary>
    public float TargetRadius => 1.2f;

    /// <summary>How close to their aim they have got in.</summary>
    public float ArrivedRadius => 1.4f;

    public int MissedCount { get; private set; }

    public int HpMax { get; private set; } = 3;

    public int Hp => Math.Max(0, HpMax - MissedCount);

    /// <summary>The seconds for a repaired life; 0 or less for no repairs.</summary>
    public float RepairMissedCoolDown { get; private set; }

    /// <summary>The seconds for a free shot; 0 or less for none.</summary>
    public float AutoTowerCoolDown { get; private set; }

    public void SetShelter(MonsterStompConfig.HomeItem row)
    {
        (MissedCount, HpMax, RepairMissedCoolDown, AutoTowerCoolDown) = (0, row.Hp, row.HPRecoverCD, row.SkillCD);
        RefreshUI();
    }

    public void Miss()
    {
        // Capped so that lives added later count in full: with 3 of 3 missed, Repare(1) gives 1
        // life, whereas a fourth counted miss would leave it at 0.
        MissedCount = Math.Min(MissedCount + 1, HpMax);
        _sprite.Shake();
        RefreshUI();
    }

    /// <summary>
    /// Raises the maximum and leaves the misses alone: 3 of 3 missed and a value of 2 give 2 lives
    /// out of 5. A negative value changes nothing.
    /// </summary>
    public void Repare(int value)
    {
        HpMax += Math.Max(0, value);
        RefreshUI();
    }

    public override void OnCreate()
    {
        _pool = Environment.GetService<ServiceObjectPool>();
        _game = Environment.GetService<MonsterStompServiceLogic>();
        _sprite = new SpriteContainer(_game);
    }

    protected override void OnInitialize()
    {
        _process = Process();
        Environment.GetScheduler<SchedulerUpdateEarlier>().RegisterUpdate(this, Update);
    }

    protected override void OnDestroy()
    {
        // Without the routine, Update does nothing even if it is called again.
        _process = null;
        _sprite.RecycleSprite();
        _pool.RecycleGameObject(_ui);
    }

    private void Update() => _process?.MoveNext();

    private void RefreshUI() => _ui?.SetHealth(Hp, HpMax);

    private IEnumerator Process()
    {
        _sprite.ProvideSprite("MonsterStompHome", _game.Scene.Standing, Position);
        _ui = (MonsterStompUIWorldShelter)_pool.ProvideGameObject(nameof(MonsterStompUIWorldShelter))!;
        _ui.SetParent(_game.Scene.Labels);
        _ui.LocalPosition = MonsterStompScene.ToPixels(Position + UIOffset);
        _ui.Active = true;
        RefreshUI();
        // Both countdowns start full, which needs SetShelter to have run before the first update;
        // otherwise they would start at 0.
        var (repair, load) = (RepairMissedCoolDown, AutoTowerCoolDown);
        while (true)
        {
            _ui.SetCountdowns(ShareOf(repair, RepairMissedCoolDown), ShareOf(load, AutoTowerCoolDown));
            yield return null;
            if (_game.Gaming)
            {
                (repair, load) = (Repair(repair), Load(load));
            }
        }
    }

    // Null hides the countdown of what this shelter cannot do.
    private static float? ShareOf(float left, float whole) => whole > 0 ? left / whole : null;

    private float Repair(float left)
    {
        // With no life missing the countdown is held at full, so the first miss waits the whole
        // time for its repair.
        if (RepairMissedCoolDown <= 0 || MissedCount == 0)
        {
            return RepairMissedCoolDown;
        }

        // Time left of exactly 0 still waits one more step. The repair comes when the time would
        // fall below 0, and the overshoot is dropped.
        if (left - _game.TimeDelta >= 0)
        {
            return left - _game.TimeDelta;
        }

        MissedCount--;
        RefreshUI();
        _game.PlayEffect("MonsterStompRepair", Position, "heal");
        return RepairMissedCoolDown;
    }

    private float Load(float left)
    {
        if (AutoTowerCoolDown <= 0)
        {
            return 0;
        }

        if (left - _game.TimeDelta >= 0)
        {
            return left - _game.TimeDelta;
        }

        // Goes through the player so that a shot also builds the tower when none stands. Unlike
        // the repair, this countdown never waits for a need.
        _game.Player.RestockingAmmunitionDirect(1);
        return AutoTowerCoolDown;
    }
}
