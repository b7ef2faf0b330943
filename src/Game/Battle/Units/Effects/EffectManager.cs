namespace Game.Battle;

/// <summary>Starts pooled effects by name. Those in the world it also ends; attached ones are returned by whoever started them.</summary>
/// <remarks>Nothing starts in sleep mode or without a name, and every caller accepts null for that.</remarks>
public sealed class EffectManager : SingletonObject<EffectManager>
{
    private readonly List<EffectEntity> _entities = [];
    private readonly EffectPools _pools = new();

    public EffectEntity? AddToWorld(string? name, Vector2 worldPosition)
    {
        var entity = AddToTarget(name, worldPosition, Stage.Root);
        if (entity != null)
        {
            _entities.Add(entity);
        }

        return entity;
    }

    public EffectEntity? AddToTarget(string? name, Vector2 localPosition, Node? target)
    {
        if (string.IsNullOrEmpty(name) || !target.IsAlive() || Battlefield.IsAsleep)
        {
            return null;
        }

        var entity = _pools.Get(name);
        entity.SetParent(target);
        entity.SetLocalPosition(localPosition);
        entity.SetActive(true);
        entity.Play(force: false);
        return entity;
    }

    public void RemoveFromWorld(EffectEntity? entity)
    {
        if (entity != null)
        {
            _entities.Remove(entity);
            RemoveFromTarget(entity);
        }
    }

    public void RemoveFromTarget(EffectEntity? entity)
    {
        if (entity != null)
        {
            entity.Stop();
            entity.SetActive(false);
            _pools.Put(entity);
        }
    }

    [GameStep(GamePhase.Frame, 3)]
    public void Update() => RemoveEnded(_entities);

    /// <summary>Ends the effects in the world and destroys every idle copy.</summary>
    [GameStep(GamePhase.LevelExited, 5, 4)]
    public void Release()
    {
        RemoveAll(_entities);
        _pools.Release();
    }

    internal void RemoveEnded(List<EffectEntity> entities)
    {
        for (var i = entities.Count - 1; i >= 0; i--)
        {
            if (entities[i].LifeEnd(Time.RealTime))
            {
                RemoveFromTarget(entities[i]);
                entities.RemoveAt(i);
            }
        }
    }

    internal void RemoveAll(List<EffectEntity> entities)
    {
        foreach (var entity in entities)
        {
            RemoveFromTarget(entity);
        }

        entities.Clear();
    }
}
