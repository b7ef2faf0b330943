/*
 * Adds a property to the table cache that fetches EncyclopaediaCacheData.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    public EncyclopaediaCacheData EcCacheData => Get<EncyclopaediaCacheData>();
}
