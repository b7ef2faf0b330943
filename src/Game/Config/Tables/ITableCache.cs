namespace Game.Config;

/// <summary>Data that a feature derives from its tables, such as an index; see <see cref="TableCache"/>.</summary>
public interface ITableCache
{
    /// <summary>Reads the tables, where the constructor has not done so.</summary>
    void CacheConfig()
    {
    }
}
