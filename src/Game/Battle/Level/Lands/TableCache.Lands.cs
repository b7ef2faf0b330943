/*
 * Adds the land table to the table cache; LevelCatalogue.Lands reads it here.
 */
namespace Game.Config;

public sealed partial class TableCache
{
    public WorldMapTableCache WmCacheData => Get<WorldMapTableCache>();
}
