namespace Game.Battle;

/// <summary>Holds the effects that one owner has attached, and returns them when they end or the owner does.</summary>
public sealed class Effector
{
    private readonly List<EffectEntity> _entities = [];

    public EffectEntity? AddEffect(string? name, Vector2 localPosition, Node? target)
    {
        var entity = EffectManager.GetInstance().AddToTarget(name, localPosition, target);
        if (entity != null)
        {
            _entities.Add(entity);
        }

        return entity;
    }

    // Only an effect that is still held: one that has ended may be playing for someone else by now.
    public void RemoveEffect(EffectEntity? entity)
    {
        if (entity != null && _entities.Remove(entity))
        {
            EffectManager.GetInstance().RemoveFromTarget(entity);
        }
    }

    /// <summary>Removes the earliest effect of that name.</summary>
    public void RemoveEffect(string name)
    {
        foreach (var entity in _entities)
        {
            if (entity.name == name)
            {
                RemoveEffect(entity);
                return;
            }
        }
    }

    public void Update()
    {
        if (_entities.Count > 0)
        {
            EffectManager.GetInstance().RemoveEnded(_entities);
        }
    }

    public void Release() => EffectManager.GetInstance().RemoveAll(_entities);
}
