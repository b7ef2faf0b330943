/*
 * Reaches the union research tree's shape through the shared table cache.
 */
using Game.Union;

namespace Game.Config;

public sealed partial class TableCache
{
    public UnionTechCacheData UtCacheData => Get<UnionTechCacheData>();
}
