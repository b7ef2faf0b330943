/*
 * Gives the table cache typed access to both trait caches.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    public TraitCacheData TrCacheData => Get<TraitCacheData>();

    public TraitComboCacheData TrcCacheData => Get<TraitComboCacheData>();
}
