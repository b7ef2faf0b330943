namespace Game.Battle;

/// <summary>The idle copies of effects, one queue for each template.</summary>
public sealed class EffectPools
{
    private readonly Dictionary<string, Queue<EffectEntity>> _pools = [];

    /// <summary>The copy that has been idle longest, or a new one.</summary>
    public EffectEntity Get(string name)
    {
        var idle = PoolOf(name);
        while (idle.TryDequeue(out var entity))
        {
            if (!entity.IsDestroyed)
            {
                entity.inPool = false;
                entity.Reset();
                return entity;
            }
        }

        return new EffectEntity(name);
    }

    /// <summary>Takes a copy back, unless it is idle already or was destroyed along with what it sat on.</summary>
    public void Put(EffectEntity entity)
    {
        if (!entity.inPool && !entity.IsDestroyed)
        {
            entity.inPool = true;
            entity.Reset();
            PoolOf(entity.name).Enqueue(entity);
        }
    }

    public void Release()
    {
        foreach (var entity in _pools.Values.SelectMany(idle => idle))
        {
            entity.Release();
        }

        _pools.Clear();
    }

    private Queue<EffectEntity> PoolOf(string name) => _pools.GetValueOrDefault(name) ?? (_pools[name] = []);
}
