namespace Game.Config;

/// <summary>Data that a feature derives from its tables once, such as an index; see <see cref="TableCache"/>.</summary>
public interface ITableCache
{
    void CacheConfig();
}
