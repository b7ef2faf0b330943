/*
 * Steps its proxies in the order of adding and destroys each one whose Update answers true; Reset
 * destroys the rest early.
 */
namespace Game.Replay.Pvp;

/// <summary>What a fighter has thrown and summoned, for as long as it lives.</summary>
public sealed class SkillProxyManager
{
    private readonly List<SkillProxy> _proxys = [];

    public int Count => _proxys.Count;

    public void AddProxy(SkillProxy proxy) => _proxys.Add(proxy);

    public void Update(float delta)
    {
        // The index moves only past a survivor, because RemoveAt shifts the next proxy into the
        // freed place.
        for (var i = 0; i < _proxys.Count;)
        {
            if (_proxys[i].Update(delta))
            {
                _proxys[i].Destroy();
                _proxys.RemoveAt(i);
            }
            else
            {
                i++;
            }
        }
    }

    public void Reset()
    {
        _proxys.ForEach(proxy => proxy.Destroy());
        _proxys.Clear();
    }
}
