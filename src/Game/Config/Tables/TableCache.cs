namespace Game.Config;

/// <summary>
/// Holds each feature's digest of its tables, built on first use and again after the tables have changed. Those that several features
/// read have a property, which the owner declares in its own folder.
/// </summary>
public sealed partial class TableCache
{
    public static T Get<T>() where T : class, ITableCache, new()
    {
        if (Slot<T>.Cache == null || Slot<T>.Version != TableDatas.Version)
        {
            var cache = new T();
            cache.CacheConfig();
            Slot<T>.Cache = cache;
            Slot<T>.Version = TableDatas.Version;
        }

        return Slot<T>.Cache;
    }

    private static class Slot<T> where T : class
    {
        public static T? Cache;
        public static int Version;
    }
}
