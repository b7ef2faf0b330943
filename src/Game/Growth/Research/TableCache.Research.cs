/*
 * Gives TableCache a named property for the research tree's cached data.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    public StudyCacheData StCacheData => Get<StudyCacheData>();
}
