/*
 * Releases the raiders of one spawn config over time and then recycles itself. OnProvide registers
 * the point with the game logic and Clear removes it again. SetConfig must come before Run, as
 * Spawning reads the list and the interval from the config.
 */
using System.Collections;

namespace Game.Events.Stomp;

/// <summary>Lets the raiders of one group in one by one, each in a ring and a sector of its own.</summary>
public sealed class MonsterStompComponentSpawnPoint : MonsterStompComponent
{
    private const float Jitter = 0.125f;
    private const int FullCircle = 360;

    private MonsterStompSpawnConfig _config = null!;

    public override void OnProvide()
    {
        base.OnProvide();
        GameLogic.RegisterSpawnPoint(this);
    }

    public MonsterStompComponentSpawnPoint SetConfig(MonsterStompSpawnConfig config)
    {
        _config = config;
        return this;
    }

    public void Run() => Coroutines.PushWithClean(Spawning(), 0);

    protected override void Clear()
    {
        base.Clear();
        GameLogic.UnregisterSpawnPoint(this);
    }

    private IEnumerator Spawning()
    {
        var countdown = 0f;
        for (var released = 0; released < _config.EnemyList.Count;)
        {
            yield return null;
            // Starting at 0 lets the first raider in on the first step in play. Adding the
            // interval keeps the overshoot: -0.02 plus 1 gives 0.98.
            if (GameLogic.Gaming && (countdown -= GameLogic.SpawnTimeDelta) <= 0)
            {
                Release(released++);
                countdown += _config.Interval;
            }
        }

        Pool.RecycleComponent(this);
    }

    private void Release(int index)
    {
        var count = _config.EnemyList.Count;
        // Ring and sector are drawn separately. With 4 raiders and radius 2, index 1 draws from
        // 0.875 to 2.125, so its distance is about 0.44 to 1.06. The clamp catches the jitter at
        // both ends.
        var distance = Math.Clamp(Slot(index) * _config.Radius / count, 0, _config.Radius);
        var enemy = Pool.ProvideComponent<MonsterStompComponentEnemy>()!;
        enemy.SpeedScale = _config.SpeedScale;
        enemy.InitialPosition = _config.Position + MonsterStompUtils.Around(distance, Slot(index) * (FullCircle / count));
        enemy.SetID(_config.EnemyList[index]);
        enemy.Run();
    }

    private static float Slot(int index) => Rng.Range(index - Jitter, index + 1 + Jitter);
}
