namespace Game.Battle;

/// <summary>Keeps and steps the proxies of one skill manager.</summary>
public sealed class SkillProxyManager
{
    // A slot is emptied rather than removed while a walk over the list may be under way.
    private readonly List<SkillProxy?> _proxys = [];

    public int Count => _proxys.Count(proxy => proxy != null);

    /// <summary>Adds a proxy; a buff takes the place of the one that the same skill left before.</summary>
    public void AddProxy(SkillProxy proxy)
    {
        for (var i = 0; proxy is Buff && i < _proxys.Count; i++)
        {
            if (_proxys[i] is Buff earlier && earlier.originSkill == proxy.originSkill)
            {
                _proxys[i] = null;
                earlier.Destroy();
            }
        }

        _proxys.Add(proxy);
    }

    public T? GetProxy<T>()
        where T : SkillProxy
    {
        foreach (var proxy in _proxys)
        {
            if (proxy is T found)
            {
                return found;
            }
        }

        return null;
    }

    /// <summary>Lets invincibility, or else a shield, take a hit; tells whether one did.</summary>
    public bool Absorb(OperationData damage) => GetProxy<Invincible>()?.Check() == true || GetProxy<Shield>()?.Check(damage) == true;

    public void Update(float delta)
    {
        // A proxy's hit can lead to a reset, which empties the list.
        for (var i = _proxys.Count - 1; i >= 0; i = Math.Min(i, _proxys.Count) - 1)
        {
            var proxy = _proxys[i];
            if ((proxy?.Update(delta) ?? true) && i < _proxys.Count && _proxys[i] == proxy)
            {
                _proxys.RemoveAt(i);
                proxy?.Destroy();
            }
        }
    }

    public void Reset()
    {
        while (_proxys is [.., var last])
        {
            _proxys.RemoveAt(_proxys.Count - 1);
            last?.Destroy();
        }
    }
}
