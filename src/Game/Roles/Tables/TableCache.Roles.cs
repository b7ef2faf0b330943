/*
 * Adds a shortcut to TableCache that calls Get for RoleCacheData on each read.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    public RoleCacheData RoCacheData => Get<RoleCacheData>();
}
